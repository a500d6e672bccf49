/*
 * Checks Lua scripts against the functions that the game offers them, the master tables and each
 * other. One Run compares the README's list of functions with the real one; the other parses the
 * scripts, works out which functions each can reach through its runner and its libraries, and
 * checks every call and its ids. CheckNames and CheckGuests come after that, because they need all
 * scripts at once: a name asked for in one may be answered in another. Unknown and FaultOf word
 * the mistakes of single calls.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// Scripts call what there is, with ids that there are. Authors know a function from the README, so that has them all.
/// </summary>
static partial class ScriptCheck
{
    const string Script = ".lua", Library = "Common", Guest = "AddNpc";

    /// <summary>Guests beyond them wait to be called.</summary>
    const int Places = 4;

    /// <summary>What else a script finds: Lua's own, and the sandbox's.</summary>
    static readonly string[] always =
    [
        .. "assert error exit getTime getmetatable ipairs load next pairs pcall print random rawequal".Split(' '),
        .. "rawget rawlen rawset require select setmetatable tonumber tostring type warning xpcall".Split(' '),
    ];

    /// <summary>What a function's parameter names a row of.</summary>
    static readonly Dictionary<string, string> tables = new()
    {
        ["adventureID"] = "ADVENTURE_MST", ["bgID"] = "BATTLE_BG_MST", ["buffID"] = "BUFF_MST",
        ["effectID"] = "EFFECT_MST", ["npcID"] = "NPC_MST", ["processID"] = "PROCESS_MST", ["reqNo"] = "SOUND_MST",
        ["skillID"] = "SKILL_MST", ["terrainID"] = "TERRAIN_EFFECT_MST", ["textID"] = "UI_MSG_MST",
    };

    const string ReadMe = "archives/lua/README.md";

    public static IReadOnlyList<string> Functions => ScriptRunner.Any.Functions;

    /// <summary>
    /// Splits a signature such as "Foo(a, [b])" into the name Foo and the parameters a and [b]. A
    /// lookup keeps several signatures of one name, and gives an empty sequence for names it
    /// doesn't have.
    /// </summary>
    static readonly ILookup<string, string[]> parameters = Functions.ToLookup(
        static function => function.Split('(')[0], static function => function.TrimEnd(')').Split('(')[1].Split(", "));

    /// <summary>
    /// Compares whole signatures, so a parameter renamed on one side gives two mistakes: the line
    /// is unknown, and the function is missing. Without the README there is nothing to compare.
    /// </summary>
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

    public static IEnumerable<ContentException> Run(World world, MasterTables master)
    {
        var scripts = world.Files.Where(static file => file.Extension == Script)
            .Select(static file => (File: file, Calls: new LuaCalls(file.Text))).ToList();
        // A world of tables alone tells nothing of what scripts do with them.
        if (scripts.Count == 0) yield break;
        var libraries = scripts.Where(static script => script.File.Stem.EndsWith(Library, StringComparison.Ordinal))
            .ToDictionary(static script => script.File.Stem, static script => script.Calls);
        var runners = ScriptRunner.Of(master);
        foreach (var (file, calls) in scripts)
        {
            if (calls.Libraries.FirstOrDefault(library => !libraries.ContainsKey(library.Name)) is { Line: > 0 } odd)
            {
                yield return new ContentException(file.Place, odd.Line,
                    $"no library is called {odd.Name}" + Likeness.Hint(odd.Name, libraries.Keys));
                // The rest of this script is skipped, since calls to functions of the missing
                // library would all be reported as unknown.
                continue;
            }
            // Scripts that no runner claims, such as libraries, are checked against the general
            // one.
            var runner = runners.GetValueOrDefault(file.Stem, ScriptRunner.Any);
            var known = KnownTo(calls, runner, libraries);
            // A call to a known function has its ids checked; any other is a mistake in itself,
            // and Unknown finds the reason.
            foreach (var (function, line, arguments) in calls.All())
                if ((known.Contains(function) ? FaultOf(function, arguments, file.Stem, master)
                    : Unknown(function, runner, known, libraries)) is { } fault)
                    yield return new ContentException(file.Place, line, fault);
            // The first library that reads fields of this function decides which ones exist. If
            // none reads any, the fields can't be judged and pass.
            foreach (var (function, field, line) in calls.GivenFields())
                if (libraries.Values.Select(library => library.FieldsOf(function))
                    .FirstOrDefault(static read => read.Count > 0) is { } read && !read.Contains(field))
                    yield return new ContentException(file.Place, line,
                        $"{function} doesn't know {field}" + Likeness.Hint(field, read));
        }
        var mistakes = CheckNames(scripts, runners).Concat(CheckGuests(master,
            scripts.Where(static script => script.Calls.All().Any(static call => call.Function == Guest))
                .Select(static script => script.File.Stem)));
        foreach (var mistake in mistakes) yield return mistake;
    }

    /// <summary>Functions that are called by name: by what runs the script, and by units in the quest's.</summary>
    static IEnumerable<ContentException> CheckNames(
        List<(SourceFile File, LuaCalls Calls)> scripts, Dictionary<string, ScriptRunner> runners)
    {
        var asked = scripts.SelectMany(static script => script.Calls.TextsGivenTo("CallQuestFunc", "InvokeQuestFunc")
            .Select(name => (script.File, name.Text, name.Line))).ToList();
        // Only scripts run by a quest can answer, and they are taken together: a name passes if
        // any one of them has it.
        var answers = scripts.Where(script => runners.GetValueOrDefault(script.File.Stem) is { IsQuest: true })
            .SelectMany(static script => script.Calls.Functions.Select(static function => function.Name)).ToHashSet();
        foreach (var (file, name, line) in asked)
            if (!answers.Contains(name))
                yield return new ContentException(file.Place, line,
                    $"no quest's script has a function {name}" + Likeness.Hint(name, answers));
        // Scripts without a runner of their own are left out, as their functions are there for
        // others to call.
        foreach (var (file, calls) in scripts)
            if (runners.TryGetValue(file.Stem, out var runner))
                foreach (var (name, line) in calls.Functions)
                {
                    // A function is in use if the runner calls it, if its own script does, or if
                    // any script asks for it by name.
                    if (runner.Hooks.Contains(name) || calls.Uses(name) || asked.Exists(call => call.Text == name))
                        continue;
                    var hint = Likeness.Hint(name, runner.Hooks);
                    // An unused function alone is no mistake. It is reported if its name resembles
                    // a hook, which suggests a typing error, or if it begins with On in a quest's
                    // script.
                    if (hint.Length > 0 || runner.IsQuest && name.StartsWith("On", StringComparison.Ordinal))
                        yield return new ContentException(file.Place, line, $"nothing calls {name}{hint}");
                }
    }

    /// <summary>
    /// Guests are parted by @, and each begins with its place. In "0:12@4:15" the second stands at
    /// 4, so the quest's script has to call AddNpc.
    /// </summary>
    static IEnumerable<ContentException> CheckGuests(MasterTables master, IEnumerable<string> calling) =>
        from quest in master["QUEST_MST"]
        from guest in quest["NPC_INFO"].Split('@')
        where int.TryParse(guest.Split(':')[0], out var place) && place >= Places
            && !calling.Contains(ScriptRunner.QuestScriptOf(quest, master))
        select quest.Mistake(
            $"NPC_INFO: the places are 0 to {Places - 1}; who stands beyond them comes when the script calls {Guest}");

    /// <summary>With what its libraries have, and theirs.</summary>
    static HashSet<string> KnownTo(LuaCalls script, ScriptRunner runner, Dictionary<string, LuaCalls> libraries)
    {
        var known = parameters.Select(static function => function.Key).Where(runner.Knows).Concat(always).ToHashSet();
        var read = new HashSet<LuaCalls>();
        var open = new Stack<LuaCalls>([script]);
        while (open.TryPop(out var next))
        {
            // Libraries may require each other; a script already read is passed over, or the loop
            // would never end.
            if (!read.Add(next)) continue;
            known.UnionWith(next.Meant);
            foreach (var (name, _) in next.Libraries)
                if (libraries.TryGetValue(name, out var library)) open.Push(library);
        }
        return known;
    }

    /// <summary>
    /// The order matters: a function that exists but is closed to this runner comes first, then one
    /// that a library has, and only then a guess at a similar name.
    /// </summary>
    static string Unknown(
        string function, ScriptRunner runner, HashSet<string> known, Dictionary<string, LuaCalls> libraries) =>
        parameters.Contains(function) ? $"{runner.Owner} script can't call {function}"
        : libraries.FirstOrDefault(library => library.Value.Meant.Contains(function)).Key is { } home
            ? $"{function} needs the line: require \"{home}\""
            : $"no function is called {function}" + Likeness.Hint(function, known);

    /// <summary>
    /// Pairs arguments with parameters by position and stops at the shorter list. Brackets around
    /// optional parameters are trimmed to find their table. Functions of Lua or of libraries have
    /// no parameters here and give no fault. The phase is looked at only when the ids are in order.
    /// </summary>
    static string? FaultOf(string function, List<int?> arguments, string script, MasterTables master) =>
        parameters[function].SelectMany(names => names.Zip(arguments))
            .Select(argument => CheckId(argument.First.Trim('[', ']'), argument.Second, master))
            .FirstOrDefault(static fault => fault is not null)
        ?? (function == "ChangePhase" && arguments is [{ } phase, ..] ? CheckPhase(phase, script, master) : null);

    /// <summary>
    /// An argument without a known number is null and can't be checked; 0 passes too, as do
    /// parameters that name no table.
    /// </summary>
    static string? CheckId(string parameter, int? id, MasterTables master) =>
        id is null or 0 || !tables.TryGetValue(parameter, out var table) || master.Has(table, id.Value)
            ? null
            : $"{table} has no row {id}";

    /// <summary>Of the quests that have this script.</summary>
    static string? CheckPhase(int number, string script, MasterTables master) =>
        (from quest in master["QUEST_MST"]
         where ScriptRunner.QuestScriptOf(quest, master) == script
         where !master["QUEST_PHASE_MST"].Any(phase => phase.Number("PHASE_NO") == number
            && phase.Number("QUEST_PHASE_GROUP_ID") == quest.Number("QUEST_PHASE_GROUP_ID"))
         select $"quest {quest["QUEST_ID"]} has no phase {number}").FirstOrDefault();

    /// <summary>
    /// Matches a table row that begins with a signature in backticks, and captures the signature
    /// with its parameters.
    /// </summary>
    [GeneratedRegex(@"^\| `(\w+\(.*?\))` \|")]
    private static partial Regex FunctionLine();
}
