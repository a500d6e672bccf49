/*
 * Carries a won wave out of sight. WaveOut starts Leave on Enter and steps it through battle.show
 * on Execute: the winner poses, the script is told, a prepared dash runs, and then EndQuest leaves
 * for Win or CoverWave hands over to WaveCourse. A touch of the screen cuts the pose or the dash
 * short.
 */
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>After a wave that is won its winner poses, and the party goes on to the next behind a cover.</summary>
    public sealed class WaveExit(BattleManager battle)
    {
        /// <summary>For a quest's script.</summary>
        public bool HasPose { get; set; } = true;

        /// <summary>For a quest's script: between waves the whole screen is covered, or else half.</summary>
        public bool CoversAll { get; set; } = true;

        public bool IsDashing => battle.wave.Dash is { IsRunning: true };

        /// <summary>The party dashes on when this wave is won.</summary>
        public void PrepareDash()
        {
            // The dash belongs to the current wave and goes when WaveCourse puts a new one in its
            // place.
            battle.wave.Dash = new(battle, battle.msm);
            battle.StartRoutine(battle.wave.Dash.Load());
        }

        /// <summary>From a won wave until the screen is covered for the next, or a script clears the quest.</summary>
        public void WaveOut(Signal signal)
        {
            if (signal == Signal.Enter)
            {
                battle.stateFlg = StateFlg.Paused;
                // The verdict has forbidden resurrection since the deciding blow; with the wave
                // over, that is lifted.
                battle.Verdict.ForbidsResurrection = battle.wave.HasStarted = false;
                battle.show.Run(Leave());
                battle.Waves.EndForUnits(isWin: true);
                battle.EndMeasurementEx();
            }
            if (signal != Signal.Execute) return;
            battle.Hud.UpdateMinimum();
            battle.show.Update(BattleConstants.Fps);
            // The update may have stepped Leave through a script call that changed the state; the
            // rest is for WaveOut only.
            if (battle.stateType != StateType.WaveOut) return;
            battle.CheckChangeState();
            battle.UpdateUnitState();
            battle.UpdateUnitStatusMinimum();
            battle.TimeLineMng.UpdateMe();
            battle.LateUpdateUnit();
            Effects.UpdateMe();
        }

        IEnumerator Leave()
        {
            if (battle.LastAttacker != null) yield return ShowWinner(battle.LastAttacker);
            yield return null;
            QuestScript.IfExists?.OnBattleWaveOut(battle.WaveCount, ScriptPhase.BattleWaveOutPreFade);
            if (battle.stateType != StateType.WaveOut) yield break;

            // Forgets the touch that cut the pose short, or it would end the dash as well.
            battle.touchedFullScreen = false;
            battle.wave.Dash?.Begin();
            // A cleared quest ends the wait even during a pause. Otherwise a pause holds it
            // whatever is touched, and a touch ends only the dash.
            do yield return null;
            while (!battle.Verdict.ClearsQuest && (battle.Pause.IsOn || IsDashing && !battle.touchedFullScreen));
            if (battle.Verdict.ClearsQuest) yield return EndQuest();
            else yield return CoverWave();
        }

        IEnumerator ShowWinner(BattleUnit winner)
        {
            const float SettleTime = 2, PoseTime = 4, SkippedPoseTime = 0.3f;
            var show = battle.show;
            while (show.elapsed < SettleTime
                && winner.GetUnitState() is not (BattleUnit.UnitState.Idle or BattleUnit.UnitState.Wait))
                yield return null;
            battle.touchedFullScreen = false;
            if (!HasPose || winner == null) yield break;
            battle.CameraMoves.PlayWin(winner, 0);
            winner.Rest.Pose();
            // The pose is timed from here. Touched at 0.1, it lasts until 0.3; touched at 1.5, it
            // ends at the next check; untouched, it lasts until 4.
            show.elapsed = 0;
            do
            {
                yield return null;
                if (winner != null && winner.IsUnitState(BattleUnit.UnitState.Idle))
                    winner.ReserveNextState(BattleUnit.UnitState.WinPause);
            }
            while (show.elapsed < (battle.touchedFullScreen ? SkippedPoseTime : PoseTime));
        }

        IEnumerator EndQuest()
        {
            battle.Hud.StartWipeOut(WipeOutTime);
            do yield return null;
            while (battle.Hud.IsFaderBusy());
            // Only behind the finished wipe, as this removes the dash's scene and shows the hidden
            // units again.
            battle.wave.Dash?.End();
            battle.LeaveFor(StateType.Win);
        }

        IEnumerator CoverWave()
        {
            if (CoversAll) Common.FadeIn(FadeOutDuration, null, null, false);
            else battle.Hud.WaveChangeFadeOut(FadeOutDuration);
            do yield return null;
            while (CoversAll ? Common.IsFadeActive() : battle.Hud.IsFaderBusy());
            // Has to come before Leave, whose Clear replaces the wave and with it the way to this
            // dash.
            battle.wave.Dash?.End();
            battle.Waves.LeaveBy(battle.Waves.Leave());
        }
    }
}
