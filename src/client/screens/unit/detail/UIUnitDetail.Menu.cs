/*
 * Opens the windows for growing, equipping and teaching the unit, and brings the page up to date
 * afterwards. A click first has to pass CanOpen, and for some features a check that the player has
 * unlocked them; then a template is copied or an instance created, and entered with the unit.
 * Windows made by Open are kept in dialog, which holds back further ones. A window that reports a
 * change leads to UpdateCharacterData, whose type decides whether the unit's passives are set up
 * again.
 */
using Tessary.UI.Calc;

namespace Tessary.UI.Unit;

/// <summary>What its buttons open, and what it does when that reports back.</summary>
public sealed partial class UIUnitDetail
{
    [Authored] SceneObject ExpUpTemplate, LimitbreakTemplate, AwakenTemplate, EquipSelectDialog;
    [Authored] SceneObject SkillCostLimitTemplate, SetSkillDialog, SkillAcquireListDialog;

    /// <summary>The one that is open. It lies on a shared layer, and must not outlive the page.</summary>
    UICommonWindow? dialog;

    /// <summary>
    /// Set by each UpdateCharacterData and handed to the ability board at its next opening, so that
    /// it learns of changes made elsewhere.
    /// </summary>
    bool isDirtyAbilityBoard;

    /// <summary>
    /// Calculations must be over because some windows are given their results. A figure still
    /// loading or a tab still sliding doesn't hold a window back.
    /// </summary>
    bool CanOpen => !IsBusy(InTransition | Calculating) && dialog == null && primaryMode == PrimaryMode.Main;

    public void OnClickSkillCostLimit()
    {
        if (!CanOpen) return;
        // The cap comes from the finished calculation, which CanOpen has made sure of.
        // SkillCostUpgrade leaves an existing passive unit as it is, where Init would set it up
        // again.
        Open<UIUnitSkillCostLimitPage>(SkillCostLimitTemplate).EnterModal(
            MyUnitData, abilityStatusParameter.SkillCostMaxLimit,
            () => UpdateCharacterData(UpdateDataType.SkillCostUpgrade));
    }

    /// <summary>
    /// Leads straight to the items for that place. The dialog waits behind them: it sends the changes.
    /// </summary>
    public void OnClickEquipmentItem(EquipPos pos)
    {
        var select = LaunchEquipSelectDialog();
        // Where equipment can't be edited the dialog still opens, but only to look at.
        if (select != null && IsEnableEquipmentEdit()) select.OnClickEquipChange(pos);
    }

    void OnClickEquipment() => LaunchEquipSelectDialog();

    /// <returns>Null when it can't open now.</returns>
    UIUnitDetailEquipSelectDialog? LaunchEquipSelectDialog()
    {
        // The order matters: IsReleased opens a dialog of its own when the feature is locked,
        // which must not happen while the page is busy. Those who only look need no unlocked
        // feature.
        if (!CanOpen || (IsEnableEquipmentEdit() && !IsReleased(FuncitonList.FunctionEquip))) return null;
        var select = Open<UIUnitDetailEquipSelectDialog>(EquipSelectDialog);
        select.EnterModal(LayerTypes.High, (_, isSent) =>
        {
            // Closing without having sent anything leaves the unit as it was, so the costly
            // recalculation is spared.
            if (!isSent) return;
            UpdateCharacterData(UpdateDataType.SetEquipment);
        });
        select.Setup(new(MyUnitData, CurrentDressID, IsReadOnly: !IsEnableEquipmentEdit()));
        return select;
    }

    /// <summary>Tells the player what is missing when it isn't.</summary>
    static bool IsReleased(FuncitonList feature)
    {
        if (CommonUtil.CheckFunctionAchived(feature)) return true;
        FunctionManager.OpenConditionDialog(feature);
        return false;
    }

    /// <summary>
    /// Only copies and records the window; the caller still has to enter it. A window opened past
    /// this method is neither counted by CanOpen through dialog nor destroyed with the page.
    /// </summary>
    T Open<T>(SceneObject template) where T : UICommonWindow
    {
        var opened = template.Copy().Get<T>()!;
        dialog = opened;
        return opened;
    }

