/*
 * Tests SkeletalAnimationController, and SkeletalSlotPicker beside it, on a small skeleton read
 * from text. The constructor makes a figure without data; a test sets figure.Data itself, and
 * those on the controller then run one frame in which it is taken up. Event names gather in events
 * through the controller's callback.
 */
using Tessary.Common;
using Vantrel.Skeletal;

namespace Vantrel.Tests.App;

public class SkeletalAnimationControllerTests : GameTest
{
    /// <summary>
    /// A sixteenth of a second is exact in binary, so a span such as 2.25 gives a whole number of
    /// steps, 36, and the cast in Run cuts nothing off.
    /// </summary>
    const float Frame = 0.0625f;

    /// <summary>
    /// The texts loop_st at 0.5 and loop_ed at 2 enclose walk's inner loop, 1.5 seconds long.
    /// </summary>
    static readonly SkeletonData data = SkeletonReader.Read("""
        bones
          root
        slots
          root
        animation walk length=3
          root
            rotate 0=0 3=90
          event 0.25=step 0.5=text(loop_st) 1=step 2=text(loop_ed) 2.5=stop
        animation bow length=1
          root
            rotate 0=0 1=90
        """, "a.skeleton");

    readonly SkeletonRenderer figure;
    readonly SkeletalAnimationController controller;
    readonly List<string> events = [];

    public SkeletalAnimationControllerTests()
    {
        figure = new SceneObject("figure").Add<SkeletonRenderer>();
        controller = figure.Owner.Add<SkeletalAnimationController>();
        controller.EventCallback = (_, mark) => events.Add(mark.Name);
    }

    [Fact]
    public void WhatIsAskedForEarlyPlaysWhenTheFigureComes()
    {
        controller.Play(1, "bow", loop: false);
        Run(0.5f);
        figure.Data = data;
        Run(Frame);
        Assert.Equal("bow", figure.Figure.Tracks![1]!.Animation.Name);
        Assert.True(controller.IsPlaying);
        Run(1);
        Assert.False(controller.IsPlaying);
    }

    [Fact]
    public void AnInnerLoopGoesRoundUntilItIsLetOn()
    {
        figure.Data = data;
        Run(Frame);
        controller.Play("walk", loop: false);
        Run(2.25f);
        // The loop has turned once: 2.25 - 1.5 = 0.75. Another 0.5 seconds pass only the step at
        // 1, which is the fifth event.
        Assert.Equal(0.75f, controller.GetTime(), 0.01f);
        Assert.Equal(["step", "text", "step", "text"], events);
        Run(0.5f);
        // What lies before the loop isn't told again.
        Assert.Equal("step", events[^1]);
        Assert.Equal(5, events.Count);
        controller.StopInnerLoop();
        // From 1.25, let on past loop_ed, 1.75 seconds reach the end at 3 and pass stop at 2.5.
        Run(1.75f);
        Assert.Equal("stop", events[^1]);
        // The duration is 2, where the inner loop ends, not the length 3.
        Assert.Equal((0.5f, 2), (controller.GetLoopStFrame("walk"), controller.GetDuration()));
    }

    [Fact]
    public void TheFormerAnimationIsLedToItsEnd()
    {
        figure.Data = data;
        Run(Frame);
        var walk = controller.PlayAndEntry(0, "walk", true, 0, 0)!;
        // Playing on track 1 also ends the looping on track 0 and moves walk to 2, the end of its
        // inner loop.
        controller.Play(1, "bow", false);
        Assert.Equal((2, false), (walk.Time, walk.Loops));
    }

    /// <summary>
    /// StartAtLoopStart overrides the time asked for, so 0.25 becomes 0.5; with StartToEnd set as
    /// well, the start is 2.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0.25f, 0.25f)]
    [InlineData(true, false, 0.25f, 0.5f)]
    [InlineData(true, true, 0, 2)]
    public void AnimationsStartWhereTheyAreToldTo(bool atLoop, bool atEnd, float asked, float expected)
    {
        figure.Data = data;
        Run(Frame);
        controller.StartAtLoopStart = atLoop;
        controller.StartToEnd = atEnd;
        Assert.Equal(expected, controller.PlayAndEntry(0, "walk", false, 0, asked)!.Time);
    }

    [Fact]
    public void SlotsAreShownAsSoonAsThereAreAny()
    {
        var picker = figure.Owner.Add<SkeletalSlotPicker>();
        var shown = 0;
        picker.SlotName = "root";
        picker.SkeletalRenderer = figure;
        picker.OnUpdateCallback = _ => shown++;
        Step(2);
        Assert.Equal(0, shown);
        figure.Data = data;
        Step(3);
        Assert.Equal(2, shown);
    }

    static void Run(float seconds) => Step((int)(seconds / Frame), Frame);
}
