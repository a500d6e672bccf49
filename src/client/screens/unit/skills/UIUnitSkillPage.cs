/*
 * Runs the page on which a unit's magics and passives are set. EnterModal builds one Parameter
 * record for each skill to show, gives the records to the two lists and starts the tabs, whose
 * callback picks the visible list. A click flips a record through its cell; the cost, the marks
 * and the reset button are then worked out again from the records. Going over the cap is possible
 * while editing, because the cap is checked on leaving. Lists, cost pane and saving all read these
 * same records, so they must exist before the lists and tabs are set up.
 */
using Tessary.Tutorial;
using Tessary.UI.Calc;
using static Tessary.UI.Unit.UIUnitSkillItem;

namespace Tessary.UI.Unit;

/// <summary>
/// The numbers count: the tabs subtract Magic to get an array index, and ClearExclamMarks walks all
/// values. A further value would need its own button and images there.
/// </summary>
public enum SkillSetType { Magic = 1, Passive = 2 }

/// <summary>
/// Where a unit's magics and passives are set. They share one cap, which holds when the page is left.
/// </summary>
public sealed partial class UIUnitSkillPage : UnitListPage<UIUnitSkillPage>
{
    public struct Context
    {
        /// <summary>What the ability board adds to the highest caps.</summary>
        public int AddPassiveLimitCost;
        /// <summary>
        /// IsEnableEdit governs clicks, the reset and set-skill buttons and saving;
        /// IsEnableEditSkillCost is just handed to the cost pane.
        /// </summary>
        public bool IsEnableEdit, IsEnableEditSkillCost;
        /// <summary>Another player's unit shows only what it has set.</summary>
        public bool IsForOtherFriend;
    }

    public delegate void CloseCallback(bool updated);

    const uint equipSeId = 100420, equipReleaseSeId = (uint)SeId.Back, equipCostOverSeId = (uint)SeId.Error;

    [Authored] UIProxyButton helpButton, resetButton, setSkillButton;
    [Authored] UIUnitSkillList magicSkillList, passiveSkillList;
    [Authored] SceneObject magicSortFilterPane, passiveSortFilterPane;
    [Authored] UIUnitSkillTabs tabsPane;
    [Authored] UIUnitSkillCost skillCostPane;
    [Authored("holds the floating detail")] UIRect skillDetailHooker;
    [Authored] SceneObject skillDetailTemplate, unitSkillCostLimitTemplate, skillSetlListDialogTemplate;

    UIUnitData unitData;
    Context context;
    CloseCallback? closeCallback;
    List<Parameter> magics = [], passives = [];
    UIUnitSkillFloatingDetail? skillDetailPane;

    public SkillSetType CurrentSkillSetType { get; private set; }

    IEnumerable<Parameter> AllSkills => magics.Concat(passives);

    /// <summary>What another player's unit has set. It isn't known which of them its board grants.</summary>
    public static void ExtractEquipSkillsForOtherFriends(
        UIUnitData unitData, out List<Parameter> magics, out List<Parameter> passives)
    {
        // The set skills serve both as the known ones and as the set ones, so each record starts
        // as set. With no granted list, each keeps its own cost.
        magics = RecordsOf(false, unitData.equippedMagics, null, unitData.equippedMagics);
        passives = RecordsOf(true, unitData.equippedAutoSkills, null, unitData.equippedAutoSkills);
    }

    public void EnterModal(Context context, UIUnitData unitData, CloseCallback? closeCallback)
    {
        Init();
        this.context = context;
        this.unitData = unitData;
        this.closeCallback = closeCallback;
        // Reads the context and the unit stored above, and makes the records that the lists below
        // are given.
        SetupSkillList();

        Open(UnitLooks.FullScreen);
        magicSkillList.Setup(SkillSetType.Magic, magics, OnClickSkillItem, OnLongPressSkillItem);
        passiveSkillList.Setup(SkillSetType.Passive, passives, OnClickSkillItem, OnLongPressSkillItem);
        // Calls OnSwitchTab at once, which counts costs and shows a list, so records and lists
        // have to be ready.
        tabsPane.Setup(SkillSetType.Magic, OnSwitchTab);
        ClearExclamMarks();
        OnExpandSkillCost();
        setSkillButton.SetShown(context.IsEnableEdit);
        TutorialManager.Instance.TryStartTutorial(TutorialType.Skill);
    }

