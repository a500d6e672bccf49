/*
 * Checks three small display helpers: a simulator that sizes a rectangle as another canvas would
 * be, a round of messages sharing one label, and a glitter that fades an image in and out. They
 * run on engine steps, and the tests look at them after counted frames.
 */
using Tessary.UI.Gacha;
using static Tessary.UI.UICanvasScalerSimulator;

namespace Vantrel.Tests;

public class UIToolTests : ScreenTest
{
    /// <summary>
    /// The expected values fit a canvas of 720 by 1280 against a reference of 600 by 2000: 720 /
    /// 600 is 1.2 and 1280 / 2000 is 0.64. Expand takes the smaller scale, Shrink the larger.
    /// </summary>
    [Theory]
    [InlineData(ScreenMatchModeType.MatchWidth, 600, 1066.67f, 1.2f)]
    [InlineData(ScreenMatchModeType.MatchHeight, 1125, 2000, 0.64f)]
    [InlineData(ScreenMatchModeType.Expand, 1125, 2000, 0.64f)]
    [InlineData(ScreenMatchModeType.Shrink, 600, 1066.67f, 1.2f)]
    public void RectanglesTakeTheSizeOfAnotherCanvas(ScreenMatchModeType mode, float width, float height, float scale)
    {
        var simulator = Put<UICanvasScalerSimulator>("mask", Canvas.Owner, 100, 50);
        simulator.screenMatchMode = mode;
        simulator.referenceResolution = new Vector2(600, 2000);
        Play.Step();
        var rect = simulator.Owner.Rect;
        Assert.Equal((width, height), (rect.Width, rect.Height),
            static (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.1f);
        simulator.target = TargetType.Scale;
        // The step above let the simulator calculate by itself; after the change of target it is
        // asked directly.
        simulator.Calculation();
        Assert.Equal(scale, rect.LocalScale.X, 3);
        Assert.Equal(Vector2.Zero, rect.AnchoredPosition);
    }

    [Fact]
    public void MessagesTakeTurns()
    {
        var label = Put<Label>("text", Canvas.Owner);
        var round = new MessageRound();
        round.Reset(label);
        round.Add("a");
        round.Add("b", isSian: true);
        var seen = new HashSet<(string, bool)>();
        for (var i = 0; i < 13 * 60; i++)
        {
            Step();
            round.Update();
            // Only fully opaque moments count, so a text seen while fading is left out.
            if (label.Color.A >= 1) seen.Add((label.Text, label.UseGradient));
        }
        Assert.Equal([("a", false), ("b", true)], seen);
    }

    [Fact]
    public void GlintsComeAndGo()
    {
        var image = Put<Image>("star", Canvas.Owner);
        var glitter = image.Owner.Add<GlitterImage>();
        glitter.image = image;
        glitter.delay = 0.5f;
        glitter.Play();
        // The delay of 0.5 s is 30 frames, so nothing shows after 20, and 26 more are 16 into the
        // glint.
        Play.Step(20);
        Assert.False(image.Enabled);
        Play.Step(26);
        Assert.InRange(image.Color.A, 0.9f, 1);
        // Stopping lets the glint under way finish, but no other follows.
        glitter.Stop();
        Assert.True(image.Enabled);
        Play.Step(30);
        Assert.False(image.Enabled);
        Play.Step(90);
        Assert.False(image.Enabled);
    }
}
