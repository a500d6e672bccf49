using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>The ways to lose: by falling, by the clock, or by giving up. A story may go on all the same.</summary>
    public sealed class LostBattle(BattleManager battle)
    {
        /// <summary>Steps: the time-up's banner, and the wait after it that a touch ends.</summary>
        const int TimeUpFrames = 120, TimeUpLingerFrames = 180;

        const float DefeatTime = 1.8f, GameOverTime = 2.5f;

        readonly ContinueOffer continueOffer = new(battle);
        int timeUpSteps;

        /// <summary>The story goes on after a defeat.</summary>
        public bool IsForgiven => battle.phase is { ForgivesDefeat: true };

        /// <summary>The party has fallen for good, unless the player pays.</summary>
        public bool IsSerious => battle.battleState == BattleStateType.Lose && !IsForgiven;

        IBattleHud Hud => battle.Hud;

        /// <summary>From the end of the battle's time until its banner has been seen.</summary>
        public void TimeUp(Signal signal)
        {
            if (signal == Signal.Enter) EnterTimeUp();
            if (signal != Signal.Execute || battle.ReplayControls.IsPaused) return;
            if (++timeUpSteps == TimeUpFrames) battle.touchedFullScreen = false;
            else if (timeUpSteps > TimeUpFrames
                && (battle.touchedFullScreen || timeUpSteps >= TimeUpFrames + TimeUpLingerFrames))
                LeaveTimeUp();
            battle.UpdateWithoutFight();
        }

        void EnterTimeUp()
        {
            timeUpSteps = 0;
            battle.SetFlg(StateFlg.Paused);
            Hud.OnTimeUp();
            Hud.HideWatchingMarker();
            Hud.PlayTimeUpAnime();
            battle.Verdict.Judge(BattleStateType.TimeUp);
            if (battle.IsArena) GameSound.FadeOutBgm(2);
            if (battle.IsPlayback) Hud.HideControlPanel();
            battle.phase?.Haunting?.Disappear();
            battle.battleTimer.End();
        }

        void LeaveTimeUp()
        {
            battle.Verdict.IsFinal = true;
            if (battle.IsArena) Hud.FadeOut(FadeOutDuration);
            battle.LeaveFor(battle.EndState);
        }

        /// <summary>From the player's word, or an arena battle's timeout, until the scene ends.</summary>
        public void GiveUp(Signal signal)
        {
            if (signal == Signal.Execute) battle.UpdateWithoutFight();
            if (signal != Signal.Enter) return;
            battle.battleTimer.End();
            ShowGameOver(isArenaRetire: battle.IsArena);
        }

        /// <summary>The music and the clock end with the blow.</summary>
        public void Announce()
        {
            if (!IsForgiven) GameSound.FadeOutBgm(3);
            battle.battleTimer.End();
        }

        /// <summary>The one by whose fall the battle is lost begins to fade.</summary>
        public void ShowLoss(BattleUnit unit)
        {
            if (!IsSerious) return;
            var place = unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter, BillboardLinkage.Unlinked);
            battle.PlayEffect(BattleConstants.DefeatedEffectID, unit, place, unit.Direction,
                BattleConstants.DefeatedEffScale);
        }

        /// <summary>From a defeat until the player has paid to go on, or the story or the scene ends it.</summary>
        public void Lose(Signal signal)
        {
            if (signal == Signal.Execute) battle.UpdateWithoutFight();
            if (signal != Signal.Enter) return;
            battle.BgMng.FadeOut(1);
            battle.ClearAllFlg();
            battle.phase?.Haunting?.Disappear();
            if (!battle.SavePoints.IsResuming)
            {
                battle.Waves.EndForUnits(isWin: false);
                battle.Breaks.Clear();
            }
            battle.Verdict.Blow.ShowFallen();
            if (IsForgiven) battle.Waves.LeaveBy(GoOnWithStory());
            else if (!battle.Rules.OffersContinue || battle.Verdict.IsFinal)
            {
                StopBulletsAndEffects();
                ShowGameOver(isArenaRetire: false);
            }
            else if (battle.SavePoints.IsContinuePaid)
                battle.CallLater(ContinueOffer.AfterNo, () => battle.ReserveNextState(StateType.Continue));
            else
            {
                Hud.DrawResult(BattleStateType.Lose);
                BattleUtils.PlaySe2(BattleSoundIDs.Lose);
                battle.CallLater(DefeatTime, OfferContinue);
            }
        }

        void OfferContinue()
        {
            if (!battle.SavePoints.IsResuming) battle.SavePoints.Save(ResumeType.Continue);
            StopBulletsAndEffects();
            continueOffer.Ask();
        }

        public void Continue(Signal signal) => continueOffer.Continue(signal);

        /// <summary>As if nothing had happened.</summary>
        IEnumerator GoOnWithStory()
        {
            const float FadeTime = 2;
            yield return Wait.Seconds(1.5f);
            QuestScript.IfExists?.OnEndPhase();
            StopBulletsAndEffects();
            while (battle.Pause.IsOn && IsHeldByScript) yield return null;
            Common.FadeIn(FadeTime, null, null, false);
            yield return Wait.Seconds(FadeTime);
            battle.BgMng.ResetDissolve();
            battle.BgMng.FadeIn(0);
            RaiseFallen();
            battle.Waves.SumUp();
            battle.Waves.Clear();
            yield return battle.Waves.GoOn();
        }

        public void RaiseFallen()
        {
            foreach (var unit in battle.PlayerParty.UnitList)
            {
                if (!unit.IsAlive()) unit.Revival.RiseToCheer();
                unit.AddHp(unit.GetMaxStatus(StatusType.Hp, true));
            }
            ShowEnemies();
        }

        /// <summary>The view was cleared for the deciding blow.</summary>
        public void ShowEnemies()
        {
            foreach (var unit in battle.EnemyParty.UnitList)
                if (unit.IsAlive()) unit.Rindle.SetDeathAlpha(1, FadeFrames);
        }

        public void ShowGameOver(bool isArenaRetire)
        {
            Hud.DrawGameOver();
            battle.CallLater(GameOverTime, () =>
            {
                battle.BgMng.FadeIn(0);
                if (BattleDebug.IsActive) battle.scene.ChangeHomeScene();
                else if (isArenaRetire) battle.Arena.Retire();
                else if (battle.stateType == StateType.GiveUp) battle.scene.GiveUp();
                else battle.scene.AfterBattle(isWin: false);
            });
        }
    }
}
