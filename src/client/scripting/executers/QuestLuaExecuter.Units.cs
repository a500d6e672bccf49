/*
 * Lets a quest's script list, add, remove and move units, and have them use skills and processes.
 * Within a battle the work goes to its roster or to the unit itself. NPCs can also be set before
 * there is a battle: SetNpcVisible then writes to the setup data of the next one, and AddNpc and
 * RemoveNpc both rely on it. The two skill methods meet in Play, which enters the skill as a
 * decision of the unit.
 */
using LuaNative;
using Tessary.Battle;
using Tessary.Battle.Process;
using Tessary.Common.Rindle;

namespace Tessary.Lua;

// How a quest's script moves units. Durations are frames; a direction of −1 leaves a unit as it stands.
public sealed partial class QuestLuaExecuter
{
    /// <summary>
    /// One second, at the 60 frames a second that ChangePhase counts with.
    /// </summary>
    const int UsualFrames = 60;
    const int KeepDirection = -1;

    /// <param name="side">1 for the enemies, 2 for the player's units, 0 for both.</param>
    /// <param name="filter">1 or 2 to have the fallen, too.</param>
    [Published]
    static int[]? GetUnits(BattleManager? battle, BattleAIBaseLuaExecuter.UnitSide side, int filter)
    {
        // Null for a side that isn't served here, as against the empty list when there is no
        // battle.
        if (side == BattleAIBaseLuaExecuter.UnitSide.OWN) return null;
        if (battle == null) return [];
        // Each party is left out only when the other one is named, so 0 takes both, with the
        // enemies first.
        var enemies = side != BattleAIBaseLuaExecuter.UnitSide.ALLY ? battle.EnemyParty.UnitList : [];
        var players = side != BattleAIBaseLuaExecuter.UnitSide.OPPONENT ? battle.PlayerParty.UnitList : [];
        return [.. from unit in enemies.Concat(players)
            where filter is 1 or 2 || unit.IsAlive() select unit.GetUniqueID()];
    }

    [Published]
    static int GetOperationUnit(BattleManager battle) =>
        battle.GetLuaOperationUnit() is BattleUnit unit ? unit.GetUniqueID() : 0;

    [Published]
    int AddNpc(int npcID, int unitIndex)
    {
        // Raised whatever comes of the call, even if the NPC has no slot and the result is 0.
        waitBattlePhase = true;
        return SetNpcVisible(npcID, true, unitIndex);
    }

    [Published]
    static void AppearNpc(BattleManager battle, int unitID, AppearType showType, int duration = UsualFrames) =>
        battle.Roster.AppearUnit(unitID, showType, KeepDirection, duration);

    [Published]
    static void RemoveNpc(
        BattleManager? battle, int npcID, AppearType hideType, int dir = KeepDirection, int duration = UsualFrames,
        bool removeParty = true)
    {
        // A negative key means that the NPC has no slot; 0 is a valid one.
        if (BattleUtils.GetNpcKey(npcID) is not (>= 0 and var slot)) return;
        // With no battle, or when the roster reports that it removed nothing, the NPC is hidden
        // through SetNpcVisible instead. The way of leaving and its duration don't count then.
        if (battle == null || !battle.Roster.RemovePlayerUnit(slot, hideType, dir, duration, removeParty))
            SetNpcVisible(npcID, false, 0);
    }

    [Published]
    static int AddEnemy(BattleManager battle, int monsterIndex, AppearType showType, int duration = UsualFrames) =>
        battle.Roster.AddEnemyUnit(monsterIndex, showType, duration);

    [Published]
    static void RemoveEnemy(
        BattleManager battle, int unitID, AppearType hideType, int dir = KeepDirection, int duration = UsualFrames,
        bool removeParty = true) => battle.Roster.RemoveEnemyUnit(unitID, hideType, dir, duration, removeParty);

    [Published]
    static void ReplaceEnemyUnit(BattleManager battle, int unitID, int monsterIndex, bool keepCurrentParam = false) =>
        battle.Roster.ReplaceEnemyUnit(unitID, monsterIndex, keepCurrentParam);

