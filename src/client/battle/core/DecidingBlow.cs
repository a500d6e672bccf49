using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The blow that decides a wave is shown, and the wave comes to its end.</summary>
    internal sealed class DecidingBlow(BattleManager battle, WaveVerdict verdict)
    {
        /// <summary>Clears the stage for whoever has struck it.</summary>
        public const string FadeMachine = "lastAttackfade";

        const int TimeoutFrames = 720, FinishFrames = 60;
        const int WinSlowSteps = 13, LoseSlowSteps = 10;
        const float FinishFreeze = 0.7f, ArenaFinishFreeze = 1.1f;

        /// <summary>It goes on where another state has broken in.</summary>
        readonly MiniStateMachine course = new();

        /// <summary>Steps waited for the units, and left until the quest's script learns of the end.</summary>
        int settleTime, untilTold;

        /// <summary>The view is with the last of the party.</summary>
        bool showsFallen;

        IBattleHud Hud => battle.Hud;

        public void Step() => course.Update(BattleConstants.Fps);

        public void Show()
        {
            var isWin = battle.battleState == BattleStateType.Win;
            if (isWin || battle.IsArena) PlayLastAttack();
            else
            {
                ClearView(verdict.Striker);
                ShowFallen();
            }
            battle.SlowMotion.Begin(isWin ? WinSlowSteps : LoseSlowSteps,
                battle.IsArena ? ArenaFinishFreeze : FinishFreeze);
            if (!isWin) battle.Defeat.Announce();
            else if (battle.WaveCount >= battle.NumWaves) battle.battleTimer.End();
            if (battle.IsArena) Hud.PlayFinishAnime();
            if (battle.IsPlayback) Hud.HideControlPanel();
        }

        void PlayLastAttack()
        {
            verdict.Fallen.Clear();
            foreach (var unit in battle.GetWinParty(negative: true).UnitList)
                if (unit.Death.IsBySkill(verdict.SkillPuid, battle.BattleElapsedFrame * BattleConstants.Fps))
                    verdict.Fallen.Add(unit);
            if (battle.LastAttacker == null) return;
            ClearView(battle.LastAttacker);
            battle.msm.Run(FadeMachine, HideBystanders());
            if (verdict.HasCamera)
            {
                // Its view stays until those whom it has felled are gone.
                battle.CameraMng.ChangeOpTimelineCamera(verdict.SkillPuid);
                return;
            }
            StandSideBySide();
            battle.CameraMoves.PlayLastAttack(battle.LastAttacker, verdict.Fallen);
        }

        /// <summary>The winners leave the stage to the one who has struck.</summary>
        IEnumerator HideBystanders()
        {
            yield return Wait.Seconds(FinishFreeze + FadeFrames * BattleConstants.Fps);
            foreach (var unit in battle.GetWinParty(negative: false).UnitList)
                if (unit != battle.LastAttacker && unit.IsAlive()) unit.Visibility.Hide();
        }

        /// <summary>The view is about to cut to the deciding blow: whoever has no part in it needn't fade.</summary>
        void ClearView(BattleUnit? striker)
        {
            foreach (var unit in battle.AllUnits)
            {
                if (unit == striker || unit == verdict.Struck || verdict.Fallen.Contains(unit)) continue;
                unit.Rindle.SetDeathAlpha(0, 0);
                Hud.RemoveUnitMarker(unit);
            }
        }

        IEnumerator CloseWave()
        {
            while (true)
            {
                while (!HaveUnitsSettled()) yield return null;
                var isAnother = ReplaceWinner();
                if (battle.IsArena) TurnFromBlow();
                if (!isAnother) break;
                yield return Flows.Steps(SettleFrames + 1);
            }
            verdict.IsAccepted = true;
            do yield return null;
            while (--untilTold > 0);
            QuestScript.IfExists?.OnBattleWaveOut(battle.WaveCount, ScriptPhase.BattleWaveOutLastAttack);

            var lingered = 0;
            do
            {
                do yield return null;
                while (battle.Pause.IsOn);
                if (LeaveWithoutCover()) yield break;
            }
            while (++lingered < FinishFrames && !battle.touchedFullScreen);
            if (!battle.IsPlayback) battle.Waves.SumUp();
            if (battle.Replay.IsOwnerLose()) Hud.FadeOut(1.8f);
            else Hud.StartWipeOut(WipeOutTime);
            do yield return null;
            while (Hud.IsFaderBusy());
            FinishWave();
        }

        public void Begin()
        {
            // A special that was asked for with the last blow comes too late, too.
            battle.ResetFlg(StateFlg.CutIn);
            battle.Breaks.ForgetUnlessShown();
            battle.SetFlg(StateFlg.Paused);
            battle.touchedFullScreen = false;
            battle.Specials.ClearQueue();
            battle.SkillsUnderWay.ClearDamages();
            battle.phase?.Haunting?.Disappear();
            battle.EndMeasurementEx();
            var isWin = battle.battleState == BattleStateType.Win;
            untilTold = battle.IsSetFlg(StateFlg.BreakEnd) || !(isWin || battle.IsPlayback) ? SettleFrames : 0;
            if (!course.active) course.Run(CloseWave());
            if (battle.IsPlayback)
            {
                Hud.HideWatchingMarker();
                GameSound.FadeOutBgm(1.5f);
            }
            else if (isWin && battle.IsLastPhase()) GameSound.FadeOutBgm(2);
        }

        bool HaveUnitsSettled()
        {
            if (battle.IsStoppedByScript) return false;
            if (++settleTime >= TimeoutFrames)
            {
                Vantrel.Log.Once("Units were still busy long after the deciding blow, and were reset.");
                battle.ForceResetUnitStates();
                battle.Breaks.Clear();
                return true;
            }
            if (!battle.IsAnyUnitBusy() && !battle.Breaks.IsInBreak) return true;
            battle.Breaks.CutShort(battle.GetWinParty(negative: false));
            return false;
        }

        /// <summary>Somebody who stands must pose for the winners, or else nobody has won.</summary>
        /// <returns>It is another than the last attacker, and all have to settle again.</returns>
        bool ReplaceWinner()
        {
            if (battle.LastAttacker != null && battle.LastAttacker.IsAlive()) return false;
            if (FindStandingWinner() is not { } winner)
            {
                if (battle.battleState == BattleStateType.Win) battle.Defeat.Announce();
                verdict.Correct(BattleStateType.Lose);
                verdict.LastAttacker = null;
                return false;
            }
            if (battle.battleState == BattleStateType.Win && winner != battle.OperationUnit)
                battle.Leadership.Change(winner, zoomMode: false, noFocus: false);
            battle.LastAttacker = winner;
            winner.Visibility.ComeIntoView();
            winner.Rindle.SetDeathAlpha(1, FadeFrames);
            return true;
        }

        /// <summary>In the arena a defeat is looked at; a victory has its pose later.</summary>
        void TurnFromBlow()
        {
            if (battle.IsPlayback ? battle.Replay.IsOwnerLose() : battle.battleState == BattleStateType.Lose)
            {
                ShowFallen();
                if (battle.IsPlayback) BattleUtils.PlaySe2(BattleSoundIDs.Lose);
                return;
            }
            battle.CameraMoves.Stop();
            battle.CameraMng.ResetCamera(0.5f);
        }

        BattleUnit? FindStandingWinner()
        {
            var winners = battle.GetWinParty(negative: false);
            if (winners == battle.EnemyParty && verdict.Striker is { Exists: true } striker && striker.Party == winners
                && striker.Stands)
                return striker;
            if (winners == battle.PlayerParty && battle.OperationUnit != null && battle.OperationUnit.Party == winners
                && battle.OperationUnit.Stands)
                return battle.OperationUnit;
            return winners.UnitList.Find(static unit => unit.Stands);
        }

        /// <returns>False for the end of a quest or of a replay, which is covered first.</returns>
        bool LeaveWithoutCover()
        {
            if (battle.Arena.CheckTimeout()) battle.LeaveFor(StateType.ArenaTimeout);
            else if (!battle.IsPlayback && battle.battleState != BattleStateType.Win) FinishWave();
            else if (!battle.IsLastPhase())
            {
                RecordFinish();
                battle.Waves.SumUp();
                battle.LeaveFor(StateType.WaveOut);
            }
            else return false;
            return true;
        }

        void FinishWave()
        {
            RecordFinish();
            // A victory has been wiped away.
            if (battle.IsRecording && battle.battleState != BattleStateType.Win) Hud.FadeOut(FadeOutDuration);
            battle.LeaveFor(battle.EndState);
        }

        void RecordFinish()
        {
            if (battle.IsRecording)
                battle.LogMng.CreateFinishLog(battle.WaveCount, (int)battle.battleState, FinishFrames);
        }

        /// <summary>Once: from the blow on.</summary>
        public void ShowFallen()
        {
            if (showsFallen) return;
            showsFallen = true;
            StandSideBySide();
            var fallen = verdict.Struck != null ? verdict.Struck : battle.OperationUnit;
            battle.CameraMoves.PlayLose(fallen, verdict.Striker);
        }

        /// <summary>A blow that is struck in front of whom it meets, or from behind, can't be seen.</summary>
        void StandSideBySide()
        {
            const float Gap = 1.1f;
            if (verdict is not { Striker: { Exists: true } striker, Struck: { Exists: true } fallen }) return;
            var own = striker.GetPosition().ToVector3();
            var other = fallen.GetPosition().ToVector3();
            var gap = (striker.Collision.Radius + fallen.Collision.Radius) * Gap;
            if (Math.Abs(own.X - other.X) >= gap) return;
            var side = own.X != other.X ? Math.Sign(own.X - other.X) : -BattleUtils.ConvertDirection(striker.Direction);
            var place = new IntVector(other.X + side * gap, 0, other.Z);
            if (!BattleUtils.IsOnStage(place.x, place.z)) place = new IntVector(other.X - side * gap, 0, other.Z);
            striker.MoveClear();
            striker.SetPosition(place);
            striker.ChangeDirectionToTarget(fallen);
        }
    }
}
