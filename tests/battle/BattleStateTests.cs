/*
 * Checks which state a battle enters next and how many fight steps its frames yield. The
 * constructor begins a new spar of two against two, without a display or scripts, before each
 * case. A test then sets flags, reservations, stops or a pause, lets the rig run frames, and reads
 * the current state or, through StepsIn, the growth of the step counter.
 */
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>Which state comes when, and how time passes in a battle.</summary>
public sealed class BattleStateTests : BattleTest
{
    public BattleStateTests() => Spar([new(Ren), new(Hina)], Drop, Drop);

    [Theory]
    [InlineData(StateFlg.Paused | StateFlg.Win, StateType.Main)]
    [InlineData(StateFlg.Paused | StateFlg.LastAttack, StateType.LastAttack)]
    [InlineData(StateFlg.GiveUp | StateFlg.Lose, StateType.GiveUp)]
    [InlineData(StateFlg.Break | StateFlg.TimeUp, StateType.TimeUp)]
    public void RequestsGoByRank(StateFlg requests, StateType expected)
    {
        // Menu is reserved in every case, so the flags must beat a reservation and not only each
        // other.
        Battle.ReserveNextState(StateType.Menu);
        Battle.SetFlg(requests);
        Rig.Step();
        Assert.Equal(expected, Battle.GetNowState());
    }

    [Theory]
    [InlineData(false, StateType.Menu)]
    [InlineData(true, StateType.Magic)]
    public void TheFirstReservationWinsUnlessTheSecondIsForced(bool forced, StateType expected)
    {
        Battle.ReserveNextState(StateType.Menu);
        Battle.ReserveNextState(StateType.Magic, forced);
        Rig.Step();
        Assert.Equal(expected, Battle.GetNowState());
    }

    [Theory]
    [InlineData(0.04f, 5, 12)]
    [InlineData(0.01f, 1, 0)]
    [InlineData(0.01f, 2, 1)]
    [InlineData(1 / 120f, 120, 60)]
    public void StepsDontDependOnFrames(float frameTime, int frames, int steps)
    {
        // A step is a sixtieth of a second and the rest is carried over: 0.01 s gives no step,
        // another 0.01 s makes 0.02 s and gives one, and 5 frames of 0.04 s give 12.
        Rig.FrameTime = frameTime;
        Assert.Equal(steps, StepsIn(frames));
    }

    [Fact]
    public void SlowMotionFreezesCreepsAndComesBack()
    {
        Battle.SlowMotion.Begin(13, 0.7f);
        Assert.Equal(0, StepsIn(42));
        Assert.Equal(1 + 13, StepsIn(1 + 13 * 5));
        // After 42 frames of standstill (0.7 s) and a stretch with one step in 5 frames, the gaps
        // now shrink from 5 to 1, so these 25 frames hold 8 steps.
        Assert.Equal(8, StepsIn(5 + 5 + 4 + 3 + 3 + 2 + 2 + 1));
        Assert.False(Battle.TimeStops.IsAny);
        Assert.Equal(10, StepsIn(10));
    }

    [Theory]
    [InlineData(3, 2, 13)]
    [InlineData(0, 4, 0)]
    [InlineData(18, 1, 20)]
    public void AHitStopHoldsTheFight(int baseTime, int level, int held)
    {
        Battle.HitStop.Begin(baseTime, level);
        Assert.Equal(30 - held, StepsIn(30));
    }

    [Theory]
    [InlineData(TimeStopCause.Break, 1)]
    [InlineData(TimeStopCause.Target, 0)]
    public void TimeStandsUntilItsLastCauseIsGoneAndTheClockOnlyForSome(TimeStopCause cause, float seconds)
    {
        Battle.TimeStops.Begin(TimeStopCause.Menu);
        Battle.TimeStops.Begin(cause);
        // The second cause is still open after this, so no step may pass. Under Break the play
        // clock runs on for that second, under Target it stands.
        Battle.TimeStops.End(TimeStopCause.Menu);
        var before = Battle.GetPlayTime();
        Assert.Equal(0, StepsIn(60));
        Assert.Equal(seconds, Battle.GetPlayTime() - before, 0.02);
        Battle.TimeStops.End(cause);
        Assert.Equal(60, StepsIn(60));
    }

    [Fact]
    public void APauseThatNoScriptEndsIsLifted()
    {
        Battle.Pause.PauseBattle(true, 2);
        Rig.Step(60);
        Assert.True(Battle.ShouldBeUnitWait());
        Rig.Until(() => !Battle.ShouldBeUnitWait(), seconds: 30);
    }

    [Fact]
    public void TimeRunsOutWithoutADisplayAndWithoutAContinue()
    {
        Battle.battleTimer.TotalElapsedTime = Battle.GetWaveLimitTime() - 1;
        Rig.Until(() => Battle.IsNowState(StateType.TimeUp), seconds: 2);
        Rig.AfterFrame = () =>
        {
            // A touch in each frame must not cut the state short within 115 frames.
            Assert.False(Rig.IsAskedToContinue);
            Battle.OnTouchFullscreen();
        };
        Rig.Step(115);
        Assert.Equal(StateType.TimeUp, Battle.GetNowState());
        Rig.Until(() => Rig.Trial.End == TrialBattle.Ending.Lost, seconds: 3);
    }

    [Fact]
    public void AUnitThatStaysBusyDelaysTheEndBy720Steps()
    {
        // The long move keeps Hina busy, so the last attack waits: 700 frames are too few, and 3
        // more seconds reach past 720.
        Allies[1].Movement.ScriptMove(0, 0, duration: 100_000);
        Rig.Step();
        Battle.ForceWin(questClear: false);
        Rig.Step(700);
        Assert.Equal(StateType.LastAttack, Battle.GetNowState());
        Rig.Until(() => Battle.IsNowState(StateType.Win), seconds: 3);
    }

    static int StepsIn(int frames)
    {
        var before = Battle.BattleElapsedFrame;
        Rig.Step(frames);
        return Battle.BattleElapsedFrame - before;
    }
}
