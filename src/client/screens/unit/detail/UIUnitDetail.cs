/*
 * Runs the page of one unit from its opening to its close. EnterModal resets the state, arranges
 * the buttons for the view mode, shows an outfit through SetUnitDress and wipes the panels in.
 * SetUnitDress refreshes texts and values through ApplyIndicator, then loads the illustration and
 * the figure; UpdateCharacterData takes the shorter way when only the unit's data has changed. The
 * parts are tied together by busyPattern, which tells what is still running, and primaryMode,
 * which tells who has the screen.
 */
namespace Tessary.UI.Unit;

/// <summary>One unit in one of its outfits: how it looks, what it can do, and the ways to grow and equip it.</summary>
public sealed partial class UIUnitDetail : UISingletonPageBase<UIUnitDetail>
{
    public enum ViewMode
    {
        /// <summary>The player's own, with everything. Only the home has all the pages for it.</summary>
        Standard = 0,

        /// <summary>A look without menus.</summary>
        Simple = 1,
        ForQuestDeparture = 2,

        /// <summary>Another player's.</summary>
        SupportFriend = 3,

        /// <summary>The quest asks for this very outfit.</summary>
        ForceJoinQuestDeparture = 4,
    }

    /// <summary>
    /// Each is a single bit, so they can be combined: InTransition is 3 and Calculating 48. A new
    /// one needs the next free power of two.
    /// </summary>
    const uint BUSY_WIPE = 1, BUSY_CHARSS_LOADING = 2, BUSY_CHARDOT_LOADING = 4, BUSY_DESCRIPTION_SWIPE = 8;
    const uint BUSY_CALC_STATUS = 16, BUSY_CALC_PASSIVE = 32;
    const uint InTransition = BUSY_WIPE | BUSY_CHARSS_LOADING, Calculating = BUSY_CALC_STATUS | BUSY_CALC_PASSIVE;

    [Authored] Label UnitNameText, DressNameText;
    [Authored] UIUnitDetailDressGroup DressGroup;
    [Authored] UIUnitDetailLevelPane levelPane;
    [Authored] UIUnitDetailDescriptionTabs descTabs;
    [Authored] UIUnitDetailMenuButton btnLimitBreak, btnAwaken, btnSkillSet, btnEquipment, btnAbility;
    [Authored] UIProxyButton LibraryButton, ViewerButton, LearningButton, btnSetSkillsList, btnEquipmentsList;
    [Authored("the menu of own units, and that of supports")] UIRect rtNormalNode, rtForSupportNode;

    /// <summary>
    /// Zero means at rest. Run and RequestStatusCalculate raise bits, and the end of the work
    /// lowers them.
    /// </summary>
    uint busyPattern;
    UnitDressInfo curDressInfo;
    /// <summary>
    /// Follows from the equipped items, so a change of equipment alone can change the figure.
    /// </summary>
    int curCharacterIndex;
    Action? closeCallback;
    /// <summary>
    /// True if the page was opened without a certain outfit. Only then does it follow the outfit
    /// that the store names.
    /// </summary>
    bool showsWorn;

    public UIUnitData MyUnitData { get; private set; }
    public int CurrentDressID { get; private set; }
    public ViewMode CurrentViewMode { get; set; }
    public bool IsChangedDress => DressGroup.IsChanged;

    int CurCharacterId => UnitUtil.GetCharacterId(CurrentDressID, curCharacterIndex);

