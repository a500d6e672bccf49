/*
 * Gathers checks that need only the master tables into one sequence of mistakes. Run calls the
 * private checks here and the Run methods of other check classes, then joins their results in the
 * order of its array. Each check reads cells by column name through MasterTables and turns an
 * offending row into a ContentException that is returned, not thrown, so one run can list many
 * mistakes. The checks share no state that changes here, and most do their work only while the
 * caller enumerates.
 */
using System.Text.RegularExpressions;
using Tessary.Battle.Common;
using Tessary.Constants.Game;
using Tessary.Master;
using Tessary.UI;
using Vantrel.Content.Sheets;
using static Tessary.DefineMstConst;

namespace Vantrel.Content.Checks;

/// <summary>
/// Finds in the master tables what would stop the game or keep it waiting: rows that aren't there, cells that it can't
/// read, settings that it can't do without.
/// </summary>
public static class MasterCheck
{
    /// <summary>The search passes on no more of a second id.</summary>
    const int MaxSecondary = ushort.MaxValue;

    /// <summary>Read as whole numbers without a way out.</summary>
    static readonly string[] numbers =
    [
        DEFINE_BGM_AREA_MAP, DEFINE_BGM_ARENA_TOP, DEFINE_BGM_BATTLE_WIN, DEFINE_BGM_HOME, DEFINE_BGM_RESULT,
        DEFINE_COST_UP_USE_CNT, DEFINE_CYCLE_HOME_MARGIN_SEC, DEFINE_DIAMOND_POSSESSION_LIMIT,
        DEFINE_ENCOUNT_SPIRIT_INFO, DEFINE_FRIEND_CNT_ADD_UNIT, DEFINE_FRIEND_POINT_GIFT, DEFINE_FRIEND_POINT_HELPER,
        DEFINE_FRIEND_POINT_OTHERS, DEFINE_FRIEND_POINT_POSSESSION_LIMIT, DEFINE_INITIAL_QUEST_ID,
        DEFINE_INITIAL_WORLD_ID, DEFINE_OPTION_BATTLE_DEFAULT, DEFINE_OPTION_SOUND_DEFAULT,
        DEFINE_REINFORCEMENT_NORM_DISP_CNT, DEFINE_SKILL_COST_LIMIT, DEFINE_SWITCHING_TIME_OF_THE_DAY,
        DEFINE_TUTORIAL_GACHA_DETAIL_ID, DEFINE_TUTORIAL_UNIT_ID, DEFINE_UNIT_DECK_MAX_UNIT_CNT,
        DEFINE_ZEL_POSSESSION_LIMIT,
    ];

    /// <summary>Features whose switch the battle reads as a number.</summary>
    static readonly int[] switchedFeatures = [4, 9];