    public List<Parameter> GetSkillParamList(SkillSetType type) => type == SkillSetType.Magic ? magics : passives;

    /// <summary>
    /// Magics and passives add up together. Set skills of cost 3 and 5 and a granted one of cost 0
    /// make 8; skills that aren't set add nothing.
    /// </summary>
    public int GetCurrentSkillCost() => AllSkills.Sum(static skill => skill.IsEquip ? skill.SkillCost : 0);

    /// <summary>
    /// Read from the unit on each call and not kept, so a raised cap counts as soon as the unit has
    /// it.
    /// </summary>
    public int GetCurrentSkillCostCapacity() => unitData.skillCost;

    /// <summary>
    /// Meeting the cap exactly is allowed: 10 of 10 passes, 11 of 10 doesn't.
    /// </summary>
    public bool CheckSkillCost() => GetCurrentSkillCost() <= GetCurrentSkillCostCapacity();

    public bool CheckSkillSetChanged() => AllSkills.Any(static skill => skill.CheckEquipChanged());

    protected override void OnInit()
    {
        base.OnInit();
        magicSkillList.TouchEvent = passiveSkillList.TouchEvent = TouchEvent;
        helpButton.SetClickCallback(OnClickHelpButton);
        resetButton.SetClickCallback(OnClickResetButton);
        setSkillButton.SetClickCallback(OnClickSetSkillButton);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Takes the detail away once the touch ends. The field isn't cleared, so the tests for
        // null rely on a destroyed object comparing equal to null.
        if (skillDetailPane != null && !CommonUIManager.Instance.InputAdapter.IsTouch()) Destroy(skillDetailPane.Owner);
    }

    /// <param name="granted">
    /// By the ability board. They cost nothing, and follow the others unless they are among them.
    /// </param>
    static List<Parameter> RecordsOf(bool isPassive, List<int>? known, List<int>? granted, List<int>? set)
    {
        var records = new List<Parameter>();
        // Union keeps the first place of an id and drops repeats. Known [5, 7] and granted [7, 9]
        // give 5, 7, 9, where 7 and 9 cost 0.
        foreach (var id in (known ?? []).Union(granted ?? []))
        {
            // Ids without data, and passives whose DISP_FLG is 0, get no record and so add nothing
            // to the cost on this page.
            if (SkillLooks.Find(id, isPassive) is not { } skill || (isPassive && skill.AutoSkillMst.DISP_FLG == 0))
                continue;
            records.Add(new(skill, granted?.Contains(id) == true ? 0 : skill.cost));
            // Sets the starting state as well, so a new record doesn't count as changed. A null
            // list means that nothing is set.
            records[^1].InitEquip(set?.Contains(id) == true);
        }
        return records;
    }

    static void OnClickHelpButton() => UnitMsg.Explain(SkillMsg.SkillHelp);

    /// <summary>Of one's own unit, all that it has mastered or been granted.</summary>
    void SetupSkillList()
    {
        if (context.IsForOtherFriend)
        {
            ExtractEquipSkillsForOtherFriends(unitData, out magics, out passives);
            return;
        }

        var dress = unitData.GetNowDressInfo();
        magics = RecordsOf(false, Mastered(static skill => skill.IsMagic()), dress.abilityMagicIDs,
            unitData.equippedMagics);
        passives = RecordsOf(true, Mastered(static skill => skill.IsPassive()), dress.abilityPassiveIDs,
            unitData.equippedAutoSkills);

        // Skills still being learned are left out, because the mastered flag is required.
        List<int> Mastered(Func<UnitLearningSkillData, bool> isKind) =>
            [.. unitData.learningSkills.Where(skill => skill.mastered && isKind(skill)).Select(skill => skill.skillId)];
    }

