/*
 * Records fights and plays the recordings back, checking the viewer's controls, the plates over
 * the units and the way a replay ends. The constructor starts a replay of one shared recording
 * before each test; tests that need a different fight begin their own over it and read its
 * recording before the next battle is loaded. ResultScreen stands in for the display where a test
 * must see the result or answer it, and WatchToItsEnd turns a viewing into a list of HP that can
 * be compared.
 */
using Tessary.Battle.Log;
using Tessary.Battle.UI;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>What a viewer can do with a replay.</summary>
public sealed class WatchingTests : BattleTest
{
    /// <summary>
    /// Static because xUnit makes a new instance for each test: the first constructor fights and
    /// records, and the later ones reuse the result.
    /// </summary>
    static (byte[], uint)? recording;

    readonly ResultScreen screen = new();

    public WatchingTests()
    {
        if (recording is null)
        {
            Rig.Fight(new()
            {
                Party = [new(Ren, 30), new(Mio, 30)], Rivals = [new(Gou), new(Hina)], Hud = new QuietHud(),
            });
            recording = Battle.Arena.Recording;
        }
        Rig.Begin(new() { Replay = recording, Hud = screen });
    }

    [Fact]
    public void ItIsPausedSpedUpAndLeft()
    {
        Battle.ReplayControls.OnTouchPause(true);
        Battle.ReplayControls.OnTouchFast(true);
        Rig.Step(30);
        // Thirty steps under a pause leave the replay at its first frame.
        Assert.Equal(1, Battle.BattleElapsedFrame);
        Battle.ReplayControls.OnTouchPause(false);
        Rig.Step(5);
        // The speed chosen during the pause holds after it: 5 steps at two frames each take the
        // count from 1 to 11.
        Assert.Equal(11, Battle.BattleElapsedFrame);

        // Declining must let the replay run on, which the frame count shows; accepting must leave
        // it and put the time scale back to 1 although fast play was on.
        Stop("いいえ");
        Rig.Until(() => Battle.BattleElapsedFrame > 20, seconds: 2);
        Stop("はい");
        Rig.Until(() => Rig.Trial.End == TrialBattle.Ending.Left, seconds: 3);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void ItsControlsCanBeLockedAndHidden()
    {
        Rig.Begin(new() { Replay = recording });
        var display = (BattleUIManager)Battle.Hud;
        var controls = display.MainPanel!.replayPanel!.arenaControlPanel.Owner;
        // Counted anew at each call, so the same function follows the controls from three usable
        // buttons to two, then to none.
        Rig.Until(() => Usable() == 3, 5);
        display.EnableControlButton(1, false);
        Assert.Equal(2, Usable());
        display.EnableArenaControl(false);
        Assert.Equal(0, Usable());
        display.ShowArenaControl(false);
        Assert.False(controls.Active);

        int Usable() => controls.GetAllBelow<UI.Button>().Count(static button => button.IsInteractable);
    }

    [Fact]
    public void PausedAsASummonBeginsItGoesOn()
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 30), new(Mio, 30)], Beast = 1, Rivals = [new(Gou, 30), new(Hina, 30)],
            Hud = new QuietHud(),
        });
        Battle.PlayerParty.IncSummonPoint(Battle.PlayerParty.SummonPoint.Max);
        Battle.OnSelectSummon();
        Rig.Finish();

        Rig.Begin(new() { Replay = Battle.Arena.Recording, Hud = screen });
        // Pausing from the log handler hits the very moment the summon is processed, which a pause
        // between two steps could miss.
        Battle.Processing += static log =>
        {
            if (log.Type == BtlLogType.Summon) Battle.ReplayControls.OnTouchPause(true);
        };
        Rig.Until(() => Battle.IsNowState(StateType.Summon), seconds: 20);
        Rig.Step(60);
        // A second later the pause must still hold and the panels must still take touches, or the
        // viewer could not resume.
        Assert.True(Battle.ReplayControls.IsPaused && Battle.Allows(HudTouches.Panels));
        Battle.ReplayControls.OnTouchPause(false);
        Rig.Until(() => Battle.IsNowState(StateType.Main), seconds: 10);
    }

    [Fact]
    public void WhoHasNoPanelOrIsOnlyWatchedHasAPlate()
    {
        Rig.Begin(new() { Party = [new(Ren, 30)], Rivals = [new(Gou, 30), new(Hina, 30)] });
        Rig.Step(10);
        Assert.All(Enemies, HasPlate);
        Rig.Begin(new() { Replay = recording });
        Rig.Step(10);
        Assert.All([.. Allies, .. Enemies], HasPlate);

        static void HasPlate(BattleUnit unit) =>
            Assert.True(((UnitHud)unit.Hud).StatPlate!.Owner.ActiveInHierarchy);
    }

    [Fact]
    public void ItIsWatchedASecondTime()
    {
        // Watching the second ally first gives the later check its meaning: the replay has to go
        // back to the first one by itself.
        Battle.Replay.SelectWatchingUnit(Allies[1], isFirst: false);
        var first = WatchToItsEnd();
        Assert.Equal((true, 1, false), (screen.Teams![0].isWin, screen.Teams[0].stars, screen.Teams[1].isWin));
        screen.Answer!(IArenaWatchResult.Result.Replay);
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        Assert.All(Enemies, unit => Assert.True(unit.IsAlive() && unit.Owner.Active));
        Assert.Same(Allies[0], Battle.OperationUnit);
        // Equal lists mean that HP changed to the same values in the same order both times, so
        // nothing was carried over from the first viewing.
        Assert.Equal(first, WatchToItsEnd());
    }

    [Fact]
    public void ItEndsWhereItsRecordingDidThoughNobodyHasFallen()
    {
        Rig.Begin(new() { Party = [new(Ren, 30)], Rivals = [new(Gou, 30)], Hud = new QuietHud() });
        Rig.Step(30);
        // Ends the fight while the foe still stands, so the replay can't find its end by waiting
        // for somebody to fall.
        Battle.ForceWin(false);
        Rig.Finish();

        Rig.Begin(new() { Replay = Battle.Arena.Recording, Hud = screen });
        Rig.Until(() => Battle.IsNowState(StateType.ForceFinish), seconds: 5);
        Assert.True(Enemies[0].IsAlive());
        Rig.Until(() => screen.Teams is not null);
        Assert.True(screen.Teams![0].isWin);
    }

    [Fact]
    public void OneThatRanOutOfTimeEndsWithItsRecordsWhateverItsClockSays()
    {
        Rig.Begin(new() { Party = [new(Ren, 30)], Rivals = [new(Gou, 30)], Hud = new QuietHud() });
        Rig.Step(300);
        var hp = RunOutOfTime();
        // Allies come first in the list, so index 1 is the lone rival. He must have been hurt, or
        // equal HP in the replay would prove nothing.
        Assert.NotEqual(Enemies[0].GetMaxStatus(StatusType.Hp, true), hp[1]);
        Rig.Finish();

        Rig.Begin(new() { Replay = Battle.Arena.Recording, Hud = screen });
        // Here the clock is pushed to its limit right after the start, not after 300 steps as in
        // the fight. The HP can agree only if the replay still plays its records before it ends.
        Assert.Equal(hp, RunOutOfTime());

        static int[] RunOutOfTime()
        {
            Battle.battleTimer.TotalElapsedTime = Battle.GetWaveLimitTime();
            Rig.Until(() => Battle.IsNowState(StateType.TimeUp), seconds: 10);
            return [.. Allies.Concat(Enemies).Select(static unit => unit.Status.GetHp())];
        }
    }

    /// <summary>
    /// Returns once the answer has gone from the screen, so that a second call can't tap the dialog
    /// of the first.
    /// </summary>
    static void Stop(string answer)
    {
        Battle.ReplayControls.OnTouchStop(true);
        Rig.Until(() => Rig.Play.CanTap(answer));
        Rig.Play.Tap(answer);
        Rig.Until(() => !Rig.Play.Sees(answer));
    }

    /// <returns>Everybody's HP after each step in which one has changed.</returns>
    List<string> WatchToItsEnd()
    {
        List<string> course = [];
        // A result left from an earlier viewing would end the wait below at once.
        screen.Teams = null;
        Rig.AfterFrame = () =>
        {
            var hp = string.Join(' ', Allies.Concat(Enemies).Select(unit => unit.Status.GetHp()));
            // On an empty list LastOrDefault gives null, so the first state of the wave is taken
            // too; after that a step is added only if some HP differs from the last entry.
            if (Battle.waveStarted && course.LastOrDefault() != hp) course.Add(hp);
        };
        Rig.Until(() => screen.Teams is not null, seconds: 200);
        // Otherwise the hook would go on adding to a list that the caller already holds.
        Rig.AfterFrame = null;
        return course;
    }

    /// <summary>
    /// Serves as both the display and its own result view. It keeps the teams and the callback, so
    /// a test can wait for the result and then choose the answer itself.
    /// </summary>
    sealed class ResultScreen : IBattleHud, IArenaWatchResult
    {
        public WatchingResultTeamInfo[]? Teams;
        public Action<IArenaWatchResult.Result>? Answer;

        public IArenaWatchResult arenaWatchResult => this;

        public void Setup(WatchingResultTeamInfo[] teams, int seconds, Action<IArenaWatchResult.Result> callback)
        {
            Teams = teams;
            Answer = callback;
        }

        public void EnableButtons(bool enable) { }
        public void Hide(bool animated) { }
    }
}
