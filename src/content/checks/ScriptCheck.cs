using System.Text.RegularExpressions;
using LuaNative;
using Tessary.Battle;
using Tessary.Battle.Process;
using Tessary.Battle.Unit;
using Tessary.Lua;

namespace Vantrel.Content.Checks;

/// <summary>Authors know a function of the scripts from its README, so that has them all, as they are.</summary>
static partial class ScriptCheck
{
    const string ReadMe = "archives/lua/README.md";

    public static IReadOnlyList<string> Functions { get; } =
    [
        .. LuaBinder.Describe<BattleAIBaseLuaExecuter>(), .. LuaBinder.Describe<BattleAILuaExecuter>(),
        .. LuaBinder.Describe<ProcessBaseLuaExecuter>(), .. LuaBinder.Describe<ProcessLuaExecuter>(),
        .. LuaBinder.Describe<QuestLuaExecuter>(),
    ];

    /// <exception cref="ContentException">A function is missing, has other arguments, or is no more.</exception>
    public static void Run(string worldFolder)
    {
        var file = Path.Combine(worldFolder, ReadMe);
        if (!File.Exists(file)) return;
        var missing = Functions.ToHashSet();
        var strangers = new List<(string Function, int Line)>();
        foreach (var (index, line) in File.ReadLines(file).Index())
            if (FunctionLine().Match(line) is { Success: true } match && !missing.Remove(match.Groups[1].Value))
                strangers.Add((match.Groups[1].Value, index + 1));
        if (strangers is [var (stranger, place), ..])
            throw new ContentException(file, place, $"scripts have no function {stranger}");
        if (missing.Count > 0) throw new ContentException(file, 0, $"the line of {missing.First()} is missing");
    }

    [GeneratedRegex(@"^\| `(\w+\(.*?\))` \|")]
    private static partial Regex FunctionLine();
}
