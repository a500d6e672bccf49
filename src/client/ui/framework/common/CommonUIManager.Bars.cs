/*
 * Sets up the shared header, footer and back button and passes calls on to them. SetupBars copies
 * the loaded assets into the panel, then gives the layers to CommonBars and hides them. An asset
 * that is missing leaves its field null, and the methods here then do nothing or give a default.
 * The back button has its own animation, which waits for the footer through a job in msm.
 */
namespace Tessary.UI;

/// <summary>Header, footer and back button.</summary>
public sealed partial class CommonUIManager
{
    /// <summary>The header brings the title bar with it, the footer the back button's layer.</summary>
    [Flags]
    public enum ShowMode
    {
        Hided = 0,
        HeaderOnly = 1,
        FooterOnly = 2,
        All = 3,
    }

    public delegate void PressButtonCallback(bool isLongPress);

    const string BackButtonJob = "backButton";
    const float HideBackButtonOffsetX = -200, BackButtonSeconds = 0.3f;

    readonly CommonBars bars = new();
    readonly SlideAnimation backButtonAnim = new();
    CommonFooter? footer;
    UIProxyButton? backButton;
    Action? backBtnCallbackCache;

    public UITitleBar? TitleBar { get; private set; }
    public HeaderRenderer? HeaderRenderer { get; private set; }

    /// <summary>Parts of the header that some screens do without.</summary>
    public SceneObject? HideGroup { get; private set; }

    public ShowMode DisplayMode => bars.DisplayMode;

    /// <summary>
    /// Sets the whole mode instead of adding to it: HeaderOnly while both bars are shown hides the
    /// footer.
    /// </summary>
    public void ShowCommonUI(bool immediate, ShowMode showMode) => bars.Show(showMode, immediate);

    /// <summary>
    /// Removes just the given flags: All (3) without HeaderOnly (1) leaves FooterOnly (2).
    /// </summary>
    public void HideCommonUI(bool immediate, ShowMode showMode) => bars.Show(DisplayMode & ~showMode, immediate);

    public void ApplyCommonUI(bool showHeader, bool showFooter, bool immediate) => bars.Show(
        (showHeader ? ShowMode.HeaderOnly : 0) | (showFooter ? ShowMode.FooterOnly : 0), immediate);

    public bool IsShowFooter() => bars.IsFooterShown;

    public bool IsAnimateFooter() => bars.IsFooterMoving;

    /// <summary>
    /// A slide that still waits for the footer counts as moving too.
    /// </summary>
    public bool IsAnimateBackButton() => backButtonAnim.IsBusy || msm.IsActiveSM(BackButtonJob);

    public void ShowHideGroup(bool show) => HideGroup.IfExists?.Active = show;

    public bool IsShowHideGroup() => HideGroup != null && HideGroup.Active;

    public void SetDiaPurchaseBtn(Action? callback) => HeaderRenderer.IfExists?.SetDiaBtnCallback(callback);

    /// <summary>Gives the number of the button that was current, −1 for none.</summary>
    public int ApplyFooterButton(FooterButton buttonId, bool force) => footer?.Apply(buttonId, force) ?? -1;

    public void SetFooterSelectAnim(FooterButton buttonId) => footer?.Select(buttonId);

    public void SetFooterSelectAnim(SceneObject button) => footer?.Select(button);

    /// <summary>
    /// True also while there is no footer.
    /// </summary>
    public bool IsValidFooterSelectAnim() => footer is not { IsSelectAnimValid: false };

    /// <summary>
    /// Takes the place of the button's earlier callback, including the one that SetupBars gives to
    /// Home.
    /// </summary>
    public void AddFooterButtonCallback(FooterButton buttonId, PressButtonCallback callback) =>
        footer?.SetCallback(buttonId, callback);

    public void ClearFooterButtonCallback(FooterButton buttonId) => footer?.SetCallback(buttonId, null);

    public void ExecFooterButtonCallback(FooterButton buttonId) => footer?.Click(buttonId);

    public void SetFooterButtonNotice(FooterButton buttonId, int num, bool isSymbol) =>
        footer?.SetNotice(buttonId, num, isSymbol);

