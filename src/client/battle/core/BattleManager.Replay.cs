/*
 * Plays back a recorded arena battle, from reading the record to leaving or starting over.
 * LoadBattleLog sets LogRec and the viewer's side, on which the win or loss presentation depends.
 * During the replay the camera follows a watched unit until the viewer drags it free. The end
 * state drives the ShowReplayEnd coroutine through show.Update, and the result screen then leads
 * to QuitWatching or, through ReplayArenaPlayback, to RewindPlayback, which begins the wave again.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>
/// Watching a recorded arena battle: its controls, its free camera, its end, and the way back to its beginning.
/// </summary>
public sealed partial class BattleManager
{
    const int QuitDuck = 2000, StopButton = 2;

    /// <summary>The viewer's own side; null in a battle of others.</summary>
    BaseBattleParty? OwnerParty => ownerPartyIndex < 0 ? null : PartyList[ownerPartyIndex];

    /// <summary>
    /// An index into PartyList; −1 when the viewer took part on neither side.
    /// </summary>
    int ownerPartyIndex = -1;

    /// <summary>
    /// Uses a record already at hand, or else reads one from file and builds BattleInfo from its
    /// parties. False when the file can't be read or the record doesn't hold exactly two parties;
    /// LogRec and ownerPartyIndex are then left as they were.
    /// </summary>
    bool LoadBattleLog()
    {
        var recorder = BattleInfo.loadedData;
        if (recorder is null)
        {
            Store.InitArenaStage();
            recorder = new();
            if (!BattleLogUtil.LoadFile(recorder)) return false;
            Store.BattleSetupInfo = BattleInfo = new();
            BattleInfo.InitForArenaPlayback(recorder.parties);
        }
        if (recorder.parties is not [_, _]) return false;
        LogRec = recorder;
        SkillIds.Restore(recorder.ruids ?? []);
        recorder.SetupForPlayback();
        ownerPartyIndex = recorder.parties.FindIndex(static party => party.user == Store.UserInfo.UserIDInt);
        return true;
    }

    /// <summary>Statuses may depend on each other.</summary>
    void UpdatePlaybackUnitStatus()
    {
        for (var pass = 1; pass < StatusPasses; pass++)
            foreach (var unit in AllUnits) unit.Status.UpdateBattleStatus(true);
    }

    /// <summary>In a replay: the viewer's own side has lost.</summary>
    public bool IsOwnerLose() => IsPlayback && IsBattleJudgedRaw() && OwnerParty == GetWinParty(negative: true);

    public void SelectWatchingUnit(BattleUnit unit, bool isFirst)
    {
        // Comes before the check, so a drag ends even if the chosen unit is dead and the watched
        // one stays.
        var wasDragging = Hud.EndDragControl();
        if (unit is not PlayerUnit watched || !unit.IsAlive()) return;
        foreach (var each in AllUnits) each.IsOperationUnit = each == unit;
        // Choosing the watched unit again without a drag leaves the camera alone and only shows
        // the marker. The zoom is kept for a plain change from one unit to another.
        if (unit != OperationUnit || wasDragging || isFirst)
        {
            OperationUnit = watched;
            CameraMng.ResetFreeCamera(false);
            ChangeOperationUnitCamera(unit, zoomMode: !isFirst && !wasDragging);
        }
        Hud.ShowWatchingMarker(unit);
    }

    /// <summary>The viewer has begun to drag.</summary>
    public void OnDragControl()
    {
        if (!IsPlayback || !waveStarted || IsBattleJudged()) return;
        // The range relies on the order of StateType: a state placed between TimeUp and Menu would
        // refuse the drag as well.
        if (stateType is StateType.StopWatching or (>= StateType.TimeUp and <= StateType.Menu)) return;
        Hud.HideWatchingMarker();
        CameraMng.SetFreeCamera();
        Hud.StartDragControl();
    }

    void EnableDragControl(bool enable)
    {
        if (!IsPlayback) return;
        // Leads the camera back to the watched unit before the control is switched off, so that it
        // isn't left free.
        if (!enable && Hud.IsEnabledDragMode() && OperationUnit != null)
            SelectWatchingUnit(OperationUnit, isFirst: false);
        Hud.EnableDragControl(enable);
    }

    void BattleStateStopWatching(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            // The request is used up here, or it would still be set once the viewer goes on
            // watching.
            ResetFlg(StateFlg.StopWatching);
            TimeStops.Begin(TimeStopCause.WatchingSuspend);
            EnableDragControl(false);
            ShowArenaEndWatchingDialog();
        }
        else if (signal == Signal.Exit)
        {
            TimeStops.End(TimeStopCause.WatchingSuspend);
            Hud.PushControlButton(StopButton, false);
            EnableDragControl(true);
        }
    }

    void ShowArenaEndWatchingDialog()
    {
        GameSound.DuckInBgm(QuitDuck);
        Ask(Question(UiMsg.MSG_BTL_QUITWATCH_01, UiMsg.MSG_BTL_QUITWATCH_02, UiMsg.MSG_CMN_YES, UiMsg.MSG_CMN_NO),
            OnSelectConfirmEndWatching);
    }

    void OnSelectConfirmEndWatching(bool quits)
    {
        GameSound.DuckOutBgm(QuitDuck);
        // The question is also asked from the result screen. There a no changes nothing, as only
        // StopWatching has a fight to go back to.
        if (quits) QuitWatching();
        else if (stateType == StateType.StopWatching) ReserveNextState(StateType.Main);
    }

    /// <summary>
    /// Lifts pause and fast play, then stops the state machines, so no state goes on while the
    /// screen fades. It serves both for quitting midway and for leaving after the end.
    /// </summary>
    void QuitWatching()
    {
        const float FadeTime = 1;
        ReplayControls.Pause(false);
        ReplayControls.SetFast(false);
        GameSound.FadeOutBgm(MusicFade);
        msm.StopAllStateMachines();
        StopStates();
        CallLater(0.2f, () => Common.FadeIn(FadeTime, () => scene.AfterArenaBattle(isRetire: true), null, false));
    }

    void BattleStateArenaReplayEnd(Signal signal)
    {
        if (signal == Signal.Enter) EnterArenaReplayEnd();
        if (signal != Signal.Execute) return;
        UpdateWithoutFight();
        UpdateUnitAura();
        // Counted before the coroutine is advanced, since ShowReplayEnd measures its waits by
        // stateTimer.
        stateTimer++;
        show.Update(BattleConstants.Fps);
    }

    void EnterArenaReplayEnd()
    {
        // The recorded score must be in Progress before the defeats are judged from it, and the
        // judgement must precede IsOwnerLose, which answers false for an undecided battle.
        LogRec!.loadedData.score.Load(Progress);
        DecideByDefeats(Progress.NumKills[0]);
        ArenaWaveEnd();
        Time.Scale = 1;
        // In a battle of others nobody is the viewer's side, so it ends with the music and show of
        // a win.
        if (!IsOwnerLose()) PlayWinBgm();
        EnableDragControl(false);
        CameraMng.ResetFreeCamera(true);
        FormationForWin();
        ClearStageForResult();
        Hud.LoadArenaWatchResult();
        show.Run(ShowReplayEnd(isWin: !IsOwnerLose()));
    }

    IEnumerator ShowReplayEnd(bool isWin)
    {
        while (!Hud.IsLoadedArenaWatchResult() || !isWin && stateTimer < SettleFrames) yield return null;
        // A win shows the last attacker, or the first of the winners if there is none. A loss asks
        // for the losing party, so the camera shows the first unit of the viewer's own side.
        CameraMoves.PlayWin(isWin && LastAttacker != null
            ? LastAttacker
            : GetWinParty(negative: !isWin).UnitList.FirstOrDefault(), 1);
        UncoverResult(isWin);
        do yield return null;
        while (Hud.IsFaderBusy());
        var winners = GetWinParty(negative: false);
        if (isWin) PoseWinners(winners, winners == OwnerParty ? LastAttacker : null);
        (stateTimer, touchedFullScreen) = (0, false);
        // Steps and touch were cleared just above, so an earlier touch can't skip the end. This
        // wait lasts SettleFrames, 30 steps.
        do yield return null;
        while (stateTimer < SettleFrames);
        // With a result screen its buttons decide what follows; without one, a touch or the end of
        // ArenaLoseFrames quits.
        if (Hud.arenaWatchResult is { } screen)
        {
            screen.Setup([.. PartyList.Select(SumUp)], RecordedSeconds(), OnSelectArenaWatchResult);
            yield break;
        }
        do yield return null;
        while (!touchedFullScreen && stateTimer < ArenaLoseFrames);
        QuitWatching();
    }

    /// <summary>
    /// The side is the party's place in PartyList and also picks its entry in each Progress array.
    /// A winner with 3 kills gets 2 stars, a loser 0.
    /// </summary>
    WatchingResultTeamInfo SumUp(BaseBattleParty party, int side)
    {
        var isWin = party == GetWinParty(negative: false);
        return new()
        {
            handleName = UserOf(party).HandleName,
            leagueID = UserOf(party).LeagueID,
            numAttacks = Progress.TotalHits[side],
            maxDamage = Progress.MaxDamages[side],
            totalDamage = Progress.TotalDamages[side],
            stars = isWin ? Progress.NumKills[side] - 1 : 0,
            isWin = isWin,
        };
    }

    int RecordedSeconds()
    {
        var data = LogRec!.loadedData;
        // Milliseconds are rounded up to whole seconds and capped at the limit: 61,200 ms become
        // 62, but with a limit of 60 the result is 60.
        return Math.Min((int)MathF.Ceiling(data.GetInts(BtlLogData.IntIdx.PlayTime, 0) * Millisecond),
            data.GetInts(BtlLogData.IntIdx.LimitTime, 0));
    }

    void OnSelectArenaWatchResult(IArenaWatchResult.Result result)
    {
        if (result == IArenaWatchResult.Result.Back)
        {
            ShowArenaEndWatchingDialog();
            return;
        }
        // Quitting and replaying lock the buttons, so no second choice can come in during the
        // fade. Going back keeps them usable, since the question may be answered with no.
        Hud.arenaWatchResult?.EnableButtons(false);
        if (result == IArenaWatchResult.Result.Quit) QuitWatching();
        else StartRoutine(ReplayArenaPlayback());
    }

    IEnumerator ReplayArenaPlayback()
    {
        GameSound.FadeOutBgm(MusicFade);
        Hud.arenaWatchResult?.Hide(animated: true);
        yield return Wait.Seconds(FadeOutDuration);
        Common.FadeIn(FadeOutDuration, null, null, false);
        while (Common.IsFadeActive()) yield return null;
        // Held through the whole rewind, until RewindPlayback ends all stops.
        TimeStops.Begin(TimeStopCause.Final);
        StopStates();
        yield return RewindPlayback();
    }

    IEnumerator RewindPlayback()
    {
        // Read before anything is cleared, because it depends on the finished battle's verdict.
        var hasLost = IsOwnerLose();
        Hud.FadeOut(0);
        Hud.ShowCinesco();
        Hud.HideControlPanel();
        Hud.HideWatchingMarker();
        Hud.RewindArenaUI();
        Hud.ShowAutoButton(false, animated: false);
        CameraMng.SetFinishCamera(false);
        ClearPhase();
        Progress.WaveBattleInfo.Init();
        Common.HideLoading();
        if (hasLost) PlayBgm(0);
        yield return Wait.Seconds(1);
        // After a loss the music has already started, before the wait of one second. Otherwise it
        // starts only now and gets another 0.4 seconds.
        if (!hasLost)
        {
            PlayBgm(0);
            yield return Wait.Seconds(0.4f);
        }
        // The units are restarted first, then their statuses are computed anew, and the record
        // goes back to its start before the wave begins and reads from it.
        Loading.CompleteUnits(init: false, restart: true);
        UpdatePlaybackUnitStatus();
        battleTimer.TotalElapsedTime = 0;
        TimeStops.EndAll();
        LogRec!.RewindPlayback();
        BeginWave();
    }
}