    /// <param name="closeCallback">When it begins to close.</param>
    /// <param name="dressId">An outfit to look at; 0 for the one that the unit wears.</param>
    public void EnterModal(UIUnitData unitData, ViewMode viewMode, Action? closeCallback = null,
        int dressId = 0)
    {
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.UnitTop, null);
        this.closeCallback = closeCallback;
        primaryMode = PrimaryMode.Main;
        // Bits left from an earlier showing would keep menus and back button locked.
        busyPattern = 0;
        isDirtyAbilityBoard = false;
        MyUnitData = unitData;
        CurrentViewMode = viewMode;
        Init();
        UIPageManager.Instance.AddPage(this, UnitLooks.FullScreen);
        Show(true);
        ApplyViewMode();
        showsWorn = dressId == 0;
        var shown = showsWorn ? unitData.nowDressID : dressId;
        // Comes before SetUnitDress, which already selects an icon in this group.
        DressGroup.Setup(unitData, shown, OnClickDressIcon);
        SetUnitDress(shown);
        WipeIn(null);
    }

    /// <summary>
    /// True for the standard view and both quest departures. It also decides whether the normal
    /// menu is shown.
    /// </summary>
    public bool IsEnableEquipmentEdit() => CurrentViewMode is not (ViewMode.Simple or ViewMode.SupportFriend);

    /// <summary>A window has changed the unit.</summary>
    public void UpdateCharacterData(UpdateDataType type)
    {
        var looks = curCharacterIndex;
        isDirtyAbilityBoard = true;
        ApplyIndicator(type);
        // The index is compared with the one from before the refresh, and the figure is loaded
        // again only if it differs. The illustration stays as it is.
        if (curCharacterIndex != looks) ApplyCharacterDot();
    }

    public override bool IsTransitionBusy() => Owner.Active && IsBusy(BUSY_WIPE);

    public override bool CanHideByBackButton(PageContext context)
    {
        // A visible page refuses to close while anything runs, calculations included. A hidden one
        // doesn't wait.
        if (Owner.Active && busyPattern != 0) return false;
        if (primaryMode == PrimaryMode.Main) return true;
        // In a mode the back button only leads back to the panels; it takes another press to close
        // the page.
        if (primaryMode == PrimaryMode.Viewer) EndViewerMode();
        else EndLibraryMode();
        return false;
    }

    public override void HideByBackButton(PageContext context)
    {
        UIPageManager.Instance.RemovePage(this);
        // Read before anything hides the page, since it decides when the cleaning up happens:
        // after the wipe if the page was visible, otherwise at the end of this method.
        var wasShown = Owner.Active;
        if (wasShown) WipeOut(FinishLater, isPageExit: true);
        closeCallback?.Invoke();
        UIUnitEquipmentPage.ClearEditInfo();
        instanceLibrary.IfExists?.ClearLocalData();
        // Comes last because FinishLater drops closeCallback, which has to be called before.
        if (!wasShown) FinishLater();
    }

    /// <summary>
    /// Unlike closing, this keeps the illustration and the figure loaded, so that
    /// ResumeByBackButton only needs to wipe the panels in.
    /// </summary>
    public override void Collapse(PageContext context) => WipeOut(() => Show(false), isPageExit: false);

    public override void ResumeByBackButton(PageContext context)
    {
        if (CommonUIManager.Instance.IsPlayerExpChanged)
            CommonUIManager.Instance.SetTouchEnable(false, TouchFlags.GetExp, this);
        // Gains in rank noted by a window are told only after the panels have come to rest.
        WipeIn(RankGain.TellPending);
    }

    public override void Show(bool show)
    {
        base.Show(show);
        CharacterImage.Show(show);
        // The tiled background is shared, so hiding the page has to give it back its default.
        CommonUIManager.Instance.TiledBg.ChangeBg(show ? TiledBg.BgTypes.Detail : TiledBg.BgTypes.Default, false);
    }

    protected override void OnInit()
    {
        this.BindTexts();
        wipe = new(wipedNodes);
        BindMenu();
        descTabs.InitTabs(this, OnSwipeDescriptionRegion);
    }

    /// <summary>The server may have refused the outfit.</summary>
    protected override void OnStoreChanged()
    {
        // A page opened for a certain outfit keeps to it, and the store is not asked about
        // non-player characters and supports.
        if (!showsWorn || MyUnitData.isNpc || MyUnitData.isSupport) return;
        var worn = UnitDataHolder.GetUnit(MyUnitData.id).nowDressID;
        // The store also changes for other reasons; without this check each change would load the
        // illustration anew.
        if (worn != CurrentDressID) SetUnitDress(worn);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        UpdateCalculation();
    }

    protected override void OnDestroyed()
    {
        if (dialog != null) Destroy(dialog.Owner);
        base.OnDestroyed();
    }

    /// <summary>
    /// True if any bit of the mask is up, not only if all are: Calculating holds as long as one of
    /// its two parts runs.
    /// </summary>
    bool IsBusy(uint mask) => (busyPattern & mask) != 0;

    void FinishLater()
    {
        CharacterImage.Clear();
        modCharDot.Clear();
        Show(false);
        closeCallback = null;
    }

    /// <summary>
    /// Runs once on entering. Setting CurrentViewMode later doesn't rearrange the buttons.
    /// </summary>
    void ApplyViewMode()
    {
        var isStandard = CurrentViewMode == ViewMode.Standard;
        var isSupport = CurrentViewMode == ViewMode.SupportFriend;
        ViewerButton.SetShown(isStandard);
        levelPane.ExpPlusButton.SetShown(isStandard);
        rtNormalNode.SetShown(IsEnableEquipmentEdit());
        rtForSupportNode.SetShown(isSupport);
        DressGroup.SetShown(isStandard || CurrentViewMode == ViewMode.ForQuestDeparture);
        LibraryButton.SetShown(isStandard);
        LearningButton.SetShown(isStandard);
        btnAbility.SetShown(isStandard);
        foreach (var button in (ReadOnlySpan<UIUnitDetailMenuButton>)[btnLimitBreak, btnAwaken])
        {
            button.SetShown(CurrentViewMode != ViewMode.Simple);
            // Outside the standard view the two growth buttons can still be seen, except in the
            // simple view, but not used.
            button.SetDisable(!isStandard);
        }
        Lock(btnLimitBreak, FuncitonList.FunctionUnitLimitbreak);
        Lock(btnAwaken, FuncitonList.FunctionUnitAwaken);
        Lock(btnEquipment, FuncitonList.FunctionEquip);
        Lock(btnAbility, FuncitonList.FunctionAbilityBoard);

        void Lock(UIUnitDetailMenuButton button, FuncitonList feature)
        {
            button.SetIconLock(!CommonUtil.CheckFunctionAchived(feature));
            // The lock goes by what this player has unlocked, which says nothing about another
            // player's unit, so its image is hidden there.
            if (isSupport) button.ShowLockIconImage(false);
        }
    }

    void SetUnitDress(int dressId)
    {
        // The steps build on each other: ApplyIndicator reads this number and finds the character
        // index, and both loads need the two.
        CurrentDressID = dressId;
        ApplyIndicator(UpdateDataType.Init);
        ApplyCharacterSS();
        ApplyCharacterDot();
    }

    void ApplyIndicator(UpdateDataType type)
    {
        curDressInfo = MyUnitData.GetDressInfo(CurrentDressID);
        curCharacterIndex = UnitUtil.GetCharacterIndex(curDressInfo.equipInfo.EquippedId);
        DressGroup.SetSelectedIcon(CurrentDressID);
        UnitNameText.Text = UnitLooks.FullName(CurrentDressID);
        DressNameText.Text = UnitLooks.DressName(CurrentDressID);
        btnLimitBreak.Setup(CurrentViewMode, curDressInfo);
        btnAwaken.Setup(CurrentViewMode, curDressInfo);
        levelPane.Setup(curDressInfo, OnClickExpUp);
        // From here on TryGetStatusParameter answers false until the new calculation is done, also
        // for the tabs set up next.
        RequestStatusCalculate(type);
        descTabs.Setup(MyUnitData, CurrentDressID);
    }

    /// <summary>The change is noted at once: a new scene may come before the page closes.</summary>
    void OnClickDressIcon(UIUnitDetailDressGroup group, UIUnitDressIcon icon)
    {
        // A click is ignored during a wipe, while the illustration appears, or on the outfit
        // already shown. A calculation or a loading figure doesn't stop it, as the new outfit
        // starts both again.
        if (IsBusy(InTransition) || icon.DressID == CurrentDressID) return;
        UnitDataHolder.ChangeDress(MyUnitData, icon.DressID);
        SetUnitDress(icon.DressID);
    }
}
