/*
 * Runs the exchange page's life: opening, tabs, back button, fades, stock updates and closing.
 * EnterModal resets what an earlier visit left, shows the first shop and starts StateUpdateCheck,
 * which watches for stock changes while the page is open. Purchase, Update and Transition are
 * state machines that lock the page through IsLocK, so user actions and refreshes don't cut into
 * each other. New products seen are gathered in shownIds, and EndModal sends them before EndLogic
 * fades out and removes the page.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>Trades goods for red crystals, points and what events give: a tab for each.</summary>
public sealed partial class UIShopExchangePage : UISingletonPageBase<UIShopExchangePage>
{
    public const int RedCrystalItemID = 300010;

    const string TransitionSMName = "Transition", PurchaseSMName = "Purchase";
    const string UpdateCheckSMName = "UpdateCheck", UpdateSMName = "Update";

    [AuthoredRecord]
    public struct ArenaPointTab
    {
        public FilterToggle toggle;
        public Graphic[] grayed;
        public SceneObject comingSoonImgObj;
    }

    [Authored] UICanvasAlphaFader rootAlphaFader;
    [Authored("a tab's number is its category")] UIToggleGroup tabGroup;
    [Authored("by category")] SceneObject[] tabGlowImages = [], newMarkList = [];
    [Authored("by category")] Label[] newTextList = [];
    [Authored] ArenaPointTab arenaPointTab;

    /// <summary>The new products that were shown.</summary>
    readonly HashSet<(ShopType Shop, int Id)> shownIds = [];

    /// <summary>False where the scene has no such page.</summary>
    public static bool Open(ExchangeShopCategory category, int scheduleID)
    {
        if (CreateInstance() is not { } page) return false;
        page.EnterModal(category, scheduleID);
        return true;
    }

    /// <param name="scheduleID">For an event, its shop.</param>
    public void EnterModal(ExchangeShopCategory category, int scheduleID)
    {
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(ShopMsg.Exchange),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
        });
        Show(true);
        Init();
        // A flow left from an earlier visit could still hold the lock or touch the lists, so they
        // are stopped before anything is set up.
        msm.StopAllStateMachines();
        shownIds.Clear();
        tabGroup.Setup((int)category, OnClickTab);
        for (var i = 0; i < newMarkList.Length; i++) SetNewMarkCount((ExchangeShopCategory)i);
        // Has to follow the loop above, which would otherwise turn the arena's new mark on again.
        SetupArenaPointTab();
        InitializeProductList(category, scheduleID);
        // Stopping the state machines can cut a cross-fade short, so both goods faders go back to
        // full.
        listContentAlphaFader.SetAlpha(1, false);
        productAlphaFader.SetAlpha(1, false);
        FadeIn();
        msm.Run(UpdateCheckSMName, StateUpdateCheck());
    }

    public void EndModal()
    {
        itemList.SetButtonEnabled(false);
        // The ids are split by shop, so (RedCrystal, 3) and (EventShop, 8) give [3], [8] and three
        // empty arrays. With nothing new shown, null is passed instead. EndLogic is the callback,
        // so the page closes from there.
        ShopReads.Send(this, shownIds.Count == 0 ? null : new(null, null, Shown(ShopType.ShopTypeRedCrystal),
            Shown(ShopType.ShopTypeEventShop), Shown(ShopType.ShopTypeFriendPoint), Shown(ShopType.ShopTypeZelShop),
            Shown(ShopType.ShopTypeArenaPoint)), EndLogic);

        int[] Shown(ShopType shop) => [.. shownIds.Where(shown => shown.Shop == shop).Select(static shown => shown.Id)];
    }

    /// <summary>From an event's goods the way back leads to the list of events first.</summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        // True lets the page close. On an event's goods the press is used up by going to the
        // banners, and during a lock it does nothing.
        if (context.IsStackClear || curShopParam is not { category: ExchangeShopCategory.Event }) return true;
        if (!IsLocK()) TransitionByCategory(ExchangeShopCategory.Event);
        return false;
    }

    public override void HideByBackButton(PageContext context) => EndModal();

    /// <summary>
    /// Fades out but doesn't remove the page, so ResumeByBackButton can bring it back without
    /// EnterModal.
    /// </summary>
    public override void Collapse(PageContext context) => StartTransitionFade(true);

    public override void ResumeByBackButton(PageContext context)
    {
        Show(true);
        FadeIn();
    }

    protected override void OnStoreChanged()
    {
        // Skipped while locked; a sent purchase and a stock update call ResetCurShop themselves
        // when done.
        if (!IsLocK()) ResetCurShop();
    }

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade([rootAlphaFader], OnTransitionCallback);
    }

    protected override void OnDestroyed()
    {
        // The dialog was copied without a parent being given, so the page destroys it itself.
        if (exchangeDialogInstace != null) Destroy(exchangeDialogInstace.Owner);
        base.OnDestroyed();
    }

    /// <summary>
    /// UpdateCheck is left out on purpose of the check: it loops for as long as the page is open
    /// and would lock it for good.
    /// </summary>
    bool IsLocK() => msm.IsActiveSM(PurchaseSMName) || msm.IsActiveSM(UpdateSMName) || msm.IsActiveSM(TransitionSMName);

    void FadeIn()
    {
        // Buttons stay off until OnTransitionCallback hears WipeIn, so nothing can be bought
        // during the fade.
        itemList.SetButtonEnabled(false);
        rootAlphaFader.ApplyTargets();
        StartTransitionFade(false);
    }

    void EndLogic()
    {
        rootAlphaFader.ApplyTargets();
        StartTransitionFade(true);
        UIPageManager.Instance.RemovePage(this);
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status == UITransition.Status.WipeIn)
        {
            itemList.SetButtonEnabled(true);
            return;
        }
        Show(false);
        // The rows are kept while the Diamond page is active, as ResumeByBackButton shows this
        // page without setting the lists up.
        if (UIPageManager.Instance.activePage == UIPageManager.Page.Diamond) return;
        itemList.Clear();
        eventList.Clear();
    }

    /// <summary>
    /// Marks and texts are indexed by category. forceHide keeps the mark off even when there are
    /// new products.
    /// </summary>
    void SetNewMarkCount(ExchangeShopCategory category, bool forceHide = false)
    {
        var count = ShopExchangeDataHolder.GetNewCountByCategory(category);
        newMarkList[(int)category].Active = !forceHide && count > 0;
        newTextList[(int)category].Text = Wording.Plain(count);
    }

    /// <summary>Only the arena leads to its goods.</summary>
    void SetupArenaPointTab()
    {
        foreach (var part in arenaPointTab.grayed) part.Color = UIConst.GrayedColor;
        arenaPointTab.toggle.Enabled = false;
        arenaPointTab.comingSoonImgObj.Active = true;
        SetNewMarkCount(ExchangeShopCategory.ArenaPoint, forceHide: true);
    }

    void OnClickTab(int id, bool isOn)
    {
        // A refused click moves the selection back to the tab of what is showing. The call for a
        // tab turning off is ignored, so only the chosen tab starts a transition.
        if (IsLocK()) tabGroup.SetSelectIndex((int)CurShopCategory);
        else if (isOn) TransitionByCategory((ExchangeShopCategory)id);
    }

    IEnumerator StateUpdateCheck()
    {
        while (true)
        {
            // Waits at the top of the loop, so the continue below still gives up a turn instead of
            // spinning.
            yield return null;
            if (IsLocK()) continue;
            // Once running, Update counts as a lock, so the next turns pass over this and don't
            // start a second one.
            if (ShopCycleModule.IsActiveUpdateFlg) msm.Run(UpdateSMName, StateUpdateRun());
            else if (ShopCycleModule.IsCallCycleRequest)
            {
                var call = ServerCall.Send(new CycleShopUpdate());
                yield return call;
                // A failed request ends the watching until EnterModal starts it again.
                if (!call.Succeeded) yield break;
            }
        }
    }

    IEnumerator StateUpdateRun()
    {
        yield return ShopCycleModule.FetchStock();
        // The shop is rebuilt only after the stock has been fetched, so that it shows the new
        // numbers.
        ResetCurShop();
    }
}
