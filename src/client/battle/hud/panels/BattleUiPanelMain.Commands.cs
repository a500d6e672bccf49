/*
 * Fills and steers the command buttons of the operated unit and passes touches on to the battle
 * manager. InitCommands prepares the buttons once; after that SetSkillBtn refills them for a unit
 * and ends in ShowComingSkill, which marks the skill about to be used or opens the cast bar for a
 * magic. The cast bar and the cover over disabled buttons share one concern: while either shows,
 * the unit select button is moved above them.
 */
namespace Tessary.Battle.UI;

// The operated unit's buttons. In a replay they are out of sight and never get a skill, so they pass over every call.
public partial class BattleUiPanelMain
{
    const string MagicCastAnimName = "MgcCastName", MagicCancelAnimName = "MgcCancelButton";
    const int SpecialIndex = 3, CastNameLayer = 1, CastCancelLayer = 2;

    /// <summary>Seconds into its clip at which the magic's name stands.</summary>
    const float CastNameShownTime = 0.5f;

    [Authored] public BattleUiAttackButton attackBtn;
    [Authored("by the skill's place")] public List<BattleUiSkillButton> skillBtnList = [];
    [Authored] public BattleUiSpecialButton specialBtn;
    [Authored] public BattleUiMagicButton magicBtn;
    [Authored] public BtlButton targetSelectBtn, unitSelectBtn;
    [Authored("covers the buttons while the unit can't act")] UIRect disableAction;
    [Authored("lies over that cover; as large as the footer")] UIRect upperLayer;
    [Authored("tells the magic that is being cast")] public UIRect castGroup;
    (BattleUnit? unit, BattleSkill? skill) comingSkill;

    [Authored] ClipPlayer castAnim;
    [Authored] BtlPressButton castCancelButton;
    [Authored] public Label castMagicName;

    void InitCommands()
    {
        attackBtn.Init(Manager, UIMng);
        if (!Manager.IsArena) magicBtn.SetupSummon(UIMng.BeastID);
        magicBtn.ShowMpGauge(Manager.IsArena);
        // Comes after SetupSummon, without which the button ignores the points; true keeps a gauge
        // that starts out full from sounding.
        UpdateSummonGauge(true);
        castAnim[MagicCastAnimName].Layer = CastNameLayer;
        // ShowCastGroup starts both clips together, so each has a layer to itself.
        castAnim[MagicCancelAnimName].Layer = CastCancelLayer;
        castGroup.SetShown(false);
        castCancelButton.Clicked.Add(OnClickCancelCast);
    }

    public void SetSkillBtn(BattleUnit unit)
    {
        if (isArenaReplay) return;
        // Every place is filled, with null where the unit has no visible skill, so that nothing of
        // the previous unit stays on a button.
        for (var i = 0; i < skillBtnList.Count; i++) Fill(skillBtnList[i], SkillOf(unit, i));
        Fill(specialBtn, unit.Status.SpecialSkill);
        magicBtn.SetUnitData(unit);
        ShowComingSkill(unit, unit.Intent.Coming);

        void Fill(BattleUiSkillButton button, BattleSkill? skill) =>
            button.SetSkillData(unit, skill, UIMng.GetSkillIcon(skill?.Mst.SerialNo ?? 0));
    }

    /// <summary>
    /// Null for an index past the end of the list as well as for a hidden skill.
    /// </summary>
    static BattleSkill? SkillOf(BattleUnit unit, int index) =>
        unit.Status.SkillList.ElementAtOrDefault(index) is { Hidden: false } skill ? skill : null;

    void UpdateSkillBtn()
    {
        foreach (var button in skillBtnList) button.UpdateGauge(false);
        specialBtn.UpdateGauge(false);
    }

    public void SetFullAuto(bool fullAuto)
    {
        foreach (var button in skillBtnList) button.SetFullAuto(fullAuto);
        specialBtn.SetFullAuto(fullAuto);
        attackBtn.SetFullAuto(fullAuto);
        targetSelectBtn.SetSelectable(!fullAuto);
    }

    public void EnableAllSkill(bool enabled)
    {
        foreach (var button in skillBtnList) button.SetDisabled(!enabled, false);
    }

    public void EnableMagic(bool enabled) => magicBtn.SetDisabled(!enabled);

    /// <summary>
    /// Holds only until the button's next ApplyInteractable, which works out selectable afresh from
    /// its own flags.
    /// </summary>
    public void SelectableMagicButton(bool selectable) => magicBtn.selectable = magicBtn.Enabled = selectable;

