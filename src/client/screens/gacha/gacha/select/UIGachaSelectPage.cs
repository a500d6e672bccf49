/*
 * Runs the page on which the player looks through the draws: its entry, its wipes and the loading
 * of its cards. EnterModal calls Setup, which picks the draws and starts the carousel's loading;
 * OnSetupCompleted then opens the cards for use while their adverts are still on the way. What may
 * happen meanwhile is governed by busyPattern, which the page and the carousel both write. Leaving
 * is a wipe too, and FinishLater clears up once it has ended.
 */
using Tessary.Tutorial;

namespace Tessary.UI.Gacha;

/// <summary>The draws that are on offer, as cards on a ring.</summary>
public sealed partial class UIGachaSelectPage : UISingletonPageBase<UIGachaSelectPage>, IWheel
{
    /// <summary>
    /// Each value is a bit of its own, so several can be set at once. With swipe and autoswipe set
    /// the pattern is 48, and clearing 32 leaves 16.
    /// </summary>
    public const uint BUSY_TRANSITION = 1, BUSY_GACHA_LOADING = 4, BUSY_ADVERTISE_LOADING = 8;
    public const uint BUSY_GACHA_SWIPE = 16, BUSY_GACHA_AUTOSWIPE = 32;

    const float WipeInBaseTime = 0.5f, WipeOutBaseTime = 0.35f;
    const UiMsg ExpMessage = (UiMsg)35000014;

    public delegate void CloseCallback(UIGachaSelectPage page);

    /// <summary>To the previous draw, and to the next.</summary>
    [AuthoredRecord]
    public struct ArrowPair
    {
        public UIProxyButton ArrowButton0, ArrowButton1;
    }

    [Authored] CanvasGroup[] FadeGroups = [];
    [Authored] UIGachaCarousel GachaBodyCarousel;
    [Authored] ArrowPair HorizontalArrows;

    uint busyPattern;
    CloseCallback? closeCallback;
    List<UIGachaData> gachaDataList = [];
    /// <summary>
    /// Runs when the wipe ends. There is one slot, so each Wipe replaces what the one before it
    /// left.
    /// </summary>
    Action? wipeCallback;
    WheelNotches wheel;

    static CommonUIManager Common => CommonUIManager.Instance;

    static TutorialManager Lessons => TutorialManager.Instance;

    public bool IsAnyBusy() => busyPattern != 0;

    public bool IsBusy(uint pattern) => (busyPattern & pattern) != 0;

    public void SetBusy(uint pattern) => busyPattern |= pattern;

    public void ClrBusy(uint pattern) => busyPattern &= ~pattern;

    public void ClrAllBusy() => busyPattern = 0;

