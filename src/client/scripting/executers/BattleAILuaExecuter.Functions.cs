/*
 * Turns a unit script's calls into entries of the battle's log and into calls on LuaGlobal and
 * QuestLuaExecuter. UnitAction and UnitSkillAction look the skill up, lock an opponent through
 * Face, check use and cost, and leave the entry to Decide; the moves write theirs directly. All of
 * these act for ownUnit, which must be a BattleUnit, or nothing is written. Values for other
 * scripts go through LuaGlobal under a number and a name, and arguments for the quest's script are
 * gathered by GetParameters.
 */
using LuaNative;
using Tessary.Lua;

namespace Tessary.Battle.Unit;

// What only a unit's script may do: act, move, and talk to the other scripts.
public sealed partial class BattleAILuaExecuter
{
    /// <summary>
    /// The reasons add up, so a script tests single bits: a unit held by its status and by a
    /// process gets 1 + 4 = 5, and 0 means that nothing hinders it.
    /// </summary>
    [Flags]
    enum Hindrance { None = 0, ByStatus = 1, ByBadStatus = 2, ByProcess = 4, ByOption = 8 }

    const int MaxPathPoints = 16;

    /// <summary>
    /// Read anew at each use, because LuaGlobal clears its Instance when it is destroyed.
    /// </summary>
    [Context] static LuaGlobal? Shared => LuaGlobal.Instance != null ? LuaGlobal.Instance : null;

    [Context] static QuestLuaExecuter? Quest => QuestLuaExecuter.Instance != null ? QuestLuaExecuter.Instance : null;

    /// <summary>1 when the unit will use the skill.</summary>
    [Published]
    int UnitAction(BattleManager battle, BattleUnit target, SkillType type, int index, bool ignoreCost = false)
    {
        // Leaves before Face, so asking for a skill that the unit lacks doesn't change its locked
        // target.
        if (ownUnit is not BattleUnit own || GetUnitSkill(own, (int)type, index) is not { } skill) return 0;
        Face(own, target);
        // The target is locked by now, so a refusal here still leaves the unit aiming at it.
        // ignoreCost lifts only the price, or the full ether for a special; CanUseSkill and
        // CanUseMagic hold regardless. A type not listed is refused.
        var allowed = type switch
        {
            SkillType.SkillTypeNorm => own.CanUseSkill(skill) && (ignoreCost || skill.CheckCost()),
            SkillType.SkillTypeMagic => own.CanUseMagic() && (ignoreCost || own.Status.CheckMp(skill)),
            SkillType.SkillTypeCast => own.CanUseMagic() && (ignoreCost || skill.CheckCost()),
            SkillType.SkillTypeAttack => ignoreCost || skill.CheckCost(),
            SkillType.SkillTypeSpecial => ignoreCost || own.IsEtherMax(),
            _ => false,
        };
        return allowed ? Decide(battle, own, target, skill, ignoreCost) : 0;
    }

    [Published]
    int UnitSkillAction(BattleManager battle, BattleUnit target, int slot, bool ignoreCost = false)
    {
        if (ownUnit is not BattleUnit own || GetUnitSkill(own, slot, null) is not { } skill) return 0;
        var allowed = (SkillType)skill.SkillType switch
        {
            SkillType.SkillTypeNorm => own.CanUseSkill(skill),
            SkillType.SkillTypeMagic => own.Status.CheckMp(skill),
            SkillType.SkillTypeCast => own.CanUseMagic(),
            _ => true,
        };
        if (!allowed) return 0;
        // Locks between the two checks: a skill refused above leaves the aim alone, while one that
        // merely costs too much still changes it.
        Face(own, target);
        return ignoreCost || skill.CheckCost() ? Decide(battle, own, target, skill, ignoreCost) : 0;
    }

    [Published]
    static Hindrance UnitCanAction(BattleUnit unit, SkillType type)
    {
        unit.Commands.CanActionBySkillType(type, out var byStatus, out var byBadStatus, out var byProcess,
            out var byOption);
        return (byStatus ? Hindrance.ByStatus : 0) | (byBadStatus ? Hindrance.ByBadStatus : 0)
            | (byProcess ? Hindrance.ByProcess : 0) | (byOption ? Hindrance.ByOption : 0);
    }

