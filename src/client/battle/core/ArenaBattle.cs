/*
 * Takes the player's arena battle from its end to the next scene. The handlers with a Signal are
 * battle states: Enter does the work that is due once, Execute runs while the state lasts.
 * ArenaEnd settles the verdict, stores the log and waits for the report, then ArenaResult runs
 * ShowArenaResult as a routine, which leaves the scene when done. The verdict and
 * `result.numDefeats` must be settled in ArenaEnd, since the result is built from them.
 */
using Ovrane.Localization;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using Vantrel.Platform;
using static Ovrane.StateMachineDelegator;
using UnitResult = Tessary.Connect.T_ARENA_BATTLE_UNIT_INFO.UnitInfo;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The player's own arena battle: its time-up, its end, and its result.</summary>
    public sealed class ArenaBattle(BattleManager battle)
    {
        const string ArenaWinUIName = "UIArenaWin", ArenaLoseUIName = "UIArenaLose";

        const int MaxDailyStars = 5;

        /// <summary>When the time is up, so many fallen opponents make a win.</summary>
        const int DefeatsToWin = 2;

        /// <summary>Steps after which a result goes by itself.</summary>
        public const int LongestVictory = 3600, LongestDefeat = 240;

        ArenaWinResultParam result;
        /// <summary>
        /// Null until the template has loaded, and for good if there is none; the result is then
        /// shown without it.
        /// </summary>
        IArenaWinLose? screen;
        /// <summary>
        /// Stays null where nothing is reported, and ArenaEnd then doesn't wait for it.
        /// </summary>
        Routine? sending;
        bool isLeaving;

        /// <summary>Of a battle that has ended, with its checksum.</summary>
        public (byte[] Bytes, uint Crc) Recording { get; private set; }

        IBattleHud Hud => battle.Hud;

        /// <summary>
        /// Measured by the UTC clock, so pauses count as well. Without a save the start is
        /// DateTime.MinValue, which counts as timed out.
        /// </summary>
        public bool CheckTimeout() => battle.IsRecording && battle.scene.IsUseQuestPhaseDirectior()
            && (Clock.UtcNow - (BattleSave.Instance?.GetStartTime() ?? DateTime.MinValue))
                .TotalMinutes >= BattleConstants.GetArenaTimeoutMinutes();

        /// <summary>Once the battle has taken too long by the real clock, until the player has read so.</summary>
        public void ArenaTimeout(Signal signal)
        {
            if (signal != Signal.Enter) return;
            battle.TimeStops.Begin(TimeStopCause.Menu);
            // The state is left from the dialog's callback, so the battle stands still until the
            // player has answered.
            battle.Dialogs.Tell(UiBuiltInMsg.MSG_BUILTIN_ARENA_001, UiBuiltInMsg.MSG_BUILTIN_ARENA_010,
                UiBuiltInMsg.MSG_BUILTIN_ARENA_003, () => battle.LeaveFor(StateType.GiveUp));
        }

        public void Retire()
        {
            // A playback, or a scene without the quest director, is left at once with nothing
            // sent. Otherwise leaving waits for the callback, and the save expires only if the
            // report was answered.
            if (battle.IsPlayback || !battle.scene.IsUseQuestPhaseDirectior()) Leave();
            else QuestPhaseDirector.Instance.SendArenaRetire(() =>
            {
                if (ArenaReport.IsAnswered) BattleSave.Instance?.Expire();
                Leave();
            }, CountPartyRemainings(out _));

            void Leave() => battle.scene.AfterArenaBattle(isRetire: true);
        }

        /// <summary>From the last blow or the time-up until the server has been told; then comes the result.</summary>
        public void ArenaEnd(Signal signal)
        {
            if (signal == Signal.Enter) EnterArenaEnd();
            if (signal != Signal.Execute) return;
            // Units and timelines go on moving while the report is under way.
            Hud.UpdateMinimum();
            battle.UpdateUnitState();
            battle.LateUpdateUnit();
            battle.TimeLineMng.UpdateMe();
            // Execute comes again after leaving has begun; isLeaving keeps the next state from
            // being asked for twice.
            if (isLeaving || Hud.IsFaderBusy() || sending is { IsDone: false }) return;
            isLeaving = true;
            if (BattleDebug.IsActive) battle.scene.ChangeHomeScene();
            else battle.LeaveFor(StateType.ArenaResult);
        }

        void EnterArenaEnd()
        {
            isLeaving = false;
            // Counted first, because the verdict may depend on it; EndWave, the log and the report
            // then all use the verdict. Three opponents with one still standing make 2 defeats.
            var remainings = CountPartyRemainings(out var unitInfos);
            result.numDefeats = battle.EnemyParty.UnitList.Count - remainings[1];
            DecideByDefeats(result.numDefeats);
            EndWave();
            Store.ArenaSaveInfo.Setup((int)battle.battleState);
            // Done even when nothing is sent, since it also fills Recording.
            var (logBin, logCRC) = SaveBattleLog();
            if (BattleDebug.IsActive || !battle.scene.IsUseQuestPhaseDirectior()) return;
            var isWin = battle.battleState == BattleStateType.Win;
            // The log and the save are written before sending starts, so an interrupted report
            // leaves them behind.
            BattleLogRecorder.SaveToFile(logBin, logCRC);
            var status = isWin ? BattleSave.Status.ArenaWin : BattleSave.Status.ArenaLose;
            BattleSave.CreateInstance().SaveBattle(battle, status, ResumeType.ArenaEnd, false);
            var player = UserOf(battle.PlayerParty).UserID;
            sending = battle.StartRoutine(
                new ArenaReport(isWin, unitInfos, remainings, player, logBin, logCRC).Send());
        }

        public void EndWave()
        {
            // Needs the verdict to stand already, as the units are told whether they won.
            battle.ClearAllFlg();
            StopBulletsAndEffects();
            battle.Waves.EndForUnits(battle.battleState == BattleStateType.Win);
            Hud.HideControlPanel();
        }

        public void DecideByDefeats(int defeats)
        {
            // A battle that was judged keeps its verdict. Otherwise 2 fallen opponents make a win
            // and 1 a defeat.
            if (!battle.IsBattleJudgedRaw())
                battle.Verdict.Correct(defeats >= DefeatsToWin ? BattleStateType.Win : BattleStateType.Lose);
        }

        public PublicUserInfo UserOf(BaseBattleParty party) => battle.BattleInfo.UserInfo[party.UserIndex];

        /// <returns>How many units of each side stand.</returns>
        int[] CountPartyRemainings(out List<UnitResult> unitInfos)
        {
            // Lists the units of both sides, the fallen included. The counts returned are the
            // player's side first, then the opponents'.
            unitInfos = [];
            foreach (var unit in battle.AllUnits)
                unitInfos.Add(new()
                {
                    userID = UserOf(unit.Party).UserID, unitDressID = unit.Status.UnitDressID,
                    numKilled = unit.killCount,
                });
            return [battle.PlayerParty.CountSurvivors(), battle.EnemyParty.CountSurvivors()];
        }

        (byte[], uint) SaveBattleLog()
        {
            // There has to be a recorder by now. The parties and skill ids are added before
            // SaveInMemory, so that the bytes and their checksum cover them.
            var recorder = battle.LogRec!;
            foreach (var party in battle.PartyList)
            {
                var user = UserOf(party);
                var logged = new BtlLogParty
                {
                    typ = party.PartyType, user = user.UserID, league = user.LeagueID, trophy = user.NumTrophies,
                    handle = user.HandleName, beastID = user.BeastID, beastLv = user.BeastLv,
                };
                foreach (var unit in party.UnitList) logged.AddUnit(unit.Status.logUnit);
                recorder.AddParty(logged);
            }
            recorder.ruids = battle.SkillIds.Pairs;
            var (limit, length) = (battle.battleTimer.LimitTime, battle.GetPlayTime() / Millisecond);
            var crc = recorder.SaveInMemory((int)limit, (int)length, out var bytes);
            return Recording = (bytes, crc);
        }

        /// <summary>From the end of the battle until its result has been seen; the scene ends with it.</summary>
        public void ArenaResult(Signal signal)
        {
            var isWin = battle.battleState == BattleStateType.Win;
            if (signal == Signal.Enter)
            {
                battle.Result.Clear();
                Hud.RewindArenaUI();
                // Before the routine starts, because the screen is set up from `result` once its
                // template arrives.
                if (isWin) CountArenaWin();
                battle.show.Run(ShowArenaResult(isWin));
            }
            if (signal != Signal.Execute) return;
            battle.UpdateUnitStatusMinimum();
            battle.Result.Step();
        }

        IEnumerator ShowArenaResult(bool isWin)
        {
            const int CameraDelay = 5;
            var isLoaded = false;
            LanguageManager.Instance.LoadTemplate(isWin ? ArenaWinUIName : ArenaLoseUIName, template =>
            {
                // The template may arrive after the battle is gone. isLoaded is set last, so that
                // the routine goes on with the screen ready.
                if (battle == null) return;
                OnLoadedWinLoseUI(template);
                isLoaded = true;
            });
            do yield return null;
            while (!isLoaded);
            // The loop above has taken at least one step, which makes up the full delay.
            yield return Flows.Steps(CameraDelay - 1);
            // A win is posed by whoever struck last, if known; otherwise the operated unit is
            // shown.
            var poser = isWin && battle.LastAttacker != null ? battle.LastAttacker : battle.OperationUnit;
            battle.CameraMoves.PlayWin(poser, 1);
            battle.Result.Uncover(isWin);
            do yield return null;
            while (Hud.IsFaderBusy());
            if (isWin) ResultStage.Cheer(battle.PlayerParty, poser);
            else BattleUtils.PlaySe2(BattleSoundIDs.Lose);
            if (screen is null) Hud.DrawResult(isWin ? BattleStateType.Clear : BattleStateType.Lose);
            else screen.Show();
            var busySteps = 0;
            // The steps are turned into time for IsOverdue, so a screen that stays busy can't hold
            // the result forever.
            do yield return null;
            while (screen?.IsBusy() == true && !IsOverdue(++busySteps * BattleConstants.Fps, "the arena's result"));
            // A touch that hurried the screen mustn't also close the result. The long wait is for
            // a win with its screen; a defeat, or a win without one, goes after 240 steps.
            battle.touchedFullScreen = false;
            yield return battle.Result.AwaitTouch(isWin && screen is not null ? LongestVictory : LongestDefeat);
            Common.FadeIn(1, null, null, false);
            do yield return null;
            while (Common.IsFadeActive());
            // From here OnTouch does nothing. The states are stopped before the scene moves on.
            screen = null;
            battle.StopStates();
            battle.scene.AfterArenaBattle(isRetire: false);
        }

        /// <summary>
        /// The stars are one fewer than the defeats: 3 fallen opponents earn 2, and 2 earn 1. They
        /// are set even when the server's points are missing; the points shown as added are the
        /// difference between after and before.
        /// </summary>
        void CountArenaWin()
        {
            ResultStage.PlayMusic();
            (result.maxDailyStars, result.earnedStars) = (MaxDailyStars, result.numDefeats - 1);
            if (Store.ArenaBattleEndResult is not { Available: true } points) return;
            (result.currentWinPoints, result.addedWinPoints) =
                (points.BeforeWinPoint, points.AfterWinPoint - points.BeforeWinPoint);
            (result.currentArenaPoints, result.addedArenaPoints) =
                (points.BeforeArenaPoint, points.AfterArenaPoint - points.BeforeArenaPoint);
            // Looks at the first entry alone; a missing or empty list means no bonus yet. With the
            // bonus had, a count of 0 is shown as the full 5.
            result.alreadyGotBonus = Store.UserArenaDailyBonusInfoList is [{ ArenaDailyBonusAchieved: 1 }, ..];
            if (result is { alreadyGotBonus: true, currentWinPoints: 0 }) result.currentWinPoints = MaxDailyStars;
        }

        /// <summary>Without the screen the units' pose is all that is shown.</summary>
        void OnLoadedWinLoseUI(SceneObject? template)
        {
            // The units line up either way; a missing template just leaves out the screen's setup.
            screen = template == null ? null : Hud.CreateArenaWinLoseUI(template);
            battle.Result.LineUp();
            screen?.Setup(result);
        }

        /// <summary>A touch hurries the screen.</summary>
        public void OnTouch() => screen?.Skip();
    }
}
