/*
 * Holds the page's life from opening to closing and the mode that all its other actions check.
 * EnterModal fills the panes and starts ApplyArkSS, which loads the illustration and ends in the
 * main mode or in the purity demo. SetMode marks a mode as not yet entered, and the routine that
 * leads into it sets isInMode when its wipe is over; the back button depends on this flag.
 * OnUpdate ends finished wipes and handles touched fragments. Closing is split in two: Finish at
 * once, FinishLater after the wipe.
 */
namespace Tessary.UI;

/// <summary>One ark with its illustration. From here it is raised, tuned, looked at closely and read about.</summary>
public sealed partial class UIArkDetail : UISingletonPageBase<UIArkDetail>
{
    public enum ViewMode
    {
        Standard = 0,
        /// <summary>Only to look at, as the following.</summary>
        Simple = 1,
        ForQuestDeparture = 2,
        /// <summary>Somebody else's, whose purity isn't known.</summary>
        SupportFriend = 3,
    }

    /// <summary>
    /// Loading leads to Main or straight to the purity demo. The way back from viewer, library and
    /// demos runs through Invalid, which lasts as long as the wipe.
    /// </summary>
    enum PrimaryMode { Main, LoadSS, Library, EpisodeRelease, Viewer, Upgrade, EtherMax, Invalid }

    const float SSImageShowFadeTime = 0.4f, SSImageShowScaleTime = 0.75f, SSImageShowStartScale = 1.25f;
    const float UncoverTime = 0.2f, CoverTime = 0.5f;
    const float SoulGap = 4;

    [Authored("one of them is shown")] SceneObject rtDetailNode, rtViewerNode;
    [Authored] UIIllustImage ArkImage;
    [Authored] UIArkDetailCaption caption;
    [Authored] UIArkDetailSoulsIndicator SoulCostIndicator;
    [Authored] UIProxyButton LibraryButton, ViewerButton, upgradeButton;
    [Authored] SceneObject upgradeLock;
    [Authored] UIArkDetailLevel levelPane;
    [Authored] UIArkDetailStatus statusPane;
    [Authored] UIArkDetailEther etherPane;
    [Authored] UIArkDetailDescription descPane;
    [Authored] UIArkDetailSkills skillPane;

    LayerViewPoint viewPoint;
    Action? closeLaterCallback;
    PrimaryMode primaryMode;
    /// <summary>The mode has been entered, and may be left.</summary>
    bool isInMode;
    bool isLoading, isEtherMaxEffectCheck;
    /// <summary>
    /// The illustration's place on the page; the viewer and the demos move it away and bring it
    /// back here.
    /// </summary>
    Vector3 ssDetailBaseOffset;

    public UIArkData MyArkData { get; private set; } = new();

    /// <summary>Whether the ark was raised or tuned since the page opened.</summary>

    public ViewMode CurrentViewMode { get; private set; }

    bool IsAnyBusy => isLoading || isWiping;

    /// <summary>
    /// The condition for opening a dialog, the viewer or the library.
    /// </summary>
    bool IsIdle => primaryMode == PrimaryMode.Main && !IsAnyBusy;

    bool OpensWithDemo => isEtherMaxEffectCheck && MyArkData.purity >= MyArkData.maxPurity;

    static CommonUIManager Common => CommonUIManager.Instance;

