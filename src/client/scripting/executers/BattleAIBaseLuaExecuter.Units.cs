/*
 * Answers script questions about a single unit, from its name and equipment to its values,
 * resistances, damage taken and past actions. Current and maximum values go through
 * GetUnitNowStatus and GetUnitMaxStatus, which read from the running process while the script
 * belongs to one and otherwise from the unit. Enum and record data are turned into plain numbers
 * or Lua tables, with indexes counted from 1. A unit that isn't there mostly gives 0, -1, nil or
 * an empty table instead of an error.
 */
using LuaNative;

namespace Tessary.Battle;

// What scripts may ask about one unit.
public abstract partial class BattleAIBaseLuaExecuter
{
    /// <summary>What scripts get for the name of something that isn't there.</summary>
    const string NoName = "nil";
    /// <summary>
    /// The mode in which UnitGetDamageInfo gives hits; every other mode gives damage.
    /// </summary>
    const int CountHits = 1;

    [Published] static string UnitGetName(ILuaUnit? unit) => unit?.UnitName ?? NoName;
    [Published] static bool UnitIsAlive(ILuaUnit unit) => unit.IsAlive();
    [Published] static LuaUnitStatus UnitGetState(ILuaUnit unit) => unit.GetUnitStatus();
    [Published] static int UnitGetLevel(ILuaUnit unit) => unit.GetLevel();
    [Published] static int UnitGetCharacterID(ILuaUnit unit) => unit.GetCharacterID();
    [Published] static UnitSex UnitGetGender(ILuaUnit unit) => unit.GetGender();
    [Published] static bool UnitGetBossFlg(BattleUnit unit) => unit.IsBoss();
    [Published] static DirectionType UnitGetDir(BattleUnit unit) => unit.Direction;
    /// <summary>
    /// Scales the radius to the whole-number units of IntVector, so that scripts can compare it
    /// with positions; the fraction is cut off.
    /// </summary>
    [Published] static int UnitGetRadius(BattleUnit unit) => (int)(unit.Rindle.GetRadius() * IntVector.Coefficient);
    /// <summary>Nobody casts at a higher level than the first, which counts as none.</summary>
    [Published] static int UnitGetCastLevel(BattleUnit unit) => 0;
    [Published] static bool UnitHaveCounter(BattleUnit unit) => unit.Counter.IsRunning;
    [Published] static Table UnitGetTriggers(BattleUnit unit) => MakeUnitTriggers(unit.Status.UnitTriggers);
    /// <summary>
    /// Without an id the own unit is meant; if there is none either, the index is 0.
    /// </summary>
    [Published] int UnitGetIndex(int? id) => NamedOrOwn(id)?.GetIndex() ?? 0;

    /// <param name="master">The unit itself, whatever it wears.</param>
    [Published]
    static int UnitGetUnitID(ILuaUnit unit, bool master = false) =>
        !master && unit is BattleUnit dressed ? dressed.Status.UnitDressID : unit.GetUnitID();

    /// <summary>As the player sees it: 2 for an ally, 1 for an opponent.</summary>
    [Published]
    static int UnitGetSide(ILuaUnit? unit, bool flip = false) => unit?.GetPartyType() switch
    {
        null => -1,
        PartyType.Player => (int)(flip ? UnitSide.OPPONENT : UnitSide.ALLY),
        _ when flip => (int)UnitSide.ALLY,
        PartyType.Enemy => (int)UnitSide.OPPONENT,
        _ => -1,
    };

    /// <summary>An array when the unit is of several kinds.</summary>
    [Published]
    static DynValue UnitGetCharType(ILuaUnit? unit) => unit?.GetSkillHolder().CharTypes is [_, _, ..] types
        ? Table.Of(types.Select(static type => (int)type))
        : (int)(unit?.GetCharType() ?? 0);

    /// <summary>
    /// Type 0 means no weapon and reaches the script as nil, so scripts can test it directly.
    /// </summary>
    [Published]
    static EquipType? UnitGetWeaponType(ILuaUnit unit) =>
        unit.GetEquippedWeaponType() is not 0 and var type ? type : null;

