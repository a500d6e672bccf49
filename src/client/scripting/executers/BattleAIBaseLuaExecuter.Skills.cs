/*
 * Answers script questions about the skills of units: their data, cost, availability, expected
 * effect and which are under way. Most methods find the skill through GetUnitSkill, which takes
 * either a slot or a type with an index. Scripts count slots and indexes from 1 while the skill
 * holder counts from 0, so each crossing adds or subtracts one. Previews of damage and buffs first
 * charge the script's budget through Spend, and give an empty result if that fails.
 */
using LuaNative;

namespace Tessary.Battle;

// What scripts may ask about skills.
public abstract partial class BattleAIBaseLuaExecuter
{
    /// <summary>What a preview costs a script, in instructions.</summary>
    const int PreviewCost = 10_000;

    [Published]
    static int UnitNumSkills(ILuaUnit unit, SkillType skillType) => unit.GetSkillHolder().NumSkills(skillType);
    [Published] static int UnitGetSkillUsed(BattleUnit unit) => unit.Performance.NumSkillUsed;
    [Published] static string UnitGetSkillName(BattleSkill? skill) => skill?.Mst.SkillName ?? NoName;
    [Published] static int UnitGetSkillID(BattleSkill skill) => skill.Mst.SkillId;
    [Published] static int UnitGetSkillLevel(BattleSkill skill) => skill.SkillLv;
    [Published] static int GetSkillAbsLevel(BattleSkill skill) => skill.Mst.AbsoluteLv;
    [Published] static int UnitGetSkillTarget(BattleSkill skill) => skill.Mst.TargetSide;
    [Published] static SkillRole UnitGetSkillType(BattleSkill skill) => skill.Mst.SkillRole;
    [Published] static int UnitGetSkillRoleDetail(BattleSkill skill) => skill.Mst.SkillRoleDetail;
    [Published] static (int, int) UnitGetSkillKiller(BattleSkill skill) => (skill.Mst.Killer, skill.Mst.KillerValue);

    [Published("UnitGetSkillTargetType", "UnitGetSkillRange")]
    static int UnitGetSkillRange(BattleSkill skill) => skill.Mst.TargetType;

    /// <summary>
    /// Gives -1 when there is no such skill. The weapon's element replaces the skill's own only for
    /// a unit in battle; a unit on a screen gets the element from the table.
    /// </summary>
    [Published("UnitGetSkillElement", "UnitGetSkillSlotElement")]
    int UnitGetSkillElement(ILuaUnit? unit, int typeOrSlot, int? index) => GetUnitSkill(unit, typeOrSlot, index) switch
    {
        null => -1,
        { Mst.ElementFromWeapon: true } when unit is BattleUnit => (int)unit.GetNormalAttackElement(0),
        var skill => skill.Mst.Element,
    };

    /// <summary>
    /// The cost is in the unit that the kind of skill is paid with: magic in whole MP, hence the
    /// division, and a special skill the full ether gauge. A missing skill costs 0.
    /// </summary>
    [Published]
    static int UnitGetSkillCost(ILuaUnit unit, int typeOrSlot, int? index) =>
        GetUnitSkill(unit, typeOrSlot, index) switch
        {
            { } magic when magic.IsMagic() => ProcessUtils.CalcSkillCost(magic.CurrentCost) / BattleUnitStatus.MpUnit,
            { } skill when skill.IsNormal() => ProcessUtils.CalcSkillCost(skill.Cost),
            { } special when special.IsSpecial() => unit.GetMaxStatus(StatusType.Ether, false),
            _ => 0,
        };

