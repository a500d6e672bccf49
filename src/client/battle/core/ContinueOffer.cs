using Tessary.Connect;

namespace Tessary.Battle;

/// <summary>
/// After a defeat the player may pay to go on. Every "no" and every failure on the way leads back to that question.
/// </summary>
sealed class ContinueOffer(BattleManager battle, IBattleScene scene)
{
    /// <summary>Seconds that a dialog gets to close before the next thing happens.</summary>
    public const float AfterYes = 0.3f, AfterNo = 0.5f;

    bool hasShop;

    static CommonUIManager Common => CommonUIManager.Instance;

    public void Ask()
    {
        var question = BattleManager.Question(UiMsg.MSG_BTL_DLG_LOSE_001, UiMsg.MSG_BTL_DLG_LOSE_002,
            UiMsg.MSG_BTL_DLG_LOSE_003, UiMsg.MSG_BTL_DLG_LOSE_004);
        var offer = Wording.Of((int)UiMsg.MSG_BTL_DLG_LOSE_002, BattleConstants.ContinueCost);
        battle.Ask(question with { content = offer, noBackdrop = true }, continues =>
        {
            if (battle != null) battle.CallLater(AfterYes, continues ? ConfirmContinue : ConfirmGiveUp);
        });
    }

    Action<bool> IfConfirmed(Action then) => yes => battle.CallLater(yes ? AfterYes : AfterNo, yes ? then : Ask);

    void ConfirmGiveUp() => battle.Hud.ShowGiveUpDialog(false, battle.IsArena,
        IfConfirmed(() => battle.StartGameOver(isArenaRetire: false)));

    /// <summary>To one who can't pay, the same dialog offers the shop.</summary>
    void ConfirmContinue()
    {
        Action next = CanPay(out var belonging) ? Pay : () => battle.StartRoutine(BuyDia());
        battle.Hud.ShowContinueCostDialog(BattleConstants.ContinueCost, belonging, IfConfirmed(next));
    }

    static bool CanPay(out int belonging) =>
        (belonging = DataManager.Instance.TotalDia) >= BattleConstants.ContinueCost;

    void Pay()
    {
        if (BattleDebug.IsActive) GoOn();
        else if (!scene.IsUseQuestPhaseDirectior()) OnPaid();
        else ServerCall.Send(battle, new QuestRequest.Continue(), OnPaid,
            refused: () => battle.CallLater(AfterNo, Ask));
    }

    void OnPaid()
    {
        battle.SavePoints.Save(ResumeType.Resurrect);
        GoOn();
    }

    void GoOn() =>
        battle.CallLater(AfterYes, () => battle.ReserveNextState(BattleManager.StateType.Continue));

    IEnumerator BuyDia()
    {
        var pages = UIPageManager.Instance;
        if (!hasShop)
        {
            pages.PageLayer = battle.Hud.GetDialogLayer();
            yield return pages.LoadBattleScenePages();
            hasShop = true;
        }
        Common.ShowCommonUILayer(true);
        if (!pages.ShowPageInternal(UIPageManager.Page.Diamond, true, OnCloseShop)) OnCloseShop();
    }

    void OnCloseShop()
    {
        Common.ShowCommonUILayer(false);
        if (CanPay(out _)) ConfirmContinue();
        else Ask();
    }
}