    /// <summary>
    /// Tests for a weapon first, so that an unarmed unit gives nil and not the element of its
    /// normal attack.
    /// </summary>
    [Published]
    static ElementType? UnitGetWeaponElem(ILuaUnit unit) =>
        unit.GetEquippedWeaponType() != 0 ? unit.GetNormalAttackElement(0) : null;

    /// <summary>
    /// Whatever is equipped but isn't of an armor type gives nil as well.
    /// </summary>
    [Published]
    static EquipType? UnitGetArmorType(ILuaUnit unit) =>
        UIConst.IsArmorType(unit.GetEquippedArmorType()) ? unit.GetEquippedArmorType() : null;

    [Published]
    static int[]? UnitGetAccessoryElem(ILuaUnit unit) =>
        unit.GetEquippedAccessoryElements()?.Select(static element => (int)element).ToArray();

    /// <summary>
    /// This and the getters below share two helpers, which give 0 for an unknown id outside a
    /// process. Scripts get the final value unless they pass false.
    /// </summary>
    [Published] int UnitGetAtk(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Atk, final);
    [Published] int UnitGetDef(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Def, final);
    [Published] int UnitGetMag(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Mag, final);
    [Published] int UnitGetMdef(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Mdef, final);
    [Published] int UnitGetSpd(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Spd, final);
    [Published] int UnitGetCritical(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Critical, final);
    [Published] int UnitGetVit(int id, bool final = true) => GetUnitNowStatus(id, StatusType.Vit, final);
    [Published] int UnitGetMaxVit(int id, bool final = true) => GetUnitMaxStatus(id, StatusType.Vit, final);
    /// <summary>
    /// HP and MP as they stand have no final variant to choose, so these two getters always pass
    /// false; their maximums do offer the choice.
    /// </summary>
    [Published] int UnitGetHp(int id) => GetUnitNowStatus(id, StatusType.Hp, false);
    [Published] int UnitGetMaxHp(int id, bool final = true) => GetUnitMaxStatus(id, StatusType.Hp, final);
    /// <summary>
    /// MP is stored in finer steps than scripts see. The whole-number division drops a partly
    /// filled point, so a script never counts on MP that isn't complete.
    /// </summary>
    [Published] int UnitGetMp(int id) => GetUnitNowStatus(id, StatusType.Mp, false) / BattleUnitStatus.MpUnit;
    [Published]
    int UnitGetMaxMp(int id, bool final = true) => GetUnitMaxStatus(id, StatusType.Mp, final) / BattleUnitStatus.MpUnit;
    /// <summary>
    /// The tuple is evaluated from left to right, so the call fills mul before it is read as the
    /// second value.
    /// </summary>
    [Published] static (int, int) UnitGetSpdParam(BattleUnit unit) => (unit.BuffEffects.GetSpdParam(out var mul), mul);

    /// <param name="direct">Of the unit itself, even while a process works on a copy.</param>
    [Published]
    int UnitGetValue(int id, StatusType type, bool direct = false, bool final = true)
    {
        // Prefers the copy that the current process holds for this unit and falls back to the unit
        // itself if there is no process or no copy. Unlike the two helpers at the end, it doesn't
        // look at isProcess.
        var status = (direct ? null : ProcessWork.current?.GetUnitWork(id)?.stat) ?? GetUnitByID(id)?.GetStatusParam();
        var value = status is { } found ? ValueOf(found, type, final) : 0;
        // Both MP types are brought to the same whole points that UnitGetMp and UnitGetMaxMp give.
        return type is StatusType.Mp or StatusType.MaxMp ? value / BattleUnitStatus.MpUnit : value;
    }

    [Published] static int UnitGetSp(BattleUnit unit) => unit.GetNowStatus(StatusType.Ether, true);
    [Published] static bool UnitCanUseSpecial(ILuaUnit unit) => unit.IsEtherMax();
    [Published] static int UnitGetComboCount(ILuaUnit unit) => unit.GetComboCount();
    [Published]
    static (int, int) UnitGetChainCount(BattleUnit unit) => (unit.Status.TotalChainCount, unit.Status.MaxChainCount);
    [Published] static int UnitGetBreakTime(ILuaUnit unit) => unit.GetBreakTime();
    [Published] static int UnitGetBreakRemain(BattleUnit unit) => (int)unit.Status.BreakRemain;
    [Published] static int UnitGetBreakCount(BattleUnit unit) => unit.Status.BreakCount;

