/*
 * Walks each table whose key has two columns, taking the first as the ladder and the second as the
 * step on it. Rows are grouped by ladder, and each is held against the steps that its own group
 * has. Mistakes come one by one as the caller enumerates.
 */
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds gaps in what is climbed step by step: nobody would get beyond them.</summary>
static class StepCheck
{
    const string Next = "NEXT_LV";

    static readonly string[] counted =
        ["QUEST_PHASE_MST", "LOGIN_BONUS_DETAIL_MST", "ARK_LV_MST", "GOLD_MINE_LV_MST", "BULLET_LV_INFO_MST"];

    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        foreach (var schema in SheetSchema.All.Values.Where(static schema => schema.KeyColumns.Length == 2))
        {
            var ladder = schema.KeyColumns[0].Name;
            var step = schema.KeyColumns[1].Name;
            foreach (var steps in master[schema.SheetName].GroupBy(row => row.Number(ladder)))
            {
                var known = steps.Select(row => row.Number(step)).ToHashSet();
                foreach (var row in steps)
                {
                    var next = row.Number(Next);
                    var before = row.Number(step) - 1;
                    // A next step of 0 ends the ladder, so it needs no row.
                    if (next != 0 && !known.Contains(next))
                        yield return row.Mistake($"{Next}: there is no {step} {next}");
                    // Step 1 has nothing before it. With steps 1, 2 and 5 only the row of 5 is
                    // reported, for the missing 4; 3 shows up once 4 is there.
                    if (counted.Contains(schema.SheetName) && before > 0 && !known.Contains(before))
                        yield return row.Mistake($"{step} counts from 1 without gaps; {before} is missing");
                }
            }
        }
    }
}