    [Published]
    void UnitTypeMove(BattleManager battle, BattleUnit target, int access, int distance)
    {
        if (ownUnit is BattleUnit own) battle.LogMng.CreateTypeMoveLog(own, subUnitId, target, access, distance);
    }

    [Published]
    void UnitFreeMove(BattleManager battle, int x, int z)
    {
        if (ownUnit is BattleUnit own) battle.LogMng.CreateFreeMoveLog(own, subUnitId, x, z);
    }

    /// <param name="points">Tables with an "x" and a "z".</param>
    [Published]
    void UnitPathMove(BattleManager battle, LuaArg points, int speed)
    {
        // Flattens the points to x, z, x, z: three points give six numbers, and that six is the
        // length handed to the log. Entries that aren't tables are dropped before the limit
        // counts, and points past the sixteenth are ignored.
        var nodes = _script.GetTable(points.Index).Select(static pair => pair.Value.Table).OfType<Table>()
            .Take(MaxPathPoints).SelectMany(static point => new[] { point["x"].Integer, point["z"].Integer }).ToArray();
        if (ownUnit is BattleUnit own) battle.LogMng.CreatePathMoveLog(own, subUnitId, nodes, nodes.Length, speed);
    }

    [Published]
    static DynValue? UnitGetGlobalParam(LuaGlobal shared, int key, string name) => shared.GetAIGlobalParam(key, name);
    [Published]
    static Table? UnitGetGlobalParamToTable(LuaGlobal shared, int key) => shared.GetAIGlobalParamToTable(key);
    [Published] static void UnitRemoveGlobalParam(LuaGlobal shared, int key) => shared.RemoveAIGlobalParam(key);
    /// <summary>
    /// Marks the whole table under the key, not one name. SaveAIGlobalParam clears the marks, so a
    /// script has to set its mark again before each save that the table should outlive.
    /// </summary>
    [Published]
    static void UnitKeepGlobalParam(LuaGlobal shared, int key, bool keep) => shared.SetAIGlobalParamKeep(key, keep);

    /// <summary>
    /// What can't be converted is stored as nil. A value that would exceed LuaGlobal's limits is
    /// left out, and the script gets no answer to tell it so.
    /// </summary>
    [Published]
    void UnitSetGlobalParam(LuaGlobal shared, int key, string name, LuaArg value) =>
        shared.SetAIGlobalParam(key, name, _script.StackToDynValue(value.Index) ?? DynValue.Nil);

    /// <summary>Runs a function of the quest's script and answers what that does.</summary>
    [Published(Arguments = "name, …")]
    object? CallQuestFunc(QuestLuaExecuter quest, string name, LuaArg rest) =>
        quest.ExecuteCallback(name, GetParameters(rest.Index)) ? quest.RetrieveValue() : null;

    /// <summary>
    /// Answers only what InvokeCallback reports; a script that needs the function's own result uses
    /// CallQuestFunc.
    /// </summary>
    [Published(Arguments = "name, …")]
    bool InvokeQuestFunc(QuestLuaExecuter quest, string name, LuaArg rest) =>
        quest.InvokeCallback(name, GetParameters(rest.Index));

    /// <summary>An opponent that the script picks becomes the unit's own, whatever comes of the action.</summary>
    static void Face(BattleUnit own, BattleUnit target)
    {
        // A target of the unit's own party, as for a heal, leaves the locked opponent in place.
        if (target.GetPartyType() != own.GetPartyType()) own.Aim.SetLockedTarget(target);
    }

    int Decide(BattleManager battle, BattleUnit own, BattleUnit target, BattleSkill skill, bool ignoreCost)
    {
        // Playback writes no decision and takes no new PUID, yet the answer stays 1, so the script
        // branches as it does in a live battle.
        if (!battle.IsPlayback)
            battle.LogMng.CreateActionDecisionLog(
                own, subUnitId, own.Direction, target, skill.RUID, battle.TimeLineMng.GetNewPUID(), ignoreCost);
        return 1;
    }

    /// <summary>
    /// Takes the stack from start to its top: with 4 values and start 2, those at 2 and 3. When the
    /// script passes nothing more, start may lie beyond the top; Math.Max then gives an empty
    /// array, where Range would throw on a negative count.
    /// </summary>
    object?[] GetParameters(int start) =>
        [.. Enumerable.Range(start, Math.Max(_script.GetStackCount() - start, 0)).Select(GetStackValue)];
}