    void OnClickSkillItem(UIUnitSkillItem item)
    {
        if (!context.IsEnableEdit) return;
        // Writes the record first; the cost, the mark and the sound below all depend on the new
        // state.
        item.SetEquipment(!item.Param.IsEquip);
        ApplyCost();
        tabsPane.SetExclamMark(CurrentSkillSetType, !CheckSkillCost());
        // Unsetting has its own sound whatever the cost. Setting a skill beyond the cap plays the
        // error sound, yet the skill stays set.
        GameSound.PlaySe(!item.Param.IsEquip ? equipReleaseSeId : CheckSkillCost() ? equipSeId : equipCostOverSeId);
    }

    void OnLongPressSkillItem(UIUnitSkillItem item)
    {
        // One detail at a time: holding another cell does nothing until the present one is gone.
        if (skillDetailPane != null) return;
        skillDetailPane = UIUnitSkillFloatingDetail.CreateInstance(skillDetailTemplate);
        skillDetailPane.Setup(item, skillDetailHooker);
    }

    void OnSwitchTab(SkillSetType type)
    {
        CurrentSkillSetType = type;
        magicSkillList.Owner.Active = magicSortFilterPane.Active = type == SkillSetType.Magic;
        passiveSkillList.Owner.Active = passiveSortFilterPane.Active = type == SkillSetType.Passive;
        // The reset button depends on the visible kind, so it must be worked out again after a
        // switch.
        ApplyCost();
    }

    void OnClickResetButton() => MessageBox.Ask(SkillMsg.ResetTitle, SkillMsg.ResetQuestion, isYes =>
    {
        if (isYes && this != null) ResetSkill();
    }).yesButton.se = SeId.Choice;

    /// <summary>
    /// Unsets the kind on show and leaves the other as it is.
    /// </summary>
    void ResetSkill()
    {
        (CurrentSkillSetType == SkillSetType.Magic ? magicSkillList : passiveSkillList).UnsetEquipAll();
        tabsPane.SetExclamMark(CurrentSkillSetType, false);
        ApplyCost();
    }

    /// <summary>
    /// FindAll makes new lists, so the dialog shows what is set at this moment.
    /// </summary>
    void OnClickSetSkillButton() =>
        WindowOwner.Keep(this, UIUnitSkillSetlListDialog.CreateInstance(skillSetlListDialogTemplate)).EnterModal(
            magics.FindAll(static skill => skill.IsEquip), passives.FindAll(static skill => skill.IsEquip),
            GetCurrentSkillCost(), GetCurrentSkillCostCapacity(), LayerTypes.High, null);

    void OnClickExpand() =>
        WindowOwner.Keep(this, UIUnitSkillCostLimitPage.CreateInstance(unitSkillCostLimitTemplate))
            .EnterModal(unitData, context.AddPassiveLimitCost, OnExpandSkillCost);

    /// <summary>
    /// Runs on entering and again as the callback of the cost limit page. The marks go only if the
    /// cost fits the cap as it now stands.
    /// </summary>
    void OnExpandSkillCost()
    {
        skillCostPane.Setup(unitData, context.IsEnableEditSkillCost, OnClickExpand);
        if (CheckSkillCost()) ClearExclamMarks();
        ApplyCost();
    }

    /// <summary>
    /// Goes back to the state at opening for both kinds. The records come first, because ApplyData
    /// draws from them.
    /// </summary>
    void RestoreSkillSets()
    {
        foreach (var skill in AllSkills) skill.RestoreEquip();
        magicSkillList.ApplyData();
        passiveSkillList.ApplyData();
        ClearExclamMarks();
        ApplyCost();
    }

    void ClearExclamMarks()
    {
        foreach (var type in Enum.GetValues<SkillSetType>()) tabsPane.SetExclamMark(type, false);
    }

    void ApplyCost()
    {
        skillCostPane.Reset(CurrentSkillSetType, GetCurrentSkillCost(), GetCurrentSkillCostCapacity());
        ApplyResetButtonActive();
    }

    /// <summary>
    /// Looks at the visible kind alone: with magics set and no passives, the button is off on the
    /// passive tab.
    /// </summary>
    void ApplyResetButtonActive() => resetButton.SetSelectable(
        context.IsEnableEdit && GetSkillParamList(CurrentSkillSetType).Exists(static skill => skill.IsEquip), true);
}