    /// <summary>
    /// Building the array only calls the checks. Those made of iterators or queries look at rows as
    /// the result is read, whereas CheckLeagues decides at once. Reading the result twice does the
    /// deferred work twice.
    /// </summary>
    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        IEnumerable<ContentException>[] checks =
        [
            WordCheck.Run(master), CheckSecondaryIds(master), CheckDefines(master), CheckFeatures(master),
            CheckGrowth(master), CheckExplanations(master), CheckSoundGroups(master),
            CheckProcesses(master), CheckWearing(master), BoardCheck.Run(master), TextCheck.Run(master),
            RoomCheck.Run(master), SwitchCheck.Run(master), DrawCheck.Run(master), FeatCheck.Run(master),
            OnceCheck.Run(master), StepCheck.Run(master), TeachingCheck.Run(master), PartnerCheck.Run(master),
            CheckLeagues(master), CheckLessons(master), CheckPhases(master),
        ];
        return checks.SelectMany(static check => check);
    }

    /// <summary>A limit counts the sounds of a group, and all rows without ids are one.</summary>
    static IEnumerable<ContentException> CheckSoundGroups(MasterTables master) => master["SOUND_MST"]
        .Where(static row => row.Number("LIMITS") > 0 && row.Number("ID1") == 0 && row.Number("ID2") == 0)
        .Select(static row =>
            row.Mistake("LIMITS needs a group of its own in ID1 and ID2, or it cuts off other sounds"));

    /// <summary>
    /// OPE_WAY decides what OPE_INFO means, so the column can't have one fixed form: for a buff it
    /// must fit a row of BuffMst, otherwise a ProcOpeType. The cast gives both branches a common
    /// type. FaultOf gives null for a cell that is in order.
    /// </summary>
    static IEnumerable<ContentException> CheckProcesses(MasterTables master) =>
        from process in master["PROCESS_MST"]
        let isBuff = process.Number("OPE_WAY") == (int)ProcMethod.Buff
        let word = isBuff ? (WordAttribute)new RowAttribute<BuffMst>() : new ChoiceAttribute<ProcOpeType>()
        let fault = CellForm.FaultOf(word, process["OPE_INFO"], master)
        where fault is not null
        select process.Mistake($"OPE_INFO: {fault}");

    /// <summary>Nobody looks at conditions while a unit is dressed.</summary>
    static IEnumerable<ContentException> CheckWearing(MasterTables master) =>
        from process in master["PROCESS_MST"]
        where process.Number("OPE_WAY") != (int)ProcMethod.Buff
            && (ProcOpeType)process.Number("OPE_INFO") is ProcOpeType.EquipPropriety or ProcOpeType.TwoHands
        let cause = master.Find("PROCESS_COND_MST", process.Number("PROCESS_COND"))
        where cause?.Number("HAPPEN_COND") != (int)ProcTrigger.Status || cause["LUA_FUNC_NAME"].Length > 0
        select process.Mistake("PROCESS_COND: what a unit may wear can't depend on a condition");

    /// <summary>
    /// Takes the tables from the schema, so a new table with a composite key is covered without a
    /// change here. The bounds themselves are allowed: 0 and 65535 pass, -1 and 65536 are reported.
    /// </summary>
    static IEnumerable<ContentException> CheckSecondaryIds(MasterTables master)
    {
        // Nobody searches by a second id that is another table's.
        foreach (var schema in SheetSchema.All.Values
            .Where(static schema => schema.HasCompositeKey && schema.KeyColumns[1].Word is KeyAttribute))
            foreach (var row in master[schema.SheetName])
                if (row.Number(schema.KeyColumns[1].Name) is < 0 or > MaxSecondary)
                    yield return row.Mistake($"{schema.KeyColumns[1].Name} can't be more than {MaxSecondary}");
    }

    static IEnumerable<ContentException> CheckDefines(MasterTables master)
    {
        var defines = master["DEFINE_MST"];
        // Without rows there is nothing to check, and Check relies on this: it takes the file for
        // a missing key from the first row.
        if (defines.Count == 0) yield break;
        foreach (var key in numbers)
            if (Check(key, new NumberAttribute(int.MinValue)) is { } fault) yield return fault;
        if (Check(DEFINE_FRIEND_CNT_ADD_COST, new NumbersAttribute(3)) is { } cost) yield return cost;
        if (Check(DEFINE_STATUS_BAR_LIMIT, new NumbersAttribute { ApartBy = ',' }) is { } limits) yield return limits;

        // Gives null when the key is there and its value fits the word. It uses the table and the
        // master of the enclosing method, so it can only be called once defines is set.
        ContentException? Check(string key, WordAttribute word)
        {
            // The first row with the key counts; a later one with the same key isn't looked at.
            var row = defines.FirstOrDefault(row => row["DEFINE_KEY"] == key);
            // No row can be blamed for a key that is missing, so the mistake names the table's
            // file with 0 as its line.
            if (row is null) return new ContentException(defines[0].File, 0, $"the game can't do without {key}");
            return CellForm.FaultOf(word, row["DEFINE_VALUE"], master) is { } fault
                ? row.Mistake($"{key}: {fault}")
                : null;
        }
    }

    /// <summary>
    /// Only rows that exist are judged: a table without one of these features yields nothing. The
    /// cell must be empty to be reported.
    /// </summary>
    static IEnumerable<ContentException> CheckFeatures(MasterTables master) =>
        from row in master["FUNCTION_MST"]
        where switchedFeatures.Contains(row.Number("FUNCTION_ID")) && row["SWITCH_NEED"].Length == 0
        select row.Mistake("battles need a switch for this feature");

    /// <summary>Nothing would ever show them.</summary>
    static IEnumerable<ContentException> CheckLessons(MasterTables master) => master["TUTORIAL_MST"]
        .Where(static row => row.Number("TUTORIAL_TYPE") != (int)TutorialKind.BattleScript
            && !TutorialManager.ChainedRows.Contains(row.Number("TUTORIAL_ID")))
        .Select(static row => row.Mistake("no chain of lessons names this TUTORIAL_ID"));

    /// <summary>A unit at a level that its growth doesn't know has no status at all.</summary>
    static IEnumerable<ContentException> CheckGrowth(MasterTables master)
    {
        foreach (var step in master["UNIT_DRESS_LIMITBREAK_MST"])
        {
            // Goes from the step to its outfit and on to the outfit's growth. If either row is
            // missing there is no number of levels to compare with, so the step is passed over.
            if (master.Find("UNIT_DRESS_MST", step.Number("UNIT_DRESS_ID")) is not { } dress
                || master.Find("GROWTH_MST", dress.Number("GROWTH_ID")) is not { } growth)
                continue;
            // Both lists have an entry for each level, and a level needs both, so the shorter one
            // sets the end. With 80 entries in EXP_MAP and 70 in GROWTH_RATE, a MAX_LV of 70
            // passes and 71 is reported.
            var levels = Math.Min(growth["EXP_MAP"].Split(',').Length, growth["GROWTH_RATE"].Split(',').Length);
            if (step.Number("MAX_LV") > levels)
                yield return step.Mistake(
                    $"MAX_LV is {step.Number("MAX_LV")}, but the outfit's growth ends at {levels}");
        }
    }

    /// <summary>The player would read "{0}", or a number that the processes don't have.</summary>
    static IEnumerable<ContentException> CheckExplanations(MasterTables master)
    {
        foreach (var row in master["PASSIVE_SKILL_MST"].Concat(master["ARK_LV_MST"]))
        {
            // Empty entries are dropped here, so a quote's first number counts only the processes
            // that are filled in. The quotes below keep theirs, because the place in that list is
            // what {0}, {1} and so on refer to.
            var processes = row["PROCESS_INFO"].Split('@', StringSplitOptions.RemoveEmptyEntries);
            var quotes = row["PROCESS_EXPLAIN_QUOTE"].Split(',');
            // The pattern takes a single digit, so subtracting '0' from its character gives the
            // index of the quote. An index beyond the list gives null, which HasValue refuses.
            foreach (Match place in Regex.Matches(row["PROCESS_EXPLAIN"], @"\{(\d)\}"))
                if (!HasValue(quotes.ElementAtOrDefault(place.Groups[1].Value[0] - '0'), processes))
                    yield return row.Mistake($"{place.Value} needs a quote such as 1:2:0 of a number in PROCESS_INFO");
        }

        // A quote is process:parameter:0 or 1, with processes counted from 1 and parameter 0 being
        // the part before the first colon, which can't be quoted. For PROCESS_INFO "7:10:20@8:5",
        // the quote 1:2:0 finds three parts and passes, but 2:2:0 finds two and fails. A process
        // number of 0 or past the end gives null, and the comparison is then false.
        static bool HasValue(string? quote, string[] processes) =>
            quote?.Split(':') is [var process, var parameter, "0" or "1"]
            && int.TryParse(process, out var entry) && int.TryParse(parameter, out var number) && number >= 1
            && processes.ElementAtOrDefault(entry - 1)?.Split(':').Length > number;
    }

    /// <summary>A battle without foes is won at once, and a story that isn't named is passed over.</summary>
    static IEnumerable<ContentException> CheckPhases(MasterTables master) =>
        from phase in master["QUEST_PHASE_MST"]
        let column = (QuestPhaseType)phase.Number("PHASE_TYPE") switch
        {
            QuestPhaseType.Adventure => "ADVENTURE_ID", QuestPhaseType.Battle => "BATTLE_GROUP_INFO", _ => "PHASE_TYPE",
        }
        where phase[column] is "" or "0"
        select phase.Mistake($"{column}: such a phase needs one");

    /// <summary>Whoever begins has no trophies yet.</summary>
    static IEnumerable<ContentException> CheckLeagues(MasterTables master) =>
        master["ARENA_LEAGUE_MST"] is [var first, ..] leagues
        && leagues.All(static league => league.Number("LOW_TROPHY") > 0)
            ? [first.Mistake("LOW_TROPHY: nobody can enter the arena without a league that begins at 0")]
            : [];
}