    public void OnClickHomeButton()
    {
        TiledBg.ChangeBg(TiledBg.BgTypes.Default, false);
        // From another scene the way home leads through a fade; within Home only the page changes,
        // and a tap during a page transition is dropped.
        if (UIHost.Current.CurrentSceneType != SceneTypes.Home)
            FadeIn(0.5f, static () => UIHost.Current.ShrinkScene(SceneTypes.Home), null, true);
        else if (!UIPageManager.Instance.IsSomePageTransitionBusy())
            UIPageManager.Instance.RequestShowPage(UIPageManager.Page.Home);
    }

    /// <summary>It never moves while the footer does.</summary>
    public void ShowBackButton(bool show, bool immediate)
    {
        if (backButton == null) return;
        // Slide and waiting job are stopped before Active is compared, so an older request can't
        // act after this one. If a show is still waiting and a hide arrives, the job is gone, the
        // button is still inactive, and nothing more is needed.
        backButtonAnim.Stop(true);
        msm.StopSM(BackButtonJob);
        if (backButton.Owner.Active == show) return;
        if (immediate || !bars.IsFooterMoving)
        {
            backButtonAnim.Show(show, immediate);
            return;
        }
        // The job looks again until the footer rests, then stops itself and starts the slide. An
        // immediate request doesn't come here and is carried out even while the footer moves.
        msm.GetSM(BackButtonJob).Start(job =>
        {
            if (bars.IsFooterMoving) return;
            job.Stop();
            backButtonAnim.Show(show, false);
        });
    }

    public void SetBackButtonClickCallback(Action? callback) => backBtnCallbackCache = callback;

    public void OnClickBackButton()
    {
        // Ignored while the button slides, so a tap on its way in or out doesn't run the callback.
        if (!backButtonAnim.IsBusy) backBtnCallbackCache?.Invoke();
    }

    public bool GetBackButtonActive() => backButton != null && backButton.Owner.Active;

    /// <summary>For button and key alike, until the next page opens or comes back, or the scene changes.</summary>
    public void SetBackEnableTap(bool enable)
    {
        // Kept even when there is no button to disable.
        isBackEnabled = enable;
        backButton.IfExists?.SetSelectable(enable, false);
    }

    void SetupBars(SceneObject panel)
    {
        headerLayer = panel.Need("HeaderLayer").Transform;
        backButtonLayer = panel.Need("BackButtonLayer").Transform;
        var footerLayer = panel.Need("FooterLayer");
        TitleBar = panel.Need<UITitleBar>("TitleBar");
        // The order in langAssets is fixed: 0 is the header, 1 the footer, 2 the back button. The
        // array must be there before this runs, though single entries may be missing.
        if (langAssets![0] is { Exists: true } headerAsset) TakeHeader(headerAsset.Copy(headerLayer));
        if (langAssets[1] is { Exists: true } footerAsset)
        {
            footer = new CommonFooter(footerAsset.Copy(footerLayer.Transform));
            footer.SetCallback(FooterButton.Home, _ => OnClickHomeButton());
        }
        if (langAssets[2] is { Exists: true } backAsset) TakeBackButton(backAsset.Copy(backButtonLayer));
        // Setup has to come before the hiding: without the layers Show returns at once, and from
        // mode All both flags differ, so both pairs are hidden.
        bars.Setup(headerLayer.Owner, TitleBar.Owner, footerLayer, backButtonLayer.Owner);
        HideCommonUI(true, ShowMode.All);
    }

    void TakeHeader(SceneObject header)
    {
        HideGroup = header.FindBelow("hideGroup");
        // Inactive objects are searched as well, so a header that is switched off still yields its
        // renderer.
        HeaderRenderer = header.GetBelow<HeaderRenderer>(includeInactive: true);
        if (HeaderRenderer == null) return;
        HeaderRenderer.SetUserNameFont(ResourceFont);
        HeaderRenderer.UpdateAll();
    }

    void TakeBackButton(SceneObject button)
    {
        backButton = button.GetBelow<UIProxyButton>(includeInactive: true);
        if (backButton == null) return;
        // Negative infinity lets the first tap through. After a tap at 10.0 seconds one at 10.2 is
        // dropped, and one at 10.4 counts. A dropped tap doesn't extend the wait, and direct calls
        // of OnClickBackButton skip this check.
        var last = double.NegativeInfinity;
        backButton.SetClickCallback(() =>
        {
            // A double tap goes back once.
            if (Time.Real - last < BackButtonSeconds) return;
            last = Time.Real;
            OnClickBackButton();
        });
        backButtonAnim.Initialize(backButton.Owner, new Vector2(HideBackButtonOffsetX, 0), BackButtonSeconds, true);
    }
}
