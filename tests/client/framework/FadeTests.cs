/*
 * Drives a FadeController over a cover object frame by frame and watches the image's Range, its
 * Enabled flag and the end callbacks. The constructor builds the cover with its image before its
 * Fade, hands it to the controller and lets one frame pass.
 */
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class FadeTests : GameTest
{
    /// <summary>
    /// A power of two, so that sums of frames stay exact and Range can be compared without a
    /// tolerance.
    /// </summary>
    const float Frame = 1 / 64f;

    readonly FadeController fader = new();
    readonly FadeImage image;
    readonly List<string> ended = [];

    public FadeTests()
    {
        var cover = new SceneObject("fader", rect: true);
        image = cover.Add<FadeImage>();
        cover.Add<Fade>();
        fader.Initialize(cover);
        Step(seconds: Frame);
    }

    [Fact]
    public void TheCoverComesAndGoesInItsTime()
    {
        Assert.Equal((false, false), (fader.IsShowFader(), image.Enabled));
        fader.FadeIn(0.5f, () => ended.Add("in"));
        Step(16, Frame);
        Assert.Equal((0.5f, true, true), (image.Range, image.Enabled, fader.IsActive));

        // From half-way it takes half the time.
        fader.FadeOut(0.5f, () => ended.Add("out"));
        // Half of 0.5 seconds is 16 frames, and one more lets the fade end. The interrupted
        // fade-in does not call back.
        Step(17, Frame);
        Assert.Equal(["out"], ended);
        Assert.Equal((0, false, false), (image.Range, image.Enabled, fader.IsActive));
    }

    [Fact]
    public void AnEndMayStartTheNextFade()
    {
        // A fade of zero length ends within the call, so its callback has already started the
        // fade-out when FadeIn returns.
        fader.FadeIn(0, Color.White, () => fader.FadeOut(1, () => ended.Add("out")));
        Assert.Equal((1, true), (image.Range, fader.IsActive));
        Step(seconds: Frame);
        fader.FadeTerminate();
        Step(seconds: Frame);
        Assert.Equal(["out"], ended);
        Assert.False(fader.IsActive);
    }

    [Fact]
    public void ARunningFadeCanChangeToRealTime()
    {
        Step(64, Frame);
        Time.Scale = 0;
        // The paused second sets scaled and real time apart. The switch must not count it: 8
        // frames are 0.125 of 0.25 seconds, hence 0.5.
        Step(64, Frame);
        fader.FadeIn(0.25f, null);
        Step(4, Frame);
        Assert.Equal(0, image.Range);
        fader.FadeUnscaledTime();
        Step(8, Frame);
        Assert.Equal(0.5f, image.Range);
    }
}
