using Vantrel.Effects;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>One effect at several moments, in two colours and sizes.</summary>
sealed class Blasts : VisualScene
{
    const int Last = 30;

    EffectData data = null!;

    public override int Frames => Last;

    public override void Build()
    {
        AddFlatCamera();
        data = EffectReader.Read(Drawings.ReadSample("explosion.effect"), "explosion.effect")
            .Link(Drawings.Load("effects.drawing"));
        for (var i = 0; i < 6; i++) Show(2 + i * 5, new Vector3(i % 2 * 3.6f - 1.8f, 4.4f - i / 2 * 3.2f, 0), 1, 0);
        Show(12, new Vector3(-1.8f, -5, 0), 0.7f, 1);
        Show(12, new Vector3(1.8f, -5, 0), 0.7f, 2);
    }

    /// <param name="frames">How long it has played when the picture is taken.</param>
    void Show(int frames, Vector3 place, float scale, int trigger)
    {
        var effect = new SceneObject("Blast").Add<EffectInstance>();
        effect.Data = data;
        effect.Transform.Position = place;
        effect.Transform.LocalScale = new Vector3(scale);
        effect.CallLater((Last - frames) / 60f, () =>
        {
            effect.Play();
            effect.KickTrigger(trigger);
        });
    }
}
