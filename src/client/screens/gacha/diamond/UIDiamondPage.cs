/*
 * Shows the crystal packs as a page stacked on the one before it. EnterModal adds the page, asks
 * for the age bracket if there is a Store and none is known, and sets up the grid, whose pay
 * buttons lead to Pay. Show only records the wish in IsShow and sends a read; ShowLogic, its
 * callback, does the visible showing or hiding and reports the close. DiamondDoor opens and leaves
 * the page for callers that hold a PageCall.
 */
using Tessary.Master;
using Tessary.Scene;
using Tessary.UI.Shop;
using Vantrel.Platform;

namespace Tessary.UI.Diamond;

/// <summary>
/// Lists the packs of crystals, once the player has told their age bracket for the month. This game has no
/// <see cref="Store"/>: it doesn't ask, and a pay button only says so.
/// </summary>
public sealed class UIDiamondPage : UISingletonPageBase<UIDiamondPage>
{
    const string AgeMachine = "ageVerification";
    /// <summary>
    /// The checks ask for less than zero, so a real bracket id must be 0 or more.
    /// </summary>
    const int NoBracket = -1;

    public readonly record struct AgeVerificationData(
        int purchaseAgeLimitId, int monthAmountLimit, string ageMsg, string limitMsg);

    [Authored] UIDiamondGrid diamondGrid;
    [Authored("they lie beside the page while it shows")] Canvas scrollCanvas, overlapCanvas;
    [Authored("where the list fades away")] UIRect scrollBottomMask;
    [Authored("its left and right half")] UIRect[] scrollBottomMaskImages = [];
    [Authored("how far each half reaches past the middle")] float MaskImageOverWidth = 140;
    [Authored] SceneObject ageVerificationDialogTemplate;

    Action? closeCallback;
    UIPageManager.Page previewPageType;
    float scrollBottomMaskWidth;

    /// <summary>A notice is open.</summary>
    bool isBusy;

    /// <summary>Takes the money for a product and has it credited; then answers whether it was bought.</summary>
    public static Func<string, Answer<bool>>? Store { get; set; }

    /// <summary>
    /// What was asked for last. It changes before the read has answered, so it can run ahead of the
    /// screen.
    /// </summary>
    public bool IsShow { get; private set; }

    public int PurchaseAgeLimitId { get; set; } = NoBracket;