    [Published]
    static void UnitPlaySkill(BattleManager battle, BattleUnit unit, SkillType skillType, int slot, BattleUnit? target)
    {
        // Scripts count slots from 1 and GetBattleSkill from 0, so slot 1 asks for 0. Without a
        // skill there, the unit does nothing.
        if (BattleUtils.GetBattleSkill(unit, skillType, slot - 1) is { } skill) Play(battle, unit, skill, target);
    }

    /// <summary>Any skill that has been preloaded.</summary>
    [Published]
    static void UnitPlaySkillDirect(BattleManager battle, BattleUnit unit, int skillID, LuaArg _, BattleUnit? target)
    {
        // Without a loaded timeline the call is dropped, so PreloadSkill has to come first and be
        // finished.
        if (AssetManager.Instance.GetSkillTimeline(skillID, true) != null)
            Play(battle, unit, new(MstManager.Instance.GetSkillMst(skillID), 1, 0), target);
    }

    [Published]
    static void UnitMotion(BattleUnit unit, AnimationType anime, bool loop = false, bool chain = false)
    {
        if (chain) unit.Rindle.PlayChainAnime(anime, loop);
        else unit.Rindle.PlayAnime(anime, loop);
    }

    [Published] static void UnitDirection(BattleUnit unit, DirectionType dir) => unit.ChangeDirection(dir, true);
    [Published]
    static void UnitMove(BattleUnit unit, int x, int z, int duration) => unit.Movement.ScriptMove(x, z, duration);

    /// <summary>The unit does it to itself.</summary>
    [Published(Arguments = "unit, processID, value, …")]
    void ExecProcess(BattleManager battle, BattleUnit unit, int processID, LuaArg values)
    {
        // A table gives as many parameters as it has numbers, so {5, 7} gives two; loose values
        // are read from MAX_PARAMS places in a row. The copy by ToArray is needed because
        // GetIntParams returns a view of a shared buffer, which a script run by the process would
        // overwrite with its own values.
        var parameters = _script.GetType(values.Index) == LuaScript.LUATYPE.TABLE
            ? ProcessLuaExecuter.GetIntParams(_script, values.Index).ToArray()
            : [.. Enumerable.Range(values.Index, ProcessWork.MAX_PARAMS).Select(ReadInt)];
        ProcessUtils.ExecProcess(battle, unit, unit, processID, parameters);
        battle.LogMng.ProcLogForUnit(unit, 0);
    }

    /// <summary>
    /// Null without a battle, or when the id belongs to no BattleUnit.
    /// </summary>
    [Argument]
    BattleUnit? ReadUnit(int index) =>
        Battle != null && Battle.GetUnitByID(ReadInt(index)) is BattleUnit unit ? unit : null;

    /// <summary>
    /// Without a target, the unit's present one is taken. Each call draws a new PUID and a new
    /// random value for the log.
    /// </summary>
    static void Play(BattleManager battle, BattleUnit unit, BattleSkill skill, BattleUnit? target) =>
        unit.Intent.LogApplyActionDecision(
            target != null ? target : unit.TargetUnit, skill, battle.TimeLineMng.GetNewPUID(), battle.LogMng.MakeRand(),
            true);

    /// <returns>The id that the unit has, or will have in the next battle.</returns>
    static int SetNpcVisible(int npcID, bool visible, int unitIndex)
    {
        // 0 tells that there is no such slot, which is why ids made from slots start at 1.
        if (BattleUtils.GetNpcKey(npcID) is not (>= 0 and var slot)) return 0;
        if (Battle != null)
        {
            if (visible) return Battle.Roster.AddPlayerUnit(slot, unitIndex);
            // The party keeps its member here, whatever RemoveNpc was told, as the last argument
            // is false.
            Battle.Roster.RemovePlayerUnit(slot, 0, KeepDirection, UsualFrames, false);
            return 0;
        }
        var party = DataManager.Instance.BattleSetupInfo!.UserInfo[0].UserUnit.UnitInfoList;
        // "with" makes a changed copy, so it has to be stored back in the list. Hiding keeps the
        // old unit index.
        party[slot] = party[slot] with { Visible = visible, UnitIndex = visible ? unitIndex : party[slot].UnitIndex };
        // Slot 2 gives id 3. It is returned after hiding, too, but RemoveNpc ignores it.
        return slot + 1;
    }
}
