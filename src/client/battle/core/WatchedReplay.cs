/*
 * Runs the viewer's side of a replayed arena battle. Load prepares the recording before the battle
 * starts; while it plays, the viewer picks a unit to follow or drags the camera freely.
 * StopWatching, ForceFinish and ArenaWatchingEnd are handlers of battle states, driven by Enter,
 * Execute and Exit signals. The result screen then leads either to QuitWatching, which leaves the
 * scene, or to ReplayArenaPlayback, which resets units, clock and log and begins the waves again
 * in the same battle.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>
    /// A recorded arena battle is watched: whom the view follows, the free camera, the end, and the way back to the
    /// beginning.
    /// </summary>
    public sealed class WatchedReplay(BattleManager battle)
    {
        const int QuitDuck = 2000, StopButton = 2;

        /// <summary>
        /// Found in the recording's parties but used on battle.PartyList, so both must have the
        /// same order. -1 when the viewer took no part.
        /// </summary>
        int ownerPartyIndex = -1;

        /// <summary>The viewer's own side; null in a battle of others.</summary>
        public BaseBattleParty? OwnerParty => ownerPartyIndex < 0 ? null : battle.PartyList[ownerPartyIndex];

        IBattleHud Hud => battle.Hud;

        /// <returns>False when the recording can't be read.</returns>
        public bool Load()
        {
            // Data that is loaded already is used as it is. Otherwise it is read from the file,
            // and a new setup is made from its parties, shared by Store and the battle.
            var recorder = battle.BattleInfo.loadedData;
            if (recorder is null)
            {
                Store.InitArenaStage();
                recorder = new();
                if (!BattleLogUtil.LoadFile(recorder)) return false;
                Store.BattleSetupInfo = battle.BattleInfo = new();
                battle.BattleInfo.InitForArenaPlayback(recorder.parties);
            }
            // Exactly two parties are accepted; a missing list fails here, too.
            if (recorder.parties is not [_, _]) return false;
            battle.LogRec = recorder;
            battle.SkillIds.Restore(recorder.ruids ?? []);
            recorder.SetupForPlayback();
            ownerPartyIndex = recorder.parties.FindIndex(static party => party.user == Store.UserInfo.UserIDInt);
            return true;
        }

        /// <summary>Statuses may depend on each other.</summary>
        public void SettleStatuses()
        {
            // Starts at 1, so it makes one pass fewer than StatusPasses. Each pass lets a status
            // see what the others became in the pass before.
            for (var pass = 1; pass < Preparation.StatusPasses; pass++)
                foreach (var unit in battle.AllUnits) unit.Status.UpdateBattleStatus(true);
        }

        /// <summary>In a replay: the viewer's own side has lost.</summary>
        public bool IsOwnerLose() => battle.IsPlayback && battle.IsBattleJudgedRaw()
            && OwnerParty == battle.GetWinParty(negative: true);

        public void SelectWatchingUnit(BattleUnit unit, bool isFirst)
        {
            // Comes before the check below, so that a drag ends even if the touched unit is dead
            // or no PlayerUnit.
            var wasDragging = Hud.EndDragControl();
            if (unit is not PlayerUnit watched || !unit.IsAlive()) return;
            foreach (var each in battle.AllUnits) each.IsOperationUnit = each == unit;
            // Choosing the unit that is followed already merely shows its marker again, unless a
            // drag has moved the camera away. The zoom is kept for a change from one unit to
            // another, without a drag.
            if (unit != battle.OperationUnit || wasDragging || isFirst)
            {
                battle.Leadership.Unit = watched;
                battle.CameraMng.ResetFreeCamera(false);
                battle.Leadership.LookAt(unit, zoomMode: !isFirst && !wasDragging);
            }
            Hud.ShowWatchingMarker(unit);
        }

        /// <summary>The viewer has begun to drag.</summary>
        public void OnDragControl()
        {
            if (!battle.IsPlayback || !battle.waveStarted || battle.IsBattleJudged()) return;
            // The range relies on the order of StateType: a state inserted between TimeUp and Menu
            // would refuse the drag, too.
            if (battle.stateType is StateType.StopWatching or (>= StateType.TimeUp and <= StateType.Menu)) return;
            Hud.HideWatchingMarker();
            battle.CameraMng.SetFreeCamera();
            Hud.StartDragControl();
        }

        public void EnableDragControl(bool enable)
        {
            if (!battle.IsPlayback) return;
            // Before dragging is switched off, the view goes back to the operated unit; otherwise
            // the free camera would stay where the viewer left it.
            if (!enable && Hud.IsEnabledDragMode() && battle.OperationUnit != null)
                SelectWatchingUnit(battle.OperationUnit, isFirst: false);
            Hud.EnableDragControl(enable);
        }

        /// <summary>From the touch of the stop button until the viewer has said whether to leave.</summary>
        public void StopWatching(Signal signal)
        {
            if (signal == Signal.Enter)
            {
                // The request is used up here, so that it doesn't bring the battle into this state
                // again.
                battle.ResetFlg(StateFlg.StopWatching);
                battle.TimeStops.Begin(TimeStopCause.WatchingSuspend);
                EnableDragControl(false);
                ShowArenaEndWatchingDialog();
            }
            else if (signal == Signal.Exit)
            {
                battle.TimeStops.End(TimeStopCause.WatchingSuspend);
                Hud.PushControlButton(StopButton, false);
                EnableDragControl(true);
            }
        }

        void ShowArenaEndWatchingDialog()
        {
            GameSound.DuckInBgm(QuitDuck);
            var question = Dialogs.Question(UiMsg.MSG_BTL_QUITWATCH_01, UiMsg.MSG_BTL_QUITWATCH_02, UiMsg.MSG_CMN_YES,
                UiMsg.MSG_CMN_NO);
            battle.Dialogs.Ask(question, quits =>
            {
                GameSound.DuckOutBgm(QuitDuck);
                // The dialog is opened from the result screen, too. There a "no" must not lead
                // back to Main, so the state is checked first.
                if (quits) QuitWatching();
                else if (battle.stateType == StateType.StopWatching) battle.ReserveNextState(StateType.Main);
            });
        }

        void QuitWatching()
        {
            const float FadeTime = 1;
            // Pause and fast play are undone before the states stop. The scene changes after 0.2
            // seconds of waiting and the fade of one second.
            battle.ReplayControls.Pause(false);
            battle.ReplayControls.SetFast(false);
            GameSound.FadeOutBgm(MusicFade);
            battle.msm.StopAllStateMachines();
            battle.StopStates();
            battle.CallLater(0.2f,
                () => Common.FadeIn(FadeTime, () => battle.scene.AfterArenaBattle(isRetire: true), null, false));
        }

        /// <summary>It has come to its recorded end, without a deciding blow.</summary>
        public void End(BattleStateType outcome)
        {
            battle.Verdict.Correct(outcome);
            battle.ReserveNextState(StateType.ForceFinish, forceChange: true);
        }

        /// <summary>From the recorded end until the picture is wiped away; then comes the result.</summary>
        public void ForceFinish(Signal signal)
        {
            if (signal == Signal.Enter)
            {
                battle.SetFlg(StateFlg.Paused);
                GameSound.FadeOutBgm(1.5f);
                Hud.StartWipeOut(WipeOutTime);
            }
            if (signal != Signal.Execute) return;
            // The fight goes on behind the wipe. Enter must have started that wipe, or the fader
            // would be idle and the state left at once.
            battle.Fight();
            if (!Hud.IsFaderBusy()) battle.LeaveFor(battle.EndState);
        }

        /// <summary>From the end of the replay until the viewer leaves, or watches it again.</summary>
        public void ArenaWatchingEnd(Signal signal)
        {
            if (signal == Signal.Enter) EnterArenaReplayEnd();
            else if (signal == Signal.Execute) battle.Result.Step();
        }

        void EnterArenaReplayEnd()
        {
            // Comes first: it fills Progress from the recording, and both DecideByDefeats and,
            // later, SumUp read their numbers from there.
            battle.LogRec!.loadedData.score.Load(Progress);
            battle.Arena.DecideByDefeats(Progress.NumKills[0]);
            battle.Arena.EndWave();
            Time.Scale = 1;
            if (!IsOwnerLose()) ResultStage.PlayMusic();
            EnableDragControl(false);
            battle.CameraMng.ResetFreeCamera(true);
            battle.Result.LineUp();
            battle.Result.Clear();
            Hud.LoadArenaWatchResult();
            // "Win" means that the viewer's side hasn't lost. In a battle of others OwnerParty is
            // null and matches no losing party, so it is shown as won.
            battle.show.Run(ShowReplayEnd(isWin: !IsOwnerLose()));
        }

        IEnumerator ShowReplayEnd(bool isWin)
        {
            if (!isWin) yield return Flows.Steps(SettleFrames - 1);
            while (!Hud.IsLoadedArenaWatchResult()) yield return null;
            // The camera takes the last attacker after a win. Without one, or after a defeat, it
            // takes the first unit of the party concerned: the winners, or the viewer's own beaten
            // side.
            battle.CameraMoves.PlayWin(isWin && battle.LastAttacker != null
                ? battle.LastAttacker
                : battle.GetWinParty(negative: !isWin).UnitList.FirstOrDefault(), 1);
            battle.Result.Uncover(isWin);
            // Yields before it asks, so that Uncover has a step's time before the fader is looked
            // at.
            do yield return null;
            while (Hud.IsFaderBusy());
            var winners = battle.GetWinParty(negative: false);
            if (isWin) ResultStage.Cheer(winners, winners == OwnerParty ? battle.LastAttacker : null);
            battle.touchedFullScreen = false;
            yield return Flows.Steps(SettleFrames);
            // With a screen the routine ends here, and OnSelectArenaWatchResult carries on.
            // Without one it waits for a touch, for a time shortened by the SettleFrames just
            // spent, and then leaves.
            if (Hud.arenaWatchResult is { } screen)
            {
                screen.Setup([.. battle.PartyList.Select(SumUp)], RecordedSeconds(), OnSelectArenaWatchResult);
                yield break;
            }
            yield return battle.Result.AwaitTouch(ArenaBattle.LongestDefeat - SettleFrames);
            QuitWatching();
        }

        /// <summary>
        /// The side is the party's index in PartyList and has to fit the arrays in Progress. A
        /// winner with 3 kills gets 2 stars, a loser 0.
        /// </summary>
        WatchingResultTeamInfo SumUp(BaseBattleParty party, int side)
        {
            var isWin = party == battle.GetWinParty(negative: false);
            return new()
            {
                handleName = battle.Arena.UserOf(party).HandleName,
                leagueID = battle.Arena.UserOf(party).LeagueID,
                numAttacks = Progress.TotalHits[side],
                maxDamage = Progress.MaxDamages[side],
                totalDamage = Progress.TotalDamages[side],
                stars = isWin ? Progress.NumKills[side] - 1 : 0,
                isWin = isWin,
            };
        }

        int RecordedSeconds()
        {
            // Rounds up, then caps at the limit: 61.2 seconds become 62, while 180.3 under a limit
            // of 180 become 181 and are cut to 180.
            var data = battle.LogRec!.loadedData;
            return Math.Min((int)MathF.Ceiling(data.GetInts(BtlLogData.IntIdx.PlayTime, 0) * Millisecond),
                data.GetInts(BtlLogData.IntIdx.LimitTime, 0));
        }

        void OnSelectArenaWatchResult(IArenaWatchResult.Result result)
        {
            if (result == IArenaWatchResult.Result.Back)
            {
                // The buttons stay enabled here, as the viewer may say no and choose again. The
                // other choices disable them, so that a second touch can't start another way out.
                ShowArenaEndWatchingDialog();
                return;
            }
            Hud.arenaWatchResult?.EnableButtons(false);
            if (result == IArenaWatchResult.Result.Quit) QuitWatching();
            else battle.StartRoutine(ReplayArenaPlayback());
        }

        IEnumerator ReplayArenaPlayback()
        {
            GameSound.FadeOutBgm(MusicFade);
            Hud.arenaWatchResult?.Hide(animated: true);
            yield return Wait.Seconds(FadeOutDuration);
            Common.FadeIn(FadeOutDuration, null, null, false);
            while (Common.IsFadeActive()) yield return null;
            // Holds the battle still while it is reset; EndAll in RewindPlayback lifts it.
            battle.TimeStops.Begin(TimeStopCause.Final);
            battle.StopStates();
            yield return RewindPlayback();
        }

        IEnumerator RewindPlayback()
        {
            // Read before the reset below clears the waves and their results, on which the answer
            // depends.
            var hasLost = IsOwnerLose();
            Hud.FadeOut(0);
            Hud.ShowCinesco();
            Hud.HideControlPanel();
            Hud.HideWatchingMarker();
            Hud.RewindArenaUI();
            Hud.ShowAutoButton(false, animated: false);
            battle.CameraMng.SetFinishCamera(false);
            battle.Waves.Clear();
            Progress.WaveBattleInfo.Init();
            Common.HideLoading();
            // After a defeat the music starts at once and the battle follows a second later.
            // Otherwise the music waits that second, and the battle another 0.4.
            if (hasLost) battle.PlayBgm(0);
            yield return Wait.Seconds(1);
            if (!hasLost)
            {
                battle.PlayBgm(0);
                yield return Wait.Seconds(0.4f);
            }
            // The order matters: units are restored before their statuses settle, the clock is at
            // 0 before EndAll can let it run, and the log is rewound before the waves begin to
            // play from it.
            battle.Loading.CompleteUnits(init: false, restart: true);
            SettleStatuses();
            battle.battleTimer.TotalElapsedTime = 0;
            battle.TimeStops.EndAll();
            battle.LogRec!.RewindPlayback();
            battle.Waves.Begin();
        }
    }
}
