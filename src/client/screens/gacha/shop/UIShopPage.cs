/*
 * Runs the shop's main page from opening to closing, and the door through which it is reached.
 * EnterModal starts the stock cycle and calls Appear, which loads the character, builds the list
 * and starts the fade; the buttons stay off until the fade in has ended. Collapse covers the page
 * and ResumeByBackButton brings it back through Appear. EndModal reports the listed campaigns, and
 * EndLogic then fades out and removes the page. The two flags isSuspend and isViewPointCleared
 * tell these paths apart, so the order in which they are set matters.
 */
using Tessary.UI.Home;
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>The night window: campaign products, and the ways to all other shops.</summary>
public sealed partial class UIShopPage : UISingletonPageBase<UIShopPage>
{
    const string SMNameLoadSS = "LoadSS", SMNameFriendExtend = "FriendExtend", SMNameArenaShield = "ArenaShield";
    const string SMNamePurchase = "Purchase", SMNameWebview = "Webview", SMNameCycle = "Cycle";
    const int SSCharacterId = 4000100;
    const float SSScale = 1.1f, SSImageShowFadeTime = 0.4f;

    static readonly Vector3 SSOffsetPos = new(2, 4.5f, 0);

    [Authored] CanvasGroup[] FadeGroups = [];
    [Authored] UIProxyButton sctlBtn, fslBtn, crystalBtn, exchangeBtn, friendExtendBtn;
    [Authored] SceneObject exgBtnNewMark;
    [Authored] Label exgBtnNewCount, friendExtendCountText;
    [Authored] UIHomeIconMenu arenaShieldBtn;
    [Authored] UIIllustImage characterImage;
    [Authored] UIShopProductList productList;
    [Authored] ShopFriendExtendModule friendExtendModule;
    [Authored] ShopArenaShieldModule arenaShieldModule;
    [Authored] SceneObject productDetailDialogTemplate;

    ShopCycleModule cycleModule = new();
    LayerViewPoint? viewPoint;
    Action? closeCallback;
    /// <summary>
    /// False from the start of LoadCharacterSS until FinishLayerViewPoint, that is, while this page
    /// lays claim to the view point.
    /// </summary>
    bool isViewPointCleared = true;

    /// <summary>It lies under another page, and will come back.</summary>
    bool isSuspend;

