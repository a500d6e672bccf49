/*
 * Sorts the game's Lua scripts by what runs them, so that a check can ask which functions a script
 * may call and which of its own get called. Four runners are put together from the function lists
 * that LuaBinder describes, and a fifth unites three of them for scripts without a known runner.
 * Of follows the master tables' resource ids to script names and gives each name its runner.
 */
using LuaNative;
using Tessary.Battle;
using Tessary.Battle.Process;
using Tessary.Battle.Unit;
using Tessary.Lua;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>What runs a script: it has functions for it, and calls others by their names.</summary>
sealed record ScriptRunner(string Owner, string[] Functions, string[] Hooks)
{
    const string FileColumn = "FILE_NAME";

    /// <summary>
    /// Static fields are set in the order of the text, so these lists must stay above the runners
    /// that spread them, and those above Any.
    /// </summary>
    static readonly string[] battle = [.. LuaBinder.Describe<BattleAIBaseLuaExecuter>()],
        processes = [.. battle, .. LuaBinder.Describe<ProcessBaseLuaExecuter>()];

    static readonly ScriptRunner
        unit = new("a unit's", [.. battle, .. LuaBinder.Describe<BattleAILuaExecuter>()],
            ["start", BattleAILuaExecuter.OnNewWaveFuncName, "update"]),
        quest = new("a quest's", [.. LuaBinder.Describe<QuestLuaExecuter>()],
        [
            "start", nameof(QuestLuaExecuter.OnNewPhase), nameof(QuestLuaExecuter.OnEndPhase),
            nameof(QuestLuaExecuter.OnBattleWaveIn), nameof(QuestLuaExecuter.OnBattleWaveOut),
        ]),
        condition = new("the conditions'", processes, []),
        process = new("the processes'", [.. processes, .. LuaBinder.Describe<ProcessLuaExecuter>()], []);

    /// <summary>For libraries, and for scripts that no table names.</summary>
    public static readonly ScriptRunner Any =
        new("", [.. process.Functions.Union(unit.Functions).Union(quest.Functions)], []);

    /// <summary>By the scripts' names.</summary>
    public static Dictionary<string, ScriptRunner> Of(MasterTables master)
    {
        var runners = new Dictionary<string, ScriptRunner> { ["process"] = process, ["condition"] = condition };
        // An id without a row in RESOURCE_MST ends up under the empty name.
        foreach (var table in (string[])["MONSTER_MST", "NPC_MST", "UNIT_DRESS_MST"])
            foreach (var row in master[table]) runners[ScriptOf(row, "AI_RESOURCE_ID", master)] = unit;
        // Quests come last: a script that a unit names as well counts as a quest's.
        foreach (var row in master["QUEST_MST"]) runners[QuestScriptOf(row, master)] = quest;
        return runners;
    }

    public static string QuestScriptOf(WrittenRow quest, MasterTables master) =>
        ScriptOf(quest, "BATTLE_SCRIPT_ID", master);

    /// <summary>
    /// Compares only what stands before the bracket, with case: a line "Wait(seconds)" answers to
    /// "Wait".
    /// </summary>
    public bool Knows(string function) => Functions.Any(line => line.Split('(')[0] == function);

    public bool IsQuest => this == quest;

    static string ScriptOf(WrittenRow row, string column, MasterTables master) =>
        Path.GetFileNameWithoutExtension(master.Find("RESOURCE_MST", row.Number(column))?[FileColumn] ?? "");
}
