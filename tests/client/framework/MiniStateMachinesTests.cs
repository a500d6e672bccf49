/*
 * Checks named state machines that run a step function or a coroutine at every update.
 * MiniStateMachines owns the machines and walks through them in Update, using engine time, while a
 * single machine can also be updated directly with given seconds. The tests cover the time kept
 * per phase, changes made to the collection during a walk, and the cleanup of coroutines that are
 * cut short.
 */
using System.Collections;
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class MiniStateMachinesTests : GameTest
{
    readonly MiniStateMachines machines = new();
    readonly List<string> calls = [];

    void Note(MiniStateMachine sm) => calls.Add(sm.name);

    [Fact]
    public void PhasesKeepTheirOwnTime()
    {
        var job = machines.GetSM("job");
        job.Start(sm =>
        {
            if (sm.phase == 0 && sm.GetProgress(0.05f) >= 1) sm.phase = 1;
            else if (sm.phase == 1) sm.Stop();
        });
        Assert.Equal(0.5f, Progress(job, elapsed: 2, duration: 4));
        // A duration of zero counts as complete, so 0 / 0 yields no invalid number.
        Assert.Equal(1, Progress(job, elapsed: 0, duration: 0));

        // The time is added before the step function runs: 0.02, 0.04, then 0.06 passes 0.05. The
        // change of phase sets elapsed back to 0.
        for (var i = 0; i < 3; i++) UpdateIn(0.02f);
        Assert.Equal((1, 0f), (job.phase, job.elapsed));
        UpdateIn(0.02f);
        Assert.Equal(0.02f, job.elapsed);
        Assert.False(machines.IsActiveSM("job"));
        // A stopped machine remains registered under its name.
        Assert.Same(job, machines.GetSM("job", false));
    }

    [Fact]
    public void MachinesStartedByAnEarlierOneRunInTheSameWalk()
    {
        machines.GetSM("a").Start(sm =>
        {
            Note(sm);
            // b joins after the walk has begun and still runs in it, while c is stopped before its
            // turn.
            machines.GetSM("b").Start(Note);
            machines.StopSM("c");
        });
        machines.GetSM("c").Start(Note);
        machines.Update();
        Assert.Equal(["a", "b"], calls);
    }

    [Fact]
    public void ClearingEndsTheWalk()
    {
        machines.GetSM("a").Start(_ =>
        {
            machines.Clear();
            machines.GetSM("x").Start(Note);
            // Two machines are needed here: a walk that went on by position after Clear would skip
            // x in the first place and wrongly run y in the second.
            machines.GetSM("y").Start(Note);
        });
        machines.GetSM("b").Start(Note);
        machines.Update();
        Assert.Empty(calls);
        machines.Update();
        Assert.Equal(["x", "y"], calls);
    }

    [Fact]
    public void ARoutineGoesByItsMachinesClock()
    {
        var job = machines.GetSM("job");
        var answer = new Answer<bool>();
        var shares = new List<float>();
        job.Run(Steps());
        IEnumerator Steps()
        {
            calls.Add("begin");
            yield return Wait.Seconds(0.5f);
            calls.Add("waited");
            yield return answer;
            yield return job.Over(1, shares.Add);
            // Run replaces the current coroutine but does not break it off here, so the next line
            // still executes and the machine stays active with Next.
            job.Run(Next());
            calls.Add("left");
        }
        IEnumerator Next()
        {
            yield return null;
            calls.Add("next");
        }

        // Two updates of 0.25 cover the wait of 0.5 seconds; the first update has begun the
        // routine.
        Step(3);
        Assert.Equal(["begin", "waited"], calls);
        answer.Give(true);
        // Four quarter-second updates give the four shares, and the fifth covers passing from one
        // wait to the next.
        Step(5);
        Assert.Equal([0.25f, 0.5f, 0.75f, 1], shares);
        Assert.Equal(["begin", "waited", "left"], calls);
        Assert.True(job.active);
        Step(2);
        Assert.Equal("next", calls[^1]);
        Assert.False(job.active);

        void Step(int times)
        {
            for (; times > 0; times--) job.Update(0.25f);
        }
    }

    [Fact]
    public void ARoutineThatIsCutShortLetsGoOfWhatItHolds()
    {
        var job = machines.GetSM("job");
        var holds = 0;
        Action? cut = null;
        // The flag tells whether the cut comes from within the running coroutine or between
        // updates.
        foreach (var (way, isInside) in new (Action, bool)[]
            {
                (job.Stop, false), (job.Stop, true), (() => job.Start(Note), false), (() => job.Run(Hold()), true),
                (machines.Clear, false),
            })
        {
            cut = isInside ? way : null;
            job.Run(Outer());
            job.Update();
            if (!isInside) way();
            // Both finally blocks must have run, bringing the count from 2 to 0. A Hold started as
            // replacement must not have begun yet, or it would count 1.
            Assert.Equal(0, holds);
        }

        IEnumerator Outer()
        {
            holds++;
            try
            {
                yield return Hold();
            }
            finally
            {
                holds--;
            }
        }
        IEnumerator Hold()
        {
            holds++;
            try
            {
                // Cut from inside, this coroutine is still executing, so it can be disposed only
                // after it has reached its next yield.
                cut?.Invoke();
                yield return null;
            }
            finally
            {
                holds--;
            }
        }
    }

    static float Progress(MiniStateMachine job, float elapsed, float duration)
    {
        // The elapsed time is put back, so that probing does not disturb the running phase.
        var before = job.elapsed;
        job.elapsed = elapsed;
        var progress = job.GetProgress(duration);
        job.elapsed = before;
        return progress;
    }

    void UpdateIn(float seconds)
    {
        // The engine step comes first, because machines.Update takes its time from the current
        // frame.
        Step(seconds: seconds);
        machines.Update();
    }
}