    /// <param name="isEtherMaxEffectCheck">
    /// Celebrates the ark if it is wholly pure. The page then closes under the cover, which the caller lifts.
    /// </param>
    /// <param name="closeLaterCallback">When it has gone.</param>
    public void EnterModal(UIArkData arkData, ViewMode viewMode, bool isEtherMaxEffectCheck,
        Action? closeLaterCallback)
    {
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.ArkTop, null);
        Init();
        // An earlier visit may still be on its way out.
        if (isWiping) EndWipe();
        // Set only after EndWipe, which may still run the earlier visit's closing; that must find
        // its own callback and not the new one.
        MyArkData = arkData;
        this.isEtherMaxEffectCheck = isEtherMaxEffectCheck;
        this.closeLaterCallback = closeLaterCallback;
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = OpensWithDemo ? PageContext.ShowMode.Hide : PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Hide, showFooter = PageContext.ShowMode.Hide,
            showHideGroup = PageContext.ShowMode.Hide,
        });
        Show(true);
        rtDetailNode.Active = true;
        rtViewerNode.Active = false;
        HideDemos();
        ApplyViewMode(viewMode);
        ApplyIndicator(false);
        // WipeIn switches the nodes on again. Before a demo they stay off, and the page is merely
        // uncovered if a fader is up.
        wipe.SetWipeNodeActive(false);
        if (!OpensWithDemo) WipeIn();
        else if (Common.IsShowFader()) Common.FadeOut(UncoverTime, null);
        StartRoutine(ApplyArkSS());
    }

    public override void Show(bool show)
    {
        base.Show(show);
        Common.TiledBg.ChangeBg(show ? TiledBg.BgTypes.Detail : TiledBg.BgTypes.Default, false);
    }

    /// <summary>
    /// An inactive page isn't updated, so a wipe left standing there must not count as busy.
    /// </summary>
    public override bool IsTransitionBusy() => IsActiveAndEnabled && isWiping;

    public override bool CanHideByBackButton(PageContext context)
    {
        if (primaryMode == PrimaryMode.Main)
        {
            // Covers the screen before the page goes; the cover isn't lifted here.
            if (isEtherMaxEffectCheck) Common.FadeIn(CoverTime, null, null, false);
            return true;
        }
        // A mode still being entered or left can't be interrupted, so the press is dropped.
        if (!isInMode) return false;
        if (primaryMode == PrimaryMode.Library) EndLibraryMode();
        else if (primaryMode == PrimaryMode.Viewer) StartRoutine(EndViewerMode());
        else OnTapScreenBtn();
        // The press was spent on leaving the inner mode or on the demo; the page itself stays.
        return false;
    }

    public override void HideByBackButton(PageContext context)
    {
        // The page stays visible until the wipe ends, and FinishLater then takes it down.
        WipeOut(FinishLater);
        Finish();
    }

    public override void ResumeByBackButton(PageContext context)
    {
        ArkImage.Show(true);
        WipeIn();
    }

    public override void Collapse(PageContext context)
    {
        // The illustration is only hidden, not cleared, so ResumeByBackButton can show it without
        // loading.
        ArkImage.Show(false);
        WipeOut(() => Show(false));
    }

    protected override void OnInit()
    {
        wipe = new(wipedNodes);
        LibraryButton.SetClickCallback(OnClickLibrary);
        ViewerButton.SetClickCallback(OnClickViewer);
        upgradeButton.SetClickCallback(OnClickArkUpgrade);
        screenBtn.SetClickCallback(OnTapScreenBtn);
        skillPane.SetDialogOpenCallback(OnOpenSkillInfoDialog);
        this.BindTexts();
        viewer.Finish();
        viewPoint = ArkImage.ProvideLayerViewPoint()!;
        // Needs the view point from the line before.
        viewer.Create(Owner, viewPoint);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // UpdateWipe returns false when the movement is over. As this comes before the touch
        // check, a touch held back by the wipe can be handled in the same frame.
        if (isWiping && !wipe.UpdateWipe(Time.Delta)) EndWipe();
        UpdateTouchedFragment();
    }

    void ApplyViewMode(ViewMode mode)
    {
        CurrentViewMode = mode;
        LibraryButton.Owner.Active = ViewerButton.Owner.Active = upgradeButton.Owner.Active = mode == ViewMode.Standard;
        etherPane.SetActiveUpgradeEtherButton(mode == ViewMode.Standard);
        etherPane.Show(mode != ViewMode.SupportFriend);
    }

    void ApplyIndicator(bool isEtherUpgrade)
    {
        // Fills the panes from MyArkData, both at opening and after an upgrade; only the ether
        // pane learns whether purity was just raised.
        var ark = MyArkData;
        caption.Setup(ark);
        var (blue, red) = ArkLevels.QuestCost(ark);
        SoulCostIndicator.SetValueWithLayout(blue, red, SoulGap);
        levelPane.Setup(ark);
        statusPane.Setup(ark);
        etherPane.Setup(ark, OnClickEtherUpgrade, isEtherUpgrade);
        descPane.Setup(ark);
        skillPane.Setup(ark, null);
        CheckButtonFunction();
    }

    void CheckButtonFunction() =>
        SetLockMenuButton(!CommonUtil.CheckFunctionAchived(FuncitonList.FunctionArkUpgrade), !MyArkData.isMaxLv);

    /// <summary>A locked button is grey but can be pressed, to tell what opens it.</summary>
    void SetLockMenuButton(bool locked, bool selectable)
    {
        // Below the highest level a locked button gets false from the first call and true from the
        // second, an open one true from both. At the highest level both are false.
        upgradeLock.Active = locked;
        upgradeButton.SetSelectable(selectable && !locked, true);
        upgradeButton.SetSelectable0(selectable);
    }

    /// <summary>
    /// Keeps fragments from being touched behind an open skill dialog.
    /// </summary>
    void OnOpenSkillInfoDialog(bool isOpen) => SetAFTouchable(!isOpen);

    void SetMode(PrimaryMode mode)
    {
        primaryMode = mode;
        // Whoever starts a mode sets this to true when the wipe is over; until then the back
        // button is ignored.
        isInMode = false;
    }

    IEnumerator ApplyArkSS()
    {
        SetMode(PrimaryMode.LoadSS);
        isLoading = true;
        ssDetailBaseOffset = ArkUtil.GetArkSSOffset(ArkUtil.ArkSSType.Detail, MyArkData.arkMstId);
        viewPoint.Clear();
        // Loaded at 1.25 times its size, so that the animation below can let it settle to 1.
        ArkImage.LoadArkSS(MyArkData.arkMstId, ssDetailBaseOffset, SSImageShowStartScale, 0);
        while (ArkImage.IsBusy && !viewPoint.IsError()) yield return null;

        if (CurrentViewMode == ViewMode.Standard) SetupArkFragment();
        // A fragment may be touched while the picture still settles, but isLoading makes
        // UpdateTouchedFragment wait until the end.
        SetAFTouchable(true);
        if (OpensWithDemo)
        {
            isLoading = false;
            StartEtherMaxDemoMode();
            yield break;
        }
        // The picture fades in over 0.4 seconds but settles over 0.75; the page becomes idle only
        // after the longer time.
        ArkImage.AnimLocation(ssDetailBaseOffset, 1, SSImageShowScaleTime);
        ArkImage.ShowFade(true, SSImageShowFadeTime);
        for (var time = 0f; time < SSImageShowScaleTime; time += Time.Delta) yield return null;
        SetMode(PrimaryMode.Main);
        isLoading = false;
    }

    void Finish()
    {
        // The library may never have been opened in this visit, so it can be missing.
        instanceLibrary.IfExists?.ClearLocalData();
        ReleaseFragments();
        ArkImage.ShowFade(false, PanelWipe.WipeOutBaseTime);
    }

    void FinishLater()
    {
        // Cleared only now, so the illustration can fade during the wipe.
        viewPoint.Clear();
        Show(false);
        // Comes last, when the page is already hidden, so the caller may open it again from here.
        Callbacks.CallOnce(ref closeLaterCallback);
    }
}