    public void EnterModal(CloseCallback? closeCallback)
    {
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.GachaTop, null);
        Common.TiledBg.ChangeBg(TiledBg.BgTypes.Gacha, false);
        // Goes before Setup, whose call to the carousel's Clear needs the page that OnInit hands
        // over.
        Init();
        this.closeCallback = closeCallback;
        Setup();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Show, showFooter = PageContext.ShowMode.Show,
            showHideGroup = PageContext.ShowMode.Hide,
        });
        // Touch stays off through the wipe, and TellExperience gives it back at the end.
        if (Common.IsPlayerExpChanged) Common.SetTouchEnable(false, TouchFlags.GetExp, this);
        Wipe(isOut: false, Common.IsPlayerExpChanged ? TellExperience : null);
    }

    public void ExitModal()
    {
        Common.TiledBg.ChangeBg(TiledBg.BgTypes.Default, true);
        GachaBodyCarousel.SetActiveDetector(false);
        Wipe(isOut: true, FinishLater);
        // A draw that leaves for its own scene keeps the blocker on, so it is lifted on the way
        // out.
        if (Common.IsEnableBlocker()) Common.EnableBlocker(false);
        // The caller is told at once, while the wipe out is still running.
        closeCallback?.Invoke(this);
    }

    public override bool IsTransitionBusy() => IsActiveAndEnabled && IsBusy(BUSY_TRANSITION);

    public override void HideByBackButton(PageContext context) => ExitModal();

    public override void ResumeByBackButton(PageContext context)
    {
        // Wallet and hours may have changed while another page was on top, and the cards weren't
        // rebuilt.
        GachaBodyCarousel.RefleshButtons();
        Wipe(isOut: false, null);
        Common.TiledBg.ChangeBg(TiledBg.BgTypes.Gacha, true);
    }

    /// <summary>
    /// Only hides the page. Cards and position are kept for ResumeByBackButton, unlike ExitModal,
    /// which ends in clearing them.
    /// </summary>
    public override void Collapse(PageContext context) => Wipe(isOut: true, () => Show(false));

    public override void OnPageEvent(IUIPageEvent evt)
    {
        if (evt is PageEventHomeMenu menu) GachaBodyCarousel.SetActiveDetector(!menu.IsOpen);
    }

    public void SetActiveSelectableArrows(bool enable)
    {
        foreach (var arrow in (UIProxyButton[])[HorizontalArrows.ArrowButton0, HorizontalArrows.ArrowButton1])
        {
            arrow.ResetState();
            arrow.SetSelectable0(enable);
        }
    }

    protected override void OnInit()
    {
        GachaBodyCarousel.Init(this);
        SetupTransitionFade(FadeGroups, _ => EndWipe());
        HorizontalArrows.ArrowButton0.SetClickCallback(() => OnClickHorizontalArrowButton(-1));
        HorizontalArrows.ArrowButton1.SetClickCallback(() => OnClickHorizontalArrowButton(1));
    }

    protected override void OnStoreChanged()
    {
        // Left out while any bit is set, so a wipe, a load or a glide isn't disturbed.
        if (!IsAnyBusy()) GachaBodyCarousel.RefleshButtons();
    }

    void Setup()
    {
        gachaDataList = Lessons.isActiveSequenceControlFlg(ControlFlg.TutorialGachaSetup)
            ? [.. GachaDataHolder.GetTutorialDataArray()]
            : [.. GachaDataHolder.GetSortedDataArray().Where(static gacha => gacha.CheckOnSchedule())];
        HorizontalArrows.ArrowButton0.Owner.Active = gachaDataList.Count > 1;
        HorizontalArrows.ArrowButton1.Owner.Active = gachaDataList.Count > 1;
        // Drops bits left by an earlier visit, such as that of an advert load which Clear stops
        // before it can report. EnterModal starts its wipe after this, so the transition bit
        // survives.
        ClrAllBusy();
        // TakeStartIndex searches gachaDataList, which therefore has to be filled by now.
        GachaBodyCarousel.Setup(gachaDataList, TakeStartIndex());
        // With no draws nothing is loaded, and the loading bit isn't set, as no callback would
        // come to clear it.
        if (gachaDataList is []) return;
        SetBusy(BUSY_GACHA_LOADING);
        GachaBodyCarousel.SetActiveDetector(false);
        GachaBodyCarousel.LoadStart(OnSetupCompleted);
    }

    /// <summary>Who comes back from a draw finds its card in the middle, once.</summary>
    int TakeStartIndex()
    {
        var scenes = AppManager.Instance.SceneController;
        var wish = scenes.GetArgs(nameof(SceneTypes.Home)).Parameters as HomeSceneParameters;
        if (scenes.CurrentSceneType != SceneTypes.Home || wish is null) return 0;
        // The wish is used up here, so the next entry starts at the first card.
        scenes.OverwritteArgsParameter(SceneTypes.Home, null);
        // PageLevel is looked up as a detail id. FindIndex gives −1 when no draw has it, and Max
        // turns that into the first card.
        return Math.Max(gachaDataList.FindIndex(gacha => gacha.FindDetailInfoIndex(wish.PageLevel) >= 0), 0);
    }

    void OnSetupCompleted(UIGachaCarousel carousel)
    {
        ClrBusy(BUSY_GACHA_LOADING);
        carousel.SetActiveDetector(true);
        foreach (var body in carousel.GetGachaBodyArray()) body.SetDecideButtonCallback(OnClickGachaDecideButton);
        SetBusy(BUSY_ADVERTISE_LOADING);
        carousel.LoadStartAdvertises(OnLoadAdvertisesCompleted);
        // Cleared only now because Setup reads the flag to choose the tutorial's draws.
        Lessons.SequenceControlFlgOff(ControlFlg.TutorialGachaSetup);
    }

    void OnLoadAdvertisesCompleted(UIGachaCarousel carousel) => ClrBusy(BUSY_ADVERTISE_LOADING);

    /// <summary>As the arrows do, but not under a finger.</summary>
    public void OnWheel(PointerEvent e)
    {
        if (GachaBodyCarousel.IsDragged) return;
        var notches = wheel.Count(e.Wheel);
        // Three notches up or one give the same single step, and a positive count leads to the
        // previous card.
        if (notches != 0) OnClickHorizontalArrowButton(-Math.Sign(notches));
    }

    void OnClickHorizontalArrowButton(int direction)
    {
        // BUSY_GACHA_SWIPE is missing from the test, so an arrow can break into the glide after a
        // drag but not into another arrow's scroll.
        if (IsBusy(BUSY_TRANSITION | BUSY_GACHA_LOADING | BUSY_GACHA_AUTOSWIPE)) return;
        if (!UIPageManager.Instance.IsOpenHomeMenu) GachaBodyCarousel.StartAutoScroll(direction);
    }

    void Wipe(bool isOut, Action? ended)
    {
        SetBusy(BUSY_TRANSITION);
        // Needed for a wipe out as well, since the fade has to be seen; the callback hides the
        // page afterwards.
        Show(true);
        wipeCallback = ended;
        StartTransitionFade(isOut, isOut ? WipeOutBaseTime : WipeInBaseTime);
    }

    void EndWipe()
    {
        // Cleared before the callback, so that it finds the transition over.
        ClrBusy(BUSY_TRANSITION);
        wipeCallback?.Invoke();
    }

    void FinishLater()
    {
        Show(false);
        // ExitModal blocked input on the shared adapter, which other pages use too, so it has to
        // be released.
        GachaBodyCarousel.SetActiveDetector(true);
        GachaBodyCarousel.Clear();
        UIPageManager.Instance.RemovePage(this);
    }

    static void TellExperience()
    {
        Common.SetTouchEnable(true, TouchFlags.GetExp);
        Common.StartGetExpEffect(Common.PlayerRankDiff, Common.PlayerExpDiff, ExpMessage, true, 0);
        // Comes last, because the effect above still reads the differences that this resets.
        Common.SetExpParam(false, 0, 0, 0);
    }
}

/// <summary>
/// Lets the page manager open and close this page, and passes the closing on to the caller if it
/// asked for it.
/// </summary>
sealed class GachaDoor() : PageDoor<UIGachaSelectPage>(UIPageManager.Page.Gacha)
{
    protected override void Enter(UIGachaSelectPage page, PageCall call) => page.EnterModal(_ => call.Closed?.Invoke());

    protected override void Leave(UIGachaSelectPage page) => page.ExitModal();
}