    /// <summary>Only the player's units pay for skills.</summary>
    [Published]
    static bool UnitCheckSkillCost(ILuaUnit unit, int typeOrSlot, int? index)
    {
        // Comes before the lookup, so with the flag set even a skill that doesn't exist passes.
        if (BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore)) return true;
        if (GetUnitSkill(unit, typeOrSlot, index) is not { } skill) return false;
        // Special skills need only a full ether gauge; any other kind that is neither magic nor
        // normal is refused.
        if (!skill.IsMagic() && !skill.IsNormal()) return skill.IsSpecial() && unit.IsEtherMax();
        if (unit is not BattleUnit fighter) return skill.CheckCost();
        // A battle unit must be able to act in this way at all, and the cost is asked only for the
        // player's party.
        return (skill.IsMagic() ? fighter.CanUseMagic() : fighter.CanUseSkill(skill))
            && (unit.GetPartyType() != PartyType.Player || skill.CheckCost());
    }

    /// <summary>How often a normal skill can be used right now.</summary>
    [Published]
    static int UnitGetSkillAvail(ILuaUnit unit, int index) =>
        NormalSkill(unit, index)?.Sp is { } gauge ? gauge.NowStack + (gauge.Now >= gauge.Max ? 1 : 0) : 0;

    /// <summary>
    /// One more than MaxStack, because a full gauge counts as a use beside the stacks. With
    /// MaxStack 2 it is 3, which UnitGetSkillAvail reaches at 2 stacks and a full gauge. A missing
    /// skill gives 0, as null plus 1 stays null.
    /// </summary>
    [Published]
    static int UnitGetSkillMaxAvail(ILuaUnit unit, int index) => NormalSkill(unit, index)?.Sp.MaxStack + 1 ?? 0;

    /// <summary>As they were when a script first asked.</summary>
    [Published]
    static Table UnitGetSkillSlots(ILuaUnit unit)
    {
        // The table is kept by unique id and the same one is returned each time, so later changes
        // to the slots don't show in it.
        if (UnitSkillSlots.TryGetValue(unit.GetUniqueID(), out var known)) return known;
        return UnitSkillSlots[unit.GetUniqueID()] = Table.Of(
            from slot in unit.GetSkillHolder().SkillSlot
            orderby slot.Key
            select (DynValue)new Table { ["type"] = (int)slot.Value.SkillType, ["index"] = slot.Value.Index + 1 });
    }

    /// <summary>The damage and the heal that a skill of the own unit would bring.</summary>
    [Published("UnitCalcSkillValue", "UnitCalcSkillSlotValue")]
    (int, int) UnitCalcSkillValue(BattleUnit target, int typeOrSlot, int? index) =>
        ownUnit is BattleUnit own && GetUnitSkill(own, typeOrSlot, index) is { } skill && _script.Spend(PreviewCost)
        && ProcessUtils.CalcSkillValue(own, target, skill, out var damage, out var heal) ? (damage, heal) : default;

    /// <summary>
    /// Spend is reached only once the skill is found, so asking for a missing one costs nothing.
    /// Null reaches the script as nil, and so does an empty list.
    /// </summary>
    [Published("UnitGetSkillBuff", "UnitGetSkillSlotBuff")]
    List<BuffMst>? UnitGetSkillBuff(BattleUnit unit, int typeOrSlot, int? index) =>
        GetUnitSkill(unit, typeOrSlot, index) is { } skill && _script.Spend(PreviewCost)
            ? ProcessUtils.GetSkillBuffs(unit, skill)
            : null;

    /// <summary>Slot, type and index of the skill that the unit is at, and its target.</summary>
    [Published]
    static (int, int, int, ILuaUnit?) UnitGetActiveSkill(BattleUnit unit) => unit.GetActiveSkill() is { } skill
        ? (skill.SlotIndex + 1, (int)skill.SkillType, skill.Index + 1, unit.TargetUnit)
        : default;

    [Published]
    Table GetActiveSkills(BattleManager? battle, UnitSide side, bool includeStandby = false)
    {
        Table skills = [];
        // Without a battle, or for an own unit that isn't in one, the script gets an empty table
        // rather than nil.
        if (battle == null || ownUnit is not BattleUnit own) return skills;
        var all = battle.SkillsUnderWay;
        var party = own.Party.UserIndex;
        if (side is UnitSide.ALL or UnitSide.ALLY) all.GetActiveSkills(skills, party, includeStandby);
        // The two parties are 0 and 1, so the XOR gives the other one. For ALL both calls add to
        // the same table.
        if (side is UnitSide.ALL or UnitSide.OPPONENT) all.GetActiveSkills(skills, party ^ 1, includeStandby);
        return skills;
    }

    /// <summary>Takes three arguments: a unit, and then a slot, or a type and an index.</summary>
    [Argument]
    protected BattleSkill? ReadSkill(int index) =>
        GetUnitSkill(ReadUnit(index), ReadInt(index + 1), SafeGetInt(index + 2));

    /// <summary>
    /// With an index, typeOrSlot is a skill type: 2 and 3 ask for the third skill of type 2.
    /// Without one it is a slot: 2 alone asks for slot index 1. A null unit gives null.
    /// </summary>
    protected static BattleSkill? GetUnitSkill(ILuaUnit? unit, int typeOrSlot, int? index) => index is { } place
        ? unit?.GetSkillHolder().GetSkillOrMagic((SkillType)typeOrSlot, place - 1)
        : unit?.GetSkillHolder().GetSkillBySlotIndex(typeOrSlot - 1);

    /// <summary>
    /// Fixes the type, so index counts from 1 among the normal skills and is never taken for a
    /// slot.
    /// </summary>
    static BattleSkill? NormalSkill(ILuaUnit unit, int index) =>
        GetUnitSkill(unit, (int)SkillType.SkillTypeNorm, index);
}
