/*
 * Checks how a BattleEffectCamera changes what an effect draws: its colours, its layers and its
 * orientation. The constructor starts a small effect and steps the engine so that there is a
 * particle to look at. Each test then changes the view and calls Drawn again, which collects the
 * effect afresh for that camera.
 */
using Vantrel.Effects;

namespace Vantrel.Tests;

public sealed class EffectCameraTests : EngineTest
{
    readonly BattleEffectCamera view;
    readonly EffectInstance effect;

    public EffectCameraTests()
    {
        view = new SceneObject("camera").Add<BattleEffectCamera>();
        effect = new SceneObject("effect").Add<EffectInstance>();
        // A burst of one particle, so the first entry drawn is the one under test.
        effect.Data = EffectReader.Read("effect radius=2\nemitter dust sprite=a burst=1 life=9", "a.effect")
            .Link(static _ => new Sprite(Texture.White, Rect.Unit));
        effect.Play();
        Step(2);
    }

    /// <summary>
    /// The light is pure red, so green shows the ambient alone: 128 at scale 1 and 255 at scale 2.
    /// Red adds both and stops at 255; a quarter of the light without ambient gives 64.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 255, 128)]
    [InlineData(0.25f, 0, 64, 0)]
    [InlineData(0, 2, 255, 255)]
    public void ParticlesTakeTheLightAndTheAmbient(float lightScale, float ambientScale, int red, int green)
    {
        // Without a target light the particle keeps its own white.
        Assert.Equal(Color32.White, Drawn()[0].Mesh.Vertices[0].Color);
        view.TargetLight = new SceneObject("light").Add<Light>();
        view.TargetLight.Color = Color.Red;
        view.SceneLightScale = lightScale;
        view.SceneAmbientScale = ambientScale;
        var color = Drawn()[0].Mesh.Vertices[0].Color;
        Assert.Equal((red, green), (color.R, color.G));
    }

    [Fact]
    public void ItDrawsOnlyItsLayersAndMayTurnThemOver()
    {
        view.Transform.Position = new(0, 1, -5);
        view.VerticalReverse = true;
        // Mirrored at the height of the camera: with the camera at 1, a height of 3 becomes 2 x 1
        // - 3 = -1.
        Assert.Equal(new Vector3(2, -1, 0), Vector3.Transform(new Vector3(2, 3, 0), Drawn()[0].World));
        effect.EffectLayer = 4;
        Assert.Equal(0, Drawn().Count);
        // A disabled view neither filters nor mirrors, so the effect is drawn again although its
        // layer is still 4.
        view.Enabled = false;
        Assert.True(Drawn()[0].World.IsIdentity);
    }

    DrawList Drawn()
    {
        // A new list for each call, so draws from before a change do not mix with those after it.
        var list = new DrawList();
        effect.Collect(view.RefCamera, list);
        return list;
    }
}
