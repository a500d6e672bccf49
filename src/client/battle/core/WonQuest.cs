/*
 * Runs the end of a won quest as one state of the battle's machine. Entering it halts what is left
 * of the fight, lines the party up and starts a coroutine on the battle's show; each later step
 * keeps the cheer going and advances the result. The coroutine waits for the wipe, draws the
 * result, then waits for a touch and for the story's report before it leaves the scene.
 */
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The quest is won: the party lines up and cheers.</summary>
    sealed class WonQuest(BattleManager battle)
    {
        /// <summary>Steps.</summary>
        const int LongestCheer = 300;

        /// <summary>From the end of the last wave until the scene ends.</summary>
        public void Win(Signal signal)
        {
            if (signal == Signal.Enter) Enter();
            if (signal != Signal.Execute) return;
            // A cheer that has played to its end passes into its loop; units still cheering are
            // left alone.
            foreach (var unit in battle.PlayerParty.UnitList)
                if (unit.Rindle.IsActiveAnime(AnimationType.WIN) && unit.Rindle.IsPlayEnd())
                    unit.Rindle.PlayAnime(AnimationType.WIN_LOOP, true);
            battle.Result.Step();
        }

        void Enter()
        {
            battle.ClearAllFlg();
            StopBulletsAndEffects();
            battle.Terrain.Display?.Hide();
            ResultStage.PlayMusic();
            battle.Waves.EndForUnits(isWin: true);
            battle.Result.LineUp();
            battle.Result.Clear();
            battle.show.Run(Cheer());
        }

        IEnumerator Cheer()
        {
            battle.CameraMoves.PlayWin(battle.OperationUnit, 1);
            battle.Hud.StartWipeIn(ResultStage.WipeInTime);
            do yield return null;
            while (battle.Hud.IsFaderBusy());
            foreach (var unit in battle.PlayerParty.UnitList) unit.Rindle.PlayAnime(AnimationType.WIN, false);
            battle.Hud.DrawResult(BattleStateType.Clear);
            ResultStage.PlayVoice(battle.LastAttacker);
            battle.touchedFullScreen = false;
            yield return null;
            // Without a phase director there is nothing to report, so the last wait ends at once;
            // otherwise the callback ends it.
            var isReported = !battle.scene.IsUseQuestPhaseDirectior();
            if (!isReported) QuestPhaseDirector.Instance.StoryEnd(() => isReported = true);
            // The step yielded above counts too, so of 300 steps 299 are left.
            yield return battle.Result.AwaitTouch(LongestCheer - 1);
            while (!isReported) yield return null;
            if (BattleDebug.IsActive) battle.scene.ChangeHomeScene();
            else battle.scene.AfterBattle(isWin: true);
        }
    }
}
