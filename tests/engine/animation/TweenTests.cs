/*
 * Checks tweens and sequences by stepping the engine through short spans and comparing the
 * target's transform with the calls made so far. Each test starts its tweens, moves time on with
 * Run, and reads the values or the list that the actions from Say append to. Time passes only
 * inside Run, while Complete and Restart act on the values at once.
 */
namespace Vantrel.Tests;

public class TweenTests : EngineTest
{
    /// <summary>
    /// One sixteenth is exact in binary, so frame times add up without rounding and floats can be
    /// compared without a tolerance. Spans given to Run should be multiples of it, because the
    /// frame count is truncated.
    /// </summary>
    const float Frame = 0.0625f;
    readonly Transform target;
    readonly List<string> calls = [];

    public TweenTests() => target = new SceneObject("target").Transform;

    Action Say(string what) => () => calls.Add(what);

    void Run(float seconds) => Step((int)(seconds / Frame), Frame);

    [Fact]
    public void BeginsInTheNextUpdateFromWhereTheValueThenStands()
    {
        target.MoveTo(new Vector3(10, 0, 0), 1).With(Ease.Linear).Delayed(0.5f).OnStart(Say("start"))
            .OnComplete(Say("end"));
        Assert.Empty(calls);
        Run(0.25f);
        target.LocalPosition = new Vector3(2, 0, 0);
        Run(0.75f);
        // One second has passed, half of it delay, so the tween is halfway from 2 to 10. Had it
        // read its start when it was created, it would stand at 5.
        Assert.Equal(6, target.LocalPosition.X);
        Run(0.5f);
        Assert.Equal(10, target.LocalPosition.X);
        Assert.Equal(["start", "end"], calls);
    }

    [Fact]
    public void ScaledTimeStandsAndUnscaledTimeRuns()
    {
        Time.Scale = 0;
        Tweens.After(0.25f, Say("real"));
        Tweens.After(0.25f, Say("game"), scaled: true);
        Run(1);
        Assert.Equal(["real"], calls);
    }

    [Fact]
    public void LoopsGoBackAndForth()
    {
        var value = 0f;
        Tweens.To(() => value, v => value = v, 4, 0.25f).With(Ease.Linear).Looped(3, LoopMode.BackAndForth)
            .OnComplete(Say("end"));
        Run(0.3125f);
        // Four frames bring the first pass to 4; the fifth goes a quarter of the way back, to 3.
        // The third pass runs forward again and therefore ends at 4.
        Assert.Equal(3, value);
        Run(1);
        Assert.Equal(4, value);
        Assert.Equal(["end"], calls);
    }

    [Fact]
    public void SequencesOrderStepsAndReadEachStartWhenItIsReached()
    {
        var sequence = new Sequence()
            .Append(target.MoveXTo(8, 0.5f).With(Ease.Linear).OnComplete(Say("there")))
            .Join(target.ScaleTo(2, 0.25f))
            .Append(Say("call"))
            .AppendPause(0.25f)
            .Append(target.MoveXTo(0, 0.5f).With(Ease.Linear))
            .Prepend(target.MoveYTo(1, 0.25f))
            .OnComplete(Say("end"));
        // Prepend shifts the rest by 0.25: y runs from 0 to 0.25, x from 0.25 to 0.75 with the
        // scale beside it, the pause lasts until 1 and x returns until 1.5.
        Assert.Equal(1.5f, sequence.Length);
        Run(0.5f);
        Assert.Equal((4, 1, 2), (target.LocalPosition.X, target.LocalPosition.Y, target.LocalScale.X));
        Run(0.25f);
        Assert.Equal(["there", "call"], calls);
        Run(0.5f);
        Assert.Equal(4, target.LocalPosition.X);
        Run(0.25f);
        Assert.Equal(["there", "call", "end"], calls);
        sequence.Restart();
        Assert.Equal((0, 0, 1), (target.LocalPosition.X, target.LocalPosition.Y, target.LocalScale.X));
        Run(2);
        Assert.Equal(6, calls.Count);
    }

    [Fact]
    public void StepsAddedFromACallStillRun()
    {
        var sequence = new Sequence();
        // The sequence has no length yet when this call runs, so it must look for new steps before
        // it decides that it is over.
        sequence.Append(() => sequence.AppendPause(0.25f).Append(Say("late"))).OnComplete(Say("end"));
        Run(0.1875f);
        Assert.Empty(calls);
        Run(0.125f);
        Assert.Equal(["late", "end"], calls);
    }

    [Fact]
    public void ASequencesEaseBendsItsWholeTime()
    {
        new Sequence().AppendPause(0.5f).Append(Say("half")).AppendPause(0.5f).With(Ease.OutQuint);
        // OutQuint gives 1 - (1 - 0.1875)^5, about 0.65, which is past the call at 0.5 although
        // less than a fifth of the time is gone.
        Run(0.1875f);
        Assert.Equal(["half"], calls);
    }

    [Theory]
    [InlineData(true, "moved,skipped,end")]
    [InlineData(false, "end")]
    public void CompletingGoesToTheEndAtOnce(bool runSkipped, string expected)
    {
        var sequence = new Sequence().Append(target.MoveXTo(8, 1).OnComplete(Say("moved"))).Append(Say("skipped"))
            .Append(target.MoveYTo(5, 1)).OnComplete(Say("end"));
        Run(0.25f);
        sequence.Complete(runSkipped);
        Assert.Equal(new Vector3(8, 5, 0), target.LocalPosition);
        Assert.Equal(expected, string.Join(",", calls));
    }

    [Fact]
    public void KilledAndOrphanedTweensEndQuietly()
    {
        target.MoveXTo(8, 0.5f).OnComplete(Say("killed")).Kill();
        target.MoveXTo(8, 0.5f).OnComplete(Say("destroyed"));
        var pending = Tweens.After(2, Say("now"));
        EngineObject.Destroy(target);
        Run(1);
        Assert.Empty(calls);
        pending.Complete();
        // This reaches the two seconds at which the pending call was due, so a single "now" shows
        // that completing it also took it off the clock.
        Run(1);
        Assert.Equal(["now"], calls);
    }

    [Fact]
    public void AShakeEndsWhereItBeganAndCanBeRepeated()
    {
        target.LocalPosition = new Vector3(1, 2, 3);
        var shake = target.Shake(0.25f, new Vector3(1, 0, 0));
        Run(0.125f);
        Assert.NotEqual(1, target.LocalPosition.X);
        shake.Complete();
        Assert.Equal(new Vector3(1, 2, 3), target.LocalPosition);
        shake.Restart();
        Run(0.125f);
        Assert.NotEqual(1, target.LocalPosition.X);
        Tweens.Complete(target);
        Assert.Equal(new Vector3(1, 2, 3), target.LocalPosition);
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        // Each lasts 100 seconds, so none ends while memory is measured; the first Run gets their
        // start out of the way.
        for (var i = 0; i < 100; i++) target.MoveTo(new Vector3(i), 100);
        Run(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
