/*
 * Steps a copied player and its figure by hand and compares what the skeleton shows with the
 * frames expected. The constructor opens the sample world, initialises the player and sets it up
 * with the figure and its motions, in that order, before a test begins. Most motion tests then
 * start a motion and let Watch call OnUpdate and read the track time. The shadow test lets the
 * engine step instead, and the last test builds a controller of quads without the player.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Tessary.Common.Rindle.RindlePlayer;

namespace Vantrel.Tests;

public class RindlePlayerTests : GameTest
{
    readonly RindlePlayer player;

    public RindlePlayerTests()
    {
        SampleWorld.Open();
        var figures = SampleWorld.Open("character");
        player = Assets.BuiltIn.Get<SceneObject>("Common/Rindle/RindlePlayer")!.Copy().Get<RindlePlayer>()!;
        player.Init(true);
        player.Setup(ControllerTypes.Battle, figures.Get<SceneObject>("ren")!.Copy(player.Transform),
            figures.Get<TLSaveData>("ren_timeline.asset")!.data);
    }

    /// <summary>The frames that the skeleton shows, step after step.</summary>
    int[] Watch(int steps) => [.. Enumerable.Range(0, steps).Select(_ =>
    {
        // The update comes before the reading, so the first value after PlayAnim is frame 0. Track
        // time is in seconds; times 60 and rounded, it gives a whole frame.
        player.OnUpdate();
        return (int)MathF.Round(player.Controller.GetSkeletal().Figure.Tracks![0]!.Time * 60);
    })];

    [Fact]
    public void AMotionShowsEachFrameOnceAndHandsOverToTheNext()
    {
        player.PlayAnim(AnimationType.GUARD, loop: false);
        // The motion's last frame is 29. It is first shown by the thirtieth update, and the end is
        // reported once it has been held for one more.
        Assert.Equal(Enumerable.Range(0, 29), Watch(29));
        Assert.False(player.IsPlayEnd);
        Assert.Equal([29, 29], Watch(2));
        Assert.True(player.IsPlayEnd);

        player.PlayAnim(AnimationType.GUARD, loop: false);
        // The chained motion waits for the running one to end. Thirty updates reach the last frame
        // of the guard, and the idle motion has taken over by then.
        player.PlayChainAnim(IdleMotionName, true);
        Watch(30);
        Assert.True(player.IsCurrentIdle() && player.IsLoop && !player.IsPlayEnd);
    }

    [Theory]
    [InlineData(2, 5, 1f, new[] { 0, 1, 2, 3, 4, 2, 3, 4 })]
    [InlineData(0, 0, 0.5f, new[] { 0, 0, 1, 1, 2, 2, 3, 3 })]
    public void ALoopGoesRoundBetweenItsFramesAtItsSpeed(int loopFrame, int endFrame, float speed, int[] frames)
    {
        player.MotionSpeed = speed;
        player.PlayAnim(AnimationType.MOVE_LEFT, loop: true, 0, loopFrame, endFrame);
        Assert.Equal(frames, Watch(frames.Length));
    }

    [Fact]
    public void AnUnknownMotionChangesNothing()
    {
        player.PlayAnim(AnimationType.ATK, loop: false);
        Watch(3);
        // Neither a name without a motion nor MAX may disturb the running attack. Three updates
        // have shown frames 0 to 2, so the next must be 3, and the loop flag of the refused calls
        // must not stick.
        player.PlayAnim("somersault", loop: true);
        player.PlayAnim(AnimationType.MAX, loop: true);
        Assert.Equal([3], Watch(1));
        Assert.True(player.IsCurrentAnim(AnimationType.ATK) && !player.IsLoop);
    }

    [Fact]
    public void AFadeTurnsRoundWhereItIs()
    {
        player.PlayAnimDefault(true);
        // A fade moves the alpha by a twelfth per update, so counting in twelfths gives whole
        // numbers to compare.
        var twelfths = new List<int>();
        player.FadeOut();
        for (var i = 0; i < 9; i++)
        {
            // Four updates have brought the alpha down to 8 twelfths. Fading in goes up from
            // there, not from zero, and stays at 12 once full.
            if (i == 4) player.FadeIn();
            player.OnUpdate();
            twelfths.Add((int)MathF.Round(player.Controller.GetSkeletal().Color.A * 12));
        }
        Assert.Equal([11, 10, 9, 8, 9, 10, 11, 12, 12], twelfths);
    }

    [Fact]
    public void ItsMotionsTellWhereItIsHitAndItsPointsTurnWithIt()
    {
        var height = 0f;
        // The callback hands over the collision box during OnUpdate, so the height remains 0 if
        // the motion reports none.
        player.OnCollisionUpdate = (_, tall, _, _) => height = tall;
        player.PlayAnimDefault(true);
        player.OnUpdate();
        Assert.InRange(height, 1, 3);
        Assert.True(player.Controller.GetMuzzleTransform(1)!.Position.X < 0);
        // Turning the figure mirrors its muzzle point to the other side of the origin without a
        // further update.
        player.SetDirection(DirectionType.Right);
        Assert.True(player.Controller.GetMuzzleTransform(1)!.Position.X > 0);
        Assert.Null(player.Controller.GetMuzzleTransform(0));
    }

    [Theory]
    [InlineData(4, 0.369f)]
    [InlineData(9, 0.2f)]
    public void ItsShadowStaysOnTheGroundAndPales(float height, float alpha)
    {
        player.InitShadow(sticker: false);
        player.Transform.Position = new Vector3(2, height, 3);
        // The shadow follows in x and z but keeps its height of 0.01, whatever the figure's own
        // height. It grows paler the higher the figure is.
        Step(2);
        Assert.Equal(0, Vector3.Distance(new Vector3(2, 0.01f, 3), player.shadow!.Transform.Position), 0.001f);
        Assert.Equal(alpha, player.shadow.Get<SpriteRenderer>()!.Color.A, 0.001f);
    }

    [Fact]
    public void AFigureOfQuadsShowsThePartsOfItsFrameInTheirOrder()
    {
        var figure = new SceneObject("quads").Add<RindleController>();
        // There are three quads for two parts, so the spare one must be switched off.
        figure.objParts = [Quad(), Quad(), Quad()];
        figure.Init();
        figure.UpdateController(new()
        {
            Parts = [new() { Positon = new(1, 2, 0) }, new() { Shader = (int)RindleController.ShaderType.Additive }],
        });
        Assert.Equal([true, true, false], figure.objParts.Select(part => part.obj.Active));
        var front = figure.objParts[0].renderer;
        var back = figure.objParts[1].renderer;
        // The first part of a frame lies in front, which shows as the higher sorting order. A part
        // that names no shader gets the alpha-blended one.
        Assert.Equal((2, true), (front.Transform.LocalPosition.Y, front.SortingOrder > back.SortingOrder));
        Assert.Equal(("Rindle/Alpha Blended", "Rindle/Additive"),
            (front.Material.Shader.Name, back.Material.Shader.Name));

        static RindleController.RindleObjectParts Quad()
        {
            var quad = new SceneObject("quad");
            return new() { obj = quad, filter = quad.Add<MeshFilter>(), renderer = quad.Add<MeshRenderer>() };
        }
    }
}
