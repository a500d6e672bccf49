/*
 * Answers questions about the unit from its status, party, aim and intent, so that callers need
 * not know which of them holds the answer. GetIndex copes with a missing Status, whereas the other
 * getters that read it need it set. The target getters return null without a target, but
 * TargetOrSelf returns the unit itself.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

// What scripts, timelines and cameras ask of a unit.
public abstract partial class BattleUnit
{
    public BattleUnitStatus GetStatus() => Status;
    public UnitBuffBase GetBuff() => Status.Buff;
    public BattleSkillHolder GetSkillHolder() => Status;
    public ProcStatus GetStatusParam() => Status.GetStatusParam();
    public int GetNowStatus(StatusType type, bool finalStatus) => Status.GetNowStatus(type, finalStatus);
    public int GetMaxStatus(StatusType type, bool finalStatus) => Status.GetMaxStatus(type, finalStatus);
    public LuaUnitStatus GetUnitStatus() => Status.UnitTriggers.NewUnitStatus;
    public int GetComboCount() => HitCounts.Combo;
    public int GetBreakTime() => Status.BreakTime;

    /// <summary>Its place in its party's list; −1 without a status.</summary>
    public int GetIndex() => Status?.Index ?? -1;

    public int GetUniqueID() => Status.UniqueID;
    public int GetUnitID() => Status.UnitID;
    public int GetCharacterID() => Status.CharacterID;
    public int GetLevel() => Status.Level;
    public UnitSex GetGender() => Status.Gender;
    public CharacterType GetCharType() => Status.BaseCharType;

    public EquipType GetEquippedWeaponType() => Status.EquippedWeaponType;
    public EquipType GetEquippedArmorType() => Status.EquippedArmorType;
    public ElementType[]? GetEquippedAccessoryElements() => Status.EquippedAccessoryElem;
    public ElementType GetNormalAttackElement(int index) => Status.GetNormalAttackElement(index);

    public BattleSkill? GetSkillBySlotIndex(int slot) => Status.GetSkillBySlotIndex(slot);

    /// <summary>
    /// Intent may hold a skill in other states too, but it counts as active only from the approach
    /// to the main part.
    /// </summary>
    public BattleSkill? GetActiveSkill() =>
        nowState is UnitState.Access or UnitState.Standby or UnitState.Main ? Intent.Skill.skill : null;

    /// <summary>
    /// Disables count only if SharesDisables is set; a special skill in hand forbids magic either
    /// way.
    /// </summary>
    public bool CanUseMagic() => !(SharesDisables && Status.IsDisabledMagic()) && !Intent.Skill.IsSpecial;

    /// <summary>
    /// A null skill passes the last test, so null asks about the unit alone.
    /// </summary>
    public bool CanUseSkill(BattleSkill? skill) =>
        !(SharesDisables && Status.IsDisabledSkill()) && !Intent.Skill.IsSpecial && skill is not { IsDisabled: true };

    public void SetSkillCancelReceptionTime(SkillCancelType type, int time)
    {
        // A negative time is ignored, while 0 is passed on.
        if (IsOperationUnit && time >= 0) Performance.AllowCancel(type, time);
    }

    public PartyType GetPartyType() => PartyType;
    public BaseBattleParty GetOpponentParty() => manager.GetOpponentParty(PartyType);
    public List<BattleUnit> GetAllyUnitList() => Party.UnitList;
    /// <summary>
    /// Explicit, because the public method of the same name already returns the concrete list.
    /// </summary>
    IReadOnlyList<ILuaUnit?> ILuaUnit.GetAllyUnitList() => Party.UnitList;
    public List<BattleUnit> GetOpponentUnitList() => GetOpponentParty().UnitList;
    public IReadOnlyList<ITLUnit> GetAllyUnits() => Party.UnitList;
    public IReadOnlyList<ITLUnit> GetOpponentUnits() => GetOpponentParty().UnitList;
    /// <summary>
    /// The side is seen from this unit: ally means its own party, whichever that is.
    /// </summary>
    public Bounds GetPartyCenterPosition(bool ally) => (ally ? Party : GetOpponentParty()).GetCenterBounds();

    public BattleUnit? TargetUnit => Aim.TargetUnit;
    /// <summary>
    /// Tested with != because ?? would look at the bare reference and bypass an equality operator
    /// of the unit's type.
    /// </summary>
    public BattleUnit TargetOrSelf => TargetUnit != null ? TargetUnit : this;
    /// <summary>
    /// The test comes before the conversion for the same reason: on the interface type it would
    /// compare references only.
    /// </summary>
    public ITLUnit? GetTarget() => TargetUnit == null ? null : TargetUnit;
    public ICameraUnit? GetCameraTarget() => TargetUnit == null ? null : TargetUnit;
}