    // Older scripts still call these.
    [Published] static bool UnitCanAwake() => false;
    [Published("UnitDecSp", "UnitAddSp")] static int UnitEditSp() => 0;

    [Published]
    static Table UnitGetElemResists(ILuaUnit? unit, bool withBuffs = true)
    {
        if (unit == null) return [];
        var resists = unit.GetStatusParam().Status.ResistElem;
        // Adds what the buffs contribute to the resistances from the status; with withBuffs false
        // only the latter are given.
        if (withBuffs) unit.GetBuff().CombineElementResists(ref resists, UnitBuffBase.BattleBank);
        return ByKey(BattleConstants.ElementKeys, element => resists.GetValue((ElementType)element.key));
    }

    [Published]
    static Table UnitGetStatResists(ILuaUnit? unit, bool withBuffs = true)
    {
        if (unit == null) return [];
        var resists = unit.GetStatusParam().Status.ResistStat;
        if (withBuffs) unit.GetBuff().CombineBadStatusResists(ref resists, UnitBuffBase.BattleBank);
        // The keys come from a fixed list, so the table has an entry for each listed bad status,
        // whatever its value.
        return ByKey(BattleConstants.BadStatusKeys, status => resists.GetValue((BadStatusType)status.key));
    }

    [Published]
    static Table UnitGetBadStatus(BattleUnit? unit) =>
        unit == null
            ? []
            : ByKey(BattleConstants.BadStatusKeys, status => unit.Status.IsBadStatus((BadStatusType)status.key));

    /// <summary>
    /// Only names the unit and the kind of buff; the matching Push walks the buffs when the result
    /// goes to the script.
    /// </summary>
    [Published] static UnitBuffs UnitGetBuffs(BattleUnit unit) => new(unit, Debuffs: false);
    [Published] static UnitBuffs UnitGetDebuffs(BattleUnit unit) => new(unit, Debuffs: true);

    /// <summary>By attacker, then by element: the damage taken, or the number of hits.</summary>
    [Published]
    static Table UnitGetDamageInfo(BattleUnit? unit, int mode = 0)
    {
        Table attackers = [];
        if (unit == null) return attackers;
        foreach (var (key, record) in unit.Status.Memory.Damages)
        {
            var attacker = BattleDamageRecord.DecodeCompositKey(key, out var element);
            // The inner table is made when an attacker first turns up, and later keys of the same
            // attacker add to it. Damage of 120 by attacker 7 with element 1 and 80 with element 2
            // ends as one entry 7 holding 1 = 120 and 2 = 80.
            if (attackers[attacker].Table is not { } elements) attackers[attacker] = elements = [];
            // Zero values are left out, so a script finds nil for them, and an attacker may have
            // an empty table.
            if ((mode == CountHits ? record.count : record.damage) is > 0 and var value) elements[(int)element] = value;
        }
        return attackers;
    }

    /// <summary>The newest first: the skill's type, index and slot, its target, and when it was used.</summary>
    [Published]
    static Table UnitGetActionHistory(BattleUnit? unit, int skillType = 0)
    {
        if (unit == null) return [];
        // Any type below 1 means the whole history. ActionsOf may give null, which becomes an
        // empty table below.
        var history = skillType < 1 ? unit.Status.Memory.Actions : unit.Status.Memory.ActionsOf(skillType);
        return Table.Of(Enumerable.Reverse(history ?? []).Select(static DynValue (action) =>
            Table.Of(action.skillType, action.skillIndex + 1, action.skillSlot + 1, action.uid, action.time)));
    }

    /// <summary>
    /// While a process runs, its own numbers count, so a script sees what the process has worked
    /// out so far and not the unit's state outside it.
    /// </summary>
    int GetUnitNowStatus(int id, StatusType type, bool final) => isProcess && ProcessWork.current is { } work
        ? work.GetUnitNowStatus(id, type, final)
        : GetUnitByID(id)?.GetNowStatus(type, final) ?? 0;

    int GetUnitMaxStatus(int id, StatusType type, bool final) => isProcess && ProcessWork.current is { } work
        ? work.GetUnitMaxStatus(id, type, final)
        : GetUnitByID(id)?.GetMaxStatus(type, final) ?? 0;
}
