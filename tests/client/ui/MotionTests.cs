/*
 * Checks three helpers for movement on their own: a gauge that runs through phases, a tweener that
 * moves several rectangles, and a viewer that turns a camera by touch. Time passes through Step or
 * Play.Step, and the expected numbers follow from the part of the timespan that is over. The
 * tweener moves only when Update is called, whereas the viewer is updated by the engine through
 * TestViewer.
 */
using Vantrel.Rig;

namespace Vantrel.Tests;

/// <summary>Small helpers that move parts of screens.</summary>
public class MotionTests : ScreenTest
{
    [Fact]
    public void GaugesCarryWhatAFrameLeavesOverIntoTheNextPhase()
    {
        var gauge = new SceneObject("gauge").Add<UIGaugeAnimation>();
        gauge.GaugeBase = Put<Image>("base", Canvas.Owner, width: 200).Owner.Rect;
        gauge.GaugeBar = Put<Image>("bar", Canvas.Owner).Owner.Rect;
        var told = new List<string>();
        void Finish(UIGaugeAnimation sender, UIGaugeAnimation.PhaseSegment phase, float elapsed, bool isLast)
        {
            told.Add($"end {phase.phaseNo} {isLast}");
            // Whoever is told of the end may begin anew.
            if (isLast && told.Count < 8) sender.StartAnimation(0.05f);
        }
        gauge.Setup([new() { phaseNo = 7, start = 0.6f, end = 1, timespan = 0.05f },
            new() { phaseNo = 8, end = 0.3f, timespan = 0.1f }],
            Finish, (_, _, rate) => told.Add($"{rate:0.0}"));
        gauge.StartAnimation(0);
        // The first 0.05 seconds complete phase 7. The other 0.05 are half of phase 8, which runs
        // from 0 to 0.3, so the rate is 0.15.
        Step(seconds: 0.1f);
        // A rate of 0.15 may be rounded to 0.1 or 0.2, depending on how the float falls, so both
        // are taken as the same.
        Assert.Equal(["1.0", "end 7 False", "0.2"], told.Select(t => t == "0.1" ? "0.2" : t));
        // The base is 200 wide, and 0.15 of it is 30.
        Assert.Equal(30, gauge.GaugeBar.Width, 3);
        Step(seconds: 0.1f);
        Assert.Equal(["0.3", "end 8 True"], told[3..]);
        // The callback for the last phase has started the gauge again, and that start must not be
        // undone when the callback returns.
        Assert.True(gauge.IsBusy);
        Step(seconds: 0.1f);
        Assert.Equal("1.0", told[5]);
    }

    [Fact]
    public void RectanglesMoveTogetherBothWays()
    {
        var a = Put<Image>("a", Canvas.Owner).Owner.Rect;
        var b = Put<Image>("b", Canvas.Owner).Owner.Rect;
        var tweener = new MultiTweener();
        tweener.AddTransform(a, Vector2.Zero, new Vector2(100, 0));
        tweener.AddTransform(b, new Vector2(0, 50), Vector2.Zero);
        tweener.DoStart(0.4f, reverse: true, MultiTweener.InterpType.EaseInOut);
        // In reverse the rectangle starts at its end position, and DoStart puts it there without
        // waiting for an Update.
        Assert.Equal(100, a.AnchoredPosition.X);
        Step(seconds: 0.1f);
        tweener.Update();
        // A quarter of the time is over, and the easing makes 0.0625 of the way out of it: 100 -
        // 6.25 = 93.75 for a, and 50 * 0.0625 = 3.125 for b.
        Assert.Equal(93.75f, a.AnchoredPosition.X, 3);
        Assert.Equal(3.125f, b.AnchoredPosition.Y, 3);
        // Without a duration the movement is finished inside DoStart, with no Update needed.
        tweener.DoStart(0, reverse: true, MultiTweener.InterpType.Linear);
        Assert.Equal((0f, false), (a.AnchoredPosition.X, tweener.IsBusy));
    }

    [Fact]
    public void ModelsTurnUnderTheFinger()
    {
        var model = new SceneObject("model");
        var viewer = new SceneObject("viewer").Add<TestViewer>();
        var rig = new SceneObject("rig").Add<OrbitCamera>();
        viewer.Use(rig, new SceneObject("eye").Add<Camera>());
        var operations = 0;
        viewer.Setup(() => operations++);
        viewer.SetTarget(model);
        viewer.Start();
        Play.Step(2);
        Play.Land(Middle);
        Play.Move(Middle, Middle + new Vector2(50, 0), 5);
        Assert.True(rig.Horizontal.Input < 0);
        // Five moves report about one operation each; a report in every frame of the test or only
        // one for the whole drag would fall outside.
        Assert.InRange(operations, 5, 7);
        Play.Lift(Middle + new Vector2(50, 0));
        Play.Step(10);
        // The turning dies away after the finger has gone instead of stopping in the middle of a
        // value.
        Assert.Equal(0, rig.Horizontal.Input, 4);

        var apart = new Vector2(100, 0);
        Play.Land(Middle - apart);
        Play.Land(Middle + apart, 1);
        // The second finger goes from 200 to 1000 units away from the first. Spreading narrows the
        // field of view, and so wide a spread must stop at fovMin.
        Play.Move(Middle + apart, Middle + apart * 9, 20, 1);
        Assert.Equal(viewer.fovMin, rig.Orbits[2].FieldOfView);
        Play.Lift(Middle + apart * 9, 1);
        Play.Lift(Middle - apart);
        Play.Step(30);
        Play.Tap(Middle);
        Play.Tap(Middle);
        // Two taps in quick succession bring back the heading and the field of view, whatever the
        // fingers did before.
        Assert.Equal((-90f, 30f), (rig.Horizontal.Value, rig.Orbits[0].FieldOfView));
    }

    /// <summary>
    /// Sets the two members by their names, as they are not within reach of the test, and passes
    /// each engine update on to UpdateLogic.
    /// </summary>
    class TestViewer : UIFreeLookViewer
    {
        public void Use(OrbitCamera rig, Camera output)
        {
            AuthoredMembers.Find(GetType(), "flCamera")!.Set(this, rig);
            AuthoredMembers.Find(GetType(), "cameraObj")!.Set(this, output);
        }

        protected override void OnUpdate() => UpdateLogic();
    }
}
