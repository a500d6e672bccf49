using System.Text.RegularExpressions;
using LuaNative;
using Tessary.Battle;
using Tessary.Battle.Process;
using Tessary.Battle.Unit;
using Tessary.Lua;
using Vantrel.Content.Build;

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

    public static IEnumerable<ContentException> Run(World world)
    {
        var file = Path.Combine(world.Folder, ReadMe);
        if (!File.Exists(file)) yield break;
        var missing = Functions.ToHashSet();
        foreach (var (index, line) in File.ReadLines(file).Index())
            if (FunctionLine().Match(line) is { Success: true } match && !missing.Remove(match.Groups[1].Value))
                yield return new ContentException(file, index + 1, $"scripts have no function {match.Groups[1].Value}");
        foreach (var function in missing)
            yield return new ContentException(file, 0, $"the line of {function} is missing");
    }

    [GeneratedRegex(@"^\| `(\w+\(.*?\))` \|")]
    private static partial Regex FunctionLine();
}
