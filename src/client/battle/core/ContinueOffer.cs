/*
 * Offers a defeated player a paid continue and brings the battle back to life. Ask leads to
 * ConfirmGiveUp or ConfirmContinue, and from there to Pay, or to BuyDia when the balance is too
 * low. GoOn reserves StateType.Continue, whose signals Continue handles: Enter raises the party
 * and starts ShowContinue, which reserves Main. The steps are chained by delayed calls, so that
 * one dialog can close before the next opens.
 */
using Tessary.Connect;
using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

public sealed partial class BattleManager
{
    /// <summary>
    /// After a defeat the player may pay to go on. Every "no" and every failure on the way leads back to that question.
    /// </summary>
    sealed class ContinueOffer(BattleManager battle)
    {
        /// <summary>Seconds that a dialog gets to close before the next thing happens.</summary>
        public const float AfterYes = 0.3f, AfterNo = 0.5f;

        /// <summary>The steps that the enemies rest when it goes on.</summary>
        const int Grace = 120;

        bool hasShop;

        public void Ask()
        {
            var question = Dialogs.Question(UiMsg.MSG_BTL_DLG_LOSE_001, UiMsg.MSG_BTL_DLG_LOSE_002,
                UiMsg.MSG_BTL_DLG_LOSE_003, UiMsg.MSG_BTL_DLG_LOSE_004);
            var offer = Wording.Of((int)UiMsg.MSG_BTL_DLG_LOSE_002, BattleConstants.ContinueCost);
            battle.Dialogs.Ask(question with { content = offer, noBackdrop = true }, continues =>
            {
                // The answer can come after the battle is gone, hence IfExists. Both answers wait
                // AfterYes, since either one opens another dialog.
                battle.IfExists?.CallLater(AfterYes, continues ? ConfirmContinue : ConfirmGiveUp);
            });
        }

        /// <summary>
        /// Turns a follow-up into a dialog's answer: yes runs it after 0.3 seconds, no returns to
        /// Ask after 0.5.
        /// </summary>
        Action<bool> IfConfirmed(Action then) => yes => battle.CallLater(yes ? AfterYes : AfterNo, yes ? then : Ask);

        void ConfirmGiveUp() => battle.Hud.ShowGiveUpDialog(false, battle.IsArena,
            IfConfirmed(() => battle.Defeat.ShowGameOver(isArenaRetire: false)));

        /// <summary>To one who can't pay, the same dialog offers the shop.</summary>
        void ConfirmContinue()
        {
            // The balance is compared here, before the dialog opens, so the answer can't switch
            // between paying and the shop.
            Action next = CanPay ? Pay : () => battle.StartRoutine(BuyDia());
            battle.Hud.ShowContinueCostDialog(BattleConstants.ContinueCost, DataManager.Instance.TotalDia,
                IfConfirmed(next));
        }

        static bool CanPay => DataManager.Instance.TotalDia >= BattleConstants.ContinueCost;

        void Pay()
        {
            // Debug mode skips both request and save. Without the quest phase director the save is
            // made but nothing is sent; otherwise OnPaid is left to the request as its callback.
            if (BattleDebug.IsActive) GoOn();
            else if (!battle.scene.IsUseQuestPhaseDirectior()) OnPaid();
            else ServerCall.Send(battle, new QuestRequest.Continue(), OnPaid,
                refused: () => battle.CallLater(AfterNo, Ask));
        }

        void OnPaid()
        {
            // Saved before GoOn's delay, so the resume point exists before the state changes.
            battle.SavePoints.Save(ResumeType.Resurrect);
            GoOn();
        }

        void GoOn() =>
            battle.CallLater(AfterYes, () => battle.ReserveNextState(StateType.Continue));

        IEnumerator BuyDia()
        {
            var pages = UIPageManager.Instance;
            // The pages are loaded on the first visit only; the flag is set after loading has
            // finished.
            if (!hasShop)
            {
                pages.PageLayer = battle.Hud.GetDialogLayer();
                yield return pages.LoadBattleScenePages();
                hasShop = true;
            }
            Common.ShowCommonUILayer(true);
            // A page that doesn't open won't report its closing, so the handler is called
            // directly; otherwise the common layer would stay up with no dialog.
            if (!pages.ShowPageInternal(UIPageManager.Page.Diamond, true, OnCloseShop)) OnCloseShop();
        }

        void OnCloseShop()
        {
            Common.ShowCommonUILayer(false);
            // Buying enough doesn't pay by itself: the cost must be confirmed again.
            if (CanPay) ConfirmContinue();
            else Ask();
        }

        /// <summary>From the payment until the party rises; then the fight goes on.</summary>
        public void Continue(Signal signal)
        {
            switch (signal)
            {
                case Signal.Enter:
                    battle.Hud.HideResult();
                    battle.CameraMoves.Stop();
                    battle.CameraMng.ClearAllStack();
                    RaiseParty();
                    battle.msm.Run("continue", ShowContinue());
                    break;
                case Signal.Execute:
                    battle.LateUpdateUnit();
                    battle.TimeLineMng.UpdateMe();
                    Effects.UpdateMe();
                    break;
                case Signal.Exit:
                    battle.Spotlight.Clear();
                    (battle.wave.HoldsGauges, battle.wave.HasStarted) = (false, true);
                    battle.battleTimer.Start();
                    if (battle.wave.LateVictory is { } clearsQuest) battle.ForceWin(clearsQuest);
                    break;
            }
        }

        void RaiseParty()
        {
            battle.PlayBgm(2.5f);
            // A new verdict drops what the defeat left in the old one, such as its striker and
            // fallen.
            battle.wave.Verdict = new(battle);
            battle.SavePoints.EndResuming();
            battle.Defeat.ShowEnemies();
            battle.PlayerParty.ResetStateForContinue(0);
            battle.EnemyParty.ResetStateForContinue(Grace);
            battle.Spotlight.SetTargetUnits(forMagic: false, noBlink: true, TargetCond.Both,
                battle.PlayerParty.UnitList);
            battle.CameraMng.ChangeMainToSelectCamera(0.5f, new Vector2(0, 0.1f));
            Progress.WaveBattleInfo.IncrementCounter(CounterID.NumContinue);
            // Without an operated unit the first operatable one is taken; if there is none, no
            // unit change is logged.
            var operated = battle.OperationUnit != null
                ? battle.OperationUnit
                : battle.PlayerParty.UnitList.Find(static unit => unit.Operatable);
            if (operated != null) battle.LogMng.CreateChangeUnit(operated, zoomMode: 1);
            battle.CameraMng.UnlockCamera();
            battle.CameraMng.ResetCamera();
        }

        IEnumerator ShowContinue()
        {
            // The name must match the one given to Run on Enter, as the wait reads that machine's
            // elapsed time.
            var clock = battle.msm.GetSM("continue");
            while (clock.elapsed < 0.9f) yield return null;
            BattleUtils.PlaySe2(BattleSoundIDs.Continue);
            battle.Hud.PlayContinue(battle.OperationUnit);
            yield return Wait.Seconds(0.1f);
            ShowUnitAura(battle.PlayerParty, true);
            battle.BgMng.FadeIn(1);
            // Main is reserved while a second of the show is still to come, so the boss gauge
            // appears and the show is hidden after that.
            battle.ReserveNextState(StateType.Main);
            yield return Wait.Seconds(1);
            if (battle.EnemyParty.GetBossUnit() is { } boss && boss.IsAlive()) battle.Hud.ShowBossGauge(true);
            battle.Hud.HideContinue();
        }
    }
}