    public void EnableAction(bool enabled)
    {
        // The cover is active while acting is disabled, so unequal values mean there is nothing to
        // change: with the cover hidden, true returns here and false goes on to show it.
        if (isArenaReplay || disableAction.Owner.Active != enabled) return;
        disableAction.SetShown(!enabled);
        attackBtn.SetDisabled(!enabled);
        // Has to follow each change of the cover, as the button's parent is chosen by what is
        // active now.
        PlaceUnitSelectButton();
    }

    public void FlashSkill(int index)
    {
        // The list is tried first, so index 3 reaches the special button only while the list holds
        // three buttons or fewer.
        if (index >= 0 && index < skillBtnList.Count) skillBtnList[index].Flash();
        else if (index == SpecialIndex) specialBtn.Flash();
    }

    /// <summary>Marks its button, or tells the magic's name.</summary>
    public void ShowComingSkill(BattleUnit unit, BattleSkill? skill)
    {
        // During the Magic state nothing counts as coming, which clears the marks and closes the
        // cast bar.
        if (isArenaReplay || Manager.IsNowState(BattleManager.StateType.Magic)) skill = null;
        // Unit and skill are compared as a pair, so repeating the same call doesn't restart the
        // clips.
        if (comingSkill == (unit, skill)) return;
        // Read before comingSkill is replaced. On a switch to another unit that is already
        // casting, the name stands at once; a new magic of the same unit plays its entrance.
        var isSameUnit = comingSkill.unit == unit;
        comingSkill = (unit, skill);
        for (var i = 0; i < skillBtnList.Count; i++)
            skillBtnList[i].Cast(skill != null && skill.IsNormal() && skill.Index == i);
        specialBtn.Cast(skill != null && skill.IsSpecial());
        if (skill != null && skill.IsMagic()) ShowCastGroup(skill.Mst.ShownName, immediately: !isSameUnit);
        else HideCastGroup();
    }

    public void UpdateSummonGauge(bool isFirst)
    {
        var party = Manager.PlayerParty;
        // A party without a summon skill passes false here, the same as one whose skill is
        // disabled.
        magicBtn.UpdateSummonGauge(party.SummonSkill is { IsDisabled: false }, party.SummonPoint.Now,
            party.SummonPoint.Max, isFirst);
    }

    /// <summary>A bar that shows already only takes the name.</summary>
    public void ShowCastGroup(string? magicName, bool immediately)
    {
        if (isArenaReplay) return;
        castMagicName.SetFitted(magicName ?? "");
        if (castGroup.Owner.Active) return;
        castGroup.SetShown(true);
        castAnim.Replay(MagicCastAnimName);
        castAnim.Replay(MagicCancelAnimName);
        // Set after Replay, which starts the clip over; the name's clip then goes on from 0.5
        // seconds.
        if (immediately) castAnim[MagicCastAnimName].Time = CastNameShownTime;
        PlaceUnitSelectButton();
    }

    public void HideCastGroup()
    {
        castAnim.Stop();
        castGroup.SetShown(false);
        PlaceUnitSelectButton();
    }

    /// <summary>Whatever keeps a unit from acting, the player can change to another one.</summary>
    void PlaceUnitSelectButton() =>
        unitSelectBtn.Transform.SetParent(castGroup.Owner.Active || disableAction.Owner.Active
            ? upperLayer
            : footerCanvasGroup.Transform);

    // The template ties its buttons to these.

    public void OnTouchAttackBtn()
    {
        // Allow opens the button groups by HudTouches.Skills, but an attack needs
        // HudTouches.Commands, so that is tested at the touch itself.
        if (Manager.Allows(HudTouches.Commands)) Manager.OnTouchAttack();
    }

    public void OnTouchSkillBtn(int index) => Manager.OnTouchSkill(index);

    public void OnTouchSpecialBtn() => Manager.OnTouchSpecialBtn();

    public void OnTouchMagicBtn() => Manager.OnTouchMagicBtn();

    public void OnClickCancelCast() => Manager.OnTouchCancelCast();

    public void OnTouchMenu() => Manager.OnTouchMenu();

    public void OnTouchAutoBattle() => Manager.OnTouchAutoBattle();

    public void OnTouchTarget() => Manager.OnTouchTarget();

    public void OnTouchUnit() => Manager.OnTouchUnit();
}