    /// <param name="isHome">The footer leads back, so there is no back button.</param>
    /// <param name="closeCallback">Once, when it hides.</param>
    public void EnterModal(bool isHome, Action? closeCallback)
    {
        Init();
        this.closeCallback = closeCallback;
        // Read before AddPage, so that it names the page to return to and not this one.
        previewPageType = UIPageManager.Instance.activePage;
        isBusy = false;
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(ShopMsg.Diamonds),
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = isHome ? PageContext.ShowMode.Hide : PageContext.ShowMode.Show,
            showFooter = isHome ? PageContext.ShowMode.Ignore : PageContext.ShowMode.Hide,
        });
        // A bracket counts only in the month it was told, by UTC. With no setting, or one of
        // another month, the id keeps its value.
        if (DataManager.Instance.UserPurchaseSettingInfoList is [var setting, ..]
            && setting.BirthSettingMonth == Clock.UtcNow.Month)
            PurchaseAgeLimitId = setting.PurchaseAgeLimitId;
        if (Store is not null && PurchaseAgeLimitId < 0) msm.Run(AgeMachine, AgeVerificationSM());
        Show(true);
        // The two kinds of pack name their members differently, but both end in OnPay.
        diamondGrid.SetCallback(pack => OnPay(pack.ID, pack.ProductID, pack.Amount),
            pack => OnPay(pack.id, pack.productID, pack.price), OnSCTL, OnFSL);
        diamondGrid.Setup();
    }

    public override void Show(bool show)
    {
        // A second hide is dropped, so the closing work isn't done twice. A repeated show passes
        // and reads again.
        if (!show && !IsShow) return;
        IsShow = show;
        ShowScrollCanvas(scrollCanvas, Transform, show, 1, true, null);
        ShowScrollCanvas(overlapCanvas, Transform, show, 2, true, null);
        // On the way out, the campaign products that still counted as new go along with the read;
        // on the way in the list is empty and null is sent.
        var seen = show ? [] : UIShopProductList.NewOnes(
            ShopExchangeDataHolder.GetCampignSpDataArray().SelectMany(static slot => slot.spDatas ?? []));
        ShopReads.Send(this, seen is [] ? null : new(null, seen, null, null, null, null, null), ShowLogic);
    }

    public override void HideByBackButton(PageContext context)
    {
        // The page from before becomes active again, unless the whole stack is being cleared or
        // that page was Home.
        if (!context.IsStackClear && previewPageType != UIPageManager.Page.Home)
            UIPageManager.Instance.SetActivePage(previewPageType);
        base.HideByBackButton(context);
    }

    /// <summary>
    /// The youngest are told by their upper bound, the oldest by their lower one and without a limit.
    /// </summary>
    public static AgeVerificationData[] MakeAgeVerificationDatas()
    {
        // The table must run from the youngest to the oldest, since the texts go by a row's place.
        // The dialog's answer is an index into this same order.
        PurchaseAgeLimitMst[] rows = [.. MasterUtil.GetPurchaseAgeLimitMstAccessor()];
        // With rows 0–15, 16–19 and 20–99 the texts are "up to 15", "16 to 19" and "from 20", and
        // only the last has no limit. The last row is tested first, so a single row reads as
        // "from".
        return [.. rows.Select((row, i) => new AgeVerificationData(row.PURCHASE_AGE_LIMIT_ID, row.MONTH_AMOUNT_LIMIT,
            i == rows.Length - 1 ? Wording.Of(ShopMsg.AgeFrom, row.AGE_LOW)
            : i == 0 ? Wording.Of(ShopMsg.AgeUpTo, row.AGE_HIGH)
            : Wording.Of(ShopMsg.AgeBetween, row.AGE_LOW, row.AGE_HIGH),
            Wording.Of(i == rows.Length - 1 ? ShopMsg.NoMonthLimit : ShopMsg.MonthLimit, row.MONTH_AMOUNT_LIMIT)))];
    }

    protected override void OnInit() => this.BindTexts();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Compared at each update, so the halves follow a change of size. The stored width starts
        // at 0, so the first real width sets them up.
        if (scrollBottomMask.Width != scrollBottomMaskWidth) SetScrollBottomMask();
    }

    protected override void OnDestroyed()
    {
        // The block is set on a shared manager and would outlive the page if it were destroyed
        // while showing.
        BlockInput(false);
        base.OnDestroyed();
    }

    void OnSCTL() => ShowNotice(CommonUIManager.Instance.ShowSCTL);

    void OnFSL() => ShowNotice(CommonUIManager.Instance.ShowFSL);

    void OnPay(int id, string productId, int amount)
    {
        // A tap during a running purchase is dropped, so one product can't be ordered twice at
        // once.
        if (!msm.IsActiveSM(nameof(Pay))) msm.Run(nameof(Pay), Pay(id, productId, amount));
    }

    static IEnumerator Pay(int id, string productId, int amount)
    {
        // Without a Store this is null, and the coroutine waits for the message that nothing is
        // sold instead.
        var isBought = Store?.Invoke(productId);
        yield return isBought ?? ShopMsg.Tell(ShopMsg.NothingSold);
        // Null and false both fail the pattern, so only a completed purchase is counted.
        if (isBought is { Value: true }) AppManager.Instance.Analytics.CrystalsBought(id, productId, amount);
    }

    static void BlockInput(bool block)
    {
        if (CommonUIManager.IsValid)
            CommonUIManager.Instance.InputAdapter.SetBlockingUI(block, InputBlockingFlags.Purchase);
    }

    /// <summary>
    /// Goes by IsShow as it is when the read answers, not as it was when sent, so the latest wish
    /// wins if the page was closed meanwhile.
    /// </summary>
    void ShowLogic()
    {
        diamondGrid.ShowBanner(IsShow);
        base.Show(IsShow);
        BlockInput(IsShow);
        if (IsShow) return;
        Callbacks.CallOnce(ref closeCallback);
    }

    void ShowNotice(Action<Action> show)
    {
        if (isBusy) return;
        isBusy = true;
        // The notice calls this when it closes; until then other notices are ignored.
        show(() => isBusy = false);
    }

    void SetScrollBottomMask()
    {
        scrollBottomMaskWidth = scrollBottomMask.Width;
        for (var i = 0; i < scrollBottomMaskImages.Length; i++)
        {
            // At a width of 1000 and 140 over, each half is 500 + 140 = 640 wide; the first sits
            // at −140, the second at 140.
            scrollBottomMaskImages[i].SizeDelta = new(scrollBottomMaskWidth / 2 + MaskImageOverWidth,
                scrollBottomMask.Height);
            scrollBottomMaskImages[i].AnchoredPosition = new(i == 0 ? -MaskImageOverWidth : MaskImageOverWidth, 0);
        }
    }

    /// <summary>Answers the bracket's place, or −1.</summary>
    Answer<int> OpenAgeVerificationDialog(AgeVerificationData[] brackets) => Flows.Await<int>(
        give => UIAgeVerificationDialog.CreateInstance(ageVerificationDialogTemplate).EnterModal(brackets, give));

    /// <summary>
    /// Asks for the bracket and stores it on the server. The page stays open only if a bracket is
    /// known at the end.
    /// </summary>
    IEnumerator AgeVerificationSM()
    {
        var ageVerificationDatas = MakeAgeVerificationDatas();
        var choice = OpenAgeVerificationDialog(ageVerificationDatas);
        yield return choice;
        if (choice.Value >= 0)
        {
            // The dialog answers a place in the list, which has to be turned into the bracket's
            // id.
            var id = ageVerificationDatas[choice.Value].purchaseAgeLimitId;
            var call = ServerCall.Send(new PurchaseSettingRequest(id));
            yield return call;
            // Taken over only once the server has it; after a failed call the id stays negative
            // and the page closes below.
            if (call.Succeeded) PurchaseAgeLimitId = id;
        }
        // IsShow is checked because the page may have been closed during the wait, and stepping
        // back would then close another one.
        if (PurchaseAgeLimitId < 0 && IsShow) UIPageManager.Instance.Backward();
    }
}

sealed class DiamondDoor() : PageDoor<UIDiamondPage>(UIPageManager.Page.Diamond)
{
    /// <summary>
    /// The instance is missing before the first opening and after it is destroyed; both count as
    /// not shown.
    /// </summary>
    public override bool IsShown => UIDiamondPage.Instance != null && UIDiamondPage.Instance.IsShow;

    /// <summary>Between two scenes the header is still there, but no place for a page.</summary>
    public override bool Open(PageCall call) => UIPageManager.Instance.PageLayer != null && base.Open(call);

    protected override void Enter(UIDiamondPage page, PageCall call) => page.EnterModal(call.IsOverHome, call.Closed);

    protected override void Leave(UIDiamondPage page) => page.Show(false);
}