    public void EnterModal(Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        // A new module at each opening, so no cycle state is left from an earlier visit.
        cycleModule = new();
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.ShopTop, null);
        Init();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(ShopMsg.Shop),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
        });
        msm.Run(SMNameCycle, StateCycleCheck());
        SetNewMark();
        arenaShieldBtn.SetSelectable(false);
        arenaShieldBtn.SetLockImage(true);
        SetupFriendCountText();
        Appear();
    }

    public void EndModal()
    {
        // Off at once, because the page stays up until EndLogic is called back.
        SetButtonEnabled(false);
        var ids = productList.GetCampignIds();
        var spIds = productList.GetCampignSpIds();
        // A request is built if either list exists; when both are null, null is passed in its
        // place.
        ShopReads.Send(this, (ids ?? spIds) is null ? null : new(ids, spIds, null, null, null, null, null), EndLogic);
        // Marks the view point as cleared while the answer is awaited. If the page appears again
        // in that time, LoadCharacterSS turns the mark back, and EndLogic takes this as the sign
        // to stay open.
        FinishLayerViewPoint();
    }

    /// <summary>
    /// Going back is refused while the character is loading or fading in, unless the whole stack is
    /// being cleared.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context) =>
        context.IsStackClear || !msm.IsActiveSM(SMNameLoadSS);

    public override void HideByBackButton(PageContext context) => EndModal();

    public override void ResumeByBackButton(PageContext context) => Appear();

    public override void Collapse(PageContext context)
    {
        // Must come before FinishLayerViewPoint: FadeOut fades the character only while
        // isViewPointCleared is false, and the next call sets it to true.
        FadeOut(isSuspend: true);
        FinishLayerViewPoint();
    }

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade(FadeGroups, OnTransitionCallback);
        // Takes the first tagged object. In a scene without one viewPoint stays null, and the page
        // appears without loading the character.
        if (SceneObject.FindTagged(nameof(LayerViewPoint)) is [var place, ..]) viewPoint = place.Get<LayerViewPoint>();
        characterImage.SetLayerViewPoint(viewPoint);
        var common = CommonUIManager.Instance;
        Bind(sctlBtn, () => msm.Run(SMNameWebview, Read(common.ShowSCTL)));
        Bind(fslBtn, () => msm.Run(SMNameWebview, Read(common.ShowFSL)));
        Bind(crystalBtn, OnCrystal);
        Bind(exchangeBtn, OnExchange);
        Bind(friendExtendBtn, OnFriendExtend);
        arenaShieldBtn.Setup(Wording.Of(ShopMsg.Shields), OnArenaShield, 0);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        productList.UpdateLogic();
    }

    protected override void OnDestroyed()
    {
        closeCallback = null;
        friendExtendModule.Clear();
        base.OnDestroyed();
    }

    /// <summary>
    /// The cycle is tested at the click and not when binding, so one binding serves for the page's
    /// whole life.
    /// </summary>
    void Bind(UIProxyButton button, Action action) => button.SetClickCallback(() =>
    {
        if (!IsBusyCycleThread()) action();
    });

    void Appear()
    {
        Show(true);
        msm.Run(SMNameLoadSS, LoadCharacterSS());
        RecreateProductList(isDefaultPage: true);
        // Comes after the list is rebuilt, so that the new list is switched off too.
        // OnTransitionCallback switches everything on again.
        SetButtonEnabled(false);
        StartTransitionFade(false);
    }

    void FadeOut(bool isSuspend)
    {
        // Stored before the fade starts, because OnTransitionCallback reads it to decide whether
        // the list is cleared.
        this.isSuspend = isSuspend;
        msm.StopSM(SMNameLoadSS);
        StartTransitionFade(true);
        if (!isViewPointCleared) characterImage.ShowFade(false, DefaultTransitionTimespan);
    }

    void EndLogic()
    {
        // The footer may have led back here while the server was told.
        if (ReferenceEquals(UIPageManager.Instance.GetPage(0), this) && !isViewPointCleared) return;
        FadeOut(isSuspend: false);
        closeCallback?.Invoke();
        UIPageManager.Instance.RemovePage(this);
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status == UITransition.Status.WipeIn)
        {
            SetNewMark();
            SetButtonEnabled(true);
            return;
        }
        // A status other than WipeIn is taken as the end of a fade out. The page is hidden either
        // way, but a covered one keeps its list.
        Show(false);
        if (!isSuspend) productList.Clear();
    }

    void SetButtonEnabled(bool on)
    {
        sctlBtn.Enabled = fslBtn.Enabled = crystalBtn.Enabled = exchangeBtn.Enabled = friendExtendBtn.Enabled = on;
        arenaShieldBtn.Get<UIProxyButton>()!.Enabled = on;
        productList.SetButtonEnabled(on);
    }

    void SetNewMark()
    {
        var count = ShopExchangeDataHolder.GetNewCountAllCategory();
        exgBtnNewMark.Active = count > 0;
        exgBtnNewCount.Text = Wording.Plain(count);
    }

    void SetupFriendCountText()
    {
        var team = DataManager.Instance.UserTeamInfo;
        // The limit depends on the team's level. With a limit of 5, 5 added slots choose the
        // wording for full, and 4 the usual one.
        var most = MasterUtil.GetTeamLvMst(team.Lv).FRIEND_EXT_CNT;
        friendExtendCountText.Text = Wording.Of(
            team.FriendCntAdd == most ? ShopMsg.FriendSlotsFull : ShopMsg.FriendSlots, team.FriendCntAdd, most);
    }

    IEnumerator LoadCharacterSS()
    {
        // Set before the test for a view point, so that EndLogic can tell the page has appeared
        // again even in a scene without one.
        isViewPointCleared = false;
        if (viewPoint == null) yield break;
        // Hidden until loading is done and the place is set, so the image isn't seen half ready.
        characterImage.ShowImage(false);
        characterImage.LoadUnitDetail(SSCharacterId, 0, 0);
        while (characterImage.IsBusy) yield return null;
        // The view point goes by the window's height; the counter doesn't.
        characterImage.SetLocation(SSOffsetPos, SSScale * Screen.ReferenceHeight / Height);
        characterImage.ShowFade(true, SSImageShowFadeTime);
        // Keeps the flow active through the fade of 0.4 seconds, which also keeps
        // CanHideByBackButton refusing for that time.
        yield return Wait.Seconds(SSImageShowFadeTime);
    }

    /// <summary>The view point is the whole scene's: the next page may have asked for it already.</summary>
    void FinishLayerViewPoint()
    {
        // Stopped first, so a load still running can't go on using the image after the view point
        // is cleared.
        msm.StopSM(SMNameLoadSS);
        if (!isViewPointCleared && viewPoint != null && !viewPoint.IsLoadEngage()) viewPoint.Clear();
        isViewPointCleared = true;
    }
}

sealed class ShopDoor() : PageDoor(UIPageManager.Page.Shop)
{
    /// <summary>Banners lead straight to the exchange.</summary>
    public override bool Open(PageCall call)
    {
        if (call.IsJump) return UIShopExchangePage.Open(ExchangeShopCategory.RedCrystal, 0);
        // Without an instance nothing is opened, and the caller is told so by false.
        if (UIShopPage.CreateInstance() is not { } page) return false;
        page.EnterModal(call.Closed);
        return true;
    }

    /// <summary>
    /// Closes by the same way as the back button, so the campaigns are reported here too. Without a
    /// page nothing happens.
    /// </summary>
    public override void Close() => UIShopPage.Instance.IfExists?.EndModal();
}