    void BindMenu()
    {
        BindMode(ViewerButton, StartViewerMode);
        BindMode(LibraryButton, StartLibraryMode);
        LearningButton.SetClickCallback(OnClickLearning);
        btnLimitBreak.SetClickCallback(OnClickLimitBreak);
        btnAwaken.SetClickCallback(OnClickAwaken);
        btnSkillSet.SetClickCallback(OnClickSkillSet);
        btnEquipment.SetClickCallback(OnClickEquipment);
        btnAbility.SetClickCallback(OnClickAbility);
        btnSetSkillsList.SetClickCallback(OnClickSetSkillsList);
        btnEquipmentsList.SetClickCallback(OnClickEquipment);

        // The two start methods don't ask whether the page is free, so the check is wrapped around
        // them here.
        void BindMode(UIProxyButton button, Action start) => button.SetClickCallback(() =>
        {
            if (CanOpen) start();
        });
    }

    void OnClickExpUp()
    {
        if (!CanOpen) return;
        // Taken before the window opens, so that Note has the rank from before the experience was
        // used.
        var rank = RankGain.Watch();
        Open<UIUnitExpUpPage>(ExpUpTemplate).EnterModal(MyUnitData, used =>
        {
            // Pending gains are told right here only if experience was used and Note confirms one;
            // otherwise nothing is said.
            if (used && rank.Note(UiMsg.MSG_UI_RANKUP_35000016)) RankGain.TellPending();
        }, () => UpdateCharacterData(UpdateDataType.Init));
    }

    void OnClickLimitBreak()
    {
        if (!CanOpen || !IsReleased(FuncitonList.FunctionUnitLimitbreak)) return;
        var window = Open<UIUnitLimitbreakDialog>(LimitbreakTemplate);
        window.EnterModal(LayerTypes.High, AfterGrowth(UiMsg.MSG_UI_RANKUP_35000011));
        window.Setup(MyUnitData, CurrentDressID);
    }

    void OnClickAwaken()
    {
        if (!CanOpen || !IsReleased(FuncitonList.FunctionUnitAwaken)) return;
        var window = Open<UIUnitAwakenDialog>(AwakenTemplate);
        window.EnterModal(LayerTypes.High, AfterGrowth(UiMsg.MSG_UI_RANKUP_35000012));
        window.Setup(MyUnitData, CurrentDressID);
    }

    /// <summary>What the player's rank gains is told after the performance.</summary>
    UnitGrowthDialog.CloseCallback AfterGrowth(UiMsg reason)
    {
        // This runs while the arguments of EnterModal are made, so the rank is watched before the
        // window can change anything. The gain is only noted below; ResumeByBackButton tells what
        // is pending once the panels are back.
        var rank = RankGain.Watch();
        return isUpdate =>
        {
            if (!isUpdate) return;
            UpdateCharacterData(UpdateDataType.Init);
            rank.Note(reason);
        };
    }

    void OnClickAbility()
    {
        if (!CanOpen || !IsReleased(FuncitonList.FunctionAbilityBoard)) return;
        // Without a board the method ends early, and the dirty mark stays for the next try.
        if (UIUnitAbilityBoard.CreateInstance() is not { } board) return;
        board.EnterModal(MyUnitData, CurrentDressID, (_, updated) =>
        {
            if (updated) UpdateCharacterData(UpdateDataType.Init);
        }, isDirtyAbilityBoard);
        // Cleared only after the board has received it. A later change sets it again.
        isDirtyAbilityBoard = false;
    }

    void OnClickSkillSet()
    {
        if (!CanOpen || UIUnitSkillPage.CreateInstance() is not { } page) return;
        // Another player's unit can be looked at but not edited, and the skill cost can be edited
        // only in the standard view.
        var isFriend = CurrentViewMode == ViewMode.SupportFriend;
        page.EnterModal(new()
        {
            AddPassiveLimitCost = abilityStatusParameter.SkillCostMaxLimit,
            IsEnableEdit = !isFriend,
            IsEnableEditSkillCost = CurrentViewMode == ViewMode.Standard,
            IsForOtherFriend = isFriend,
        }, MyUnitData, updated =>
        {
            if (updated) UpdateCharacterData(UpdateDataType.SetSkill);
        });
    }

    void OnClickSetSkillsList()
    {
        if (!CanOpen) return;
        // Splits the equipped skills into two lists; the window gets both, and the sum of their
        // costs beside the unit's cap.
        UIUnitSkillPage.ExtractEquipSkillsForOtherFriends(MyUnitData, out var magics, out var passives);
        Open<UIUnitSkillSetlListDialog>(SetSkillDialog).EnterModal(magics, passives,
            magics.Concat(passives).Sum(static skill => skill.SkillCost), MyUnitData.SkillCostCap, LayerTypes.High,
            null);
    }

    void OnClickLearning()
    {
        if (!CanOpen) return;
        Open<UIUnitSkillAcquireListDialog>(SkillAcquireListDialog)
            .EnterModal(MyUnitData.learningSkills, LayerTypes.High, null);
    }
}
