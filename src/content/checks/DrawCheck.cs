/*
 * Follows the links from draws to pools to prizes and reports a pool that no draw names, a prize
 * whose group no pool names, and a pool or group whose rows all have a RATE of zero.
 */
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds pools that nothing can come out of, and prizes that nobody can draw.</summary>
static class DrawCheck
{
    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        var pools = master["GACHA_GROUP_MST"];
        var prizes = master["GACHA_GROUP_DETAIL_MST"];
        // "3:50,4:10" names the pools 3 and 4. Ids are compared as text, so "03" wouldn't match
        // "3".
        var drawn = master["GACHA_DETAIL_MST"].SelectMany(static way => way["GACHA_GROUP_INFO"].Split(','))
            .Select(static pool => pool.Split(':')[0]).ToHashSet();
        var filled = pools.Select(static pool => pool["GACHA_GROUP_DETAIL_ID"]).ToHashSet();
        return CheckRates(pools, "GACHA_GROUP_ID").Concat(CheckRates(prizes, "GACHA_GROUP_DETAIL_ID"))
            .Concat(pools.Where(pool => !drawn.Contains(pool["GACHA_GROUP_ID"]))
                .Select(static pool => pool.Mistake("no draw of GACHA_DETAIL_MST has this GACHA_GROUP_ID")))
            .Concat(prizes.Where(prize => !filled.Contains(prize["GACHA_GROUP_DETAIL_ID"]))
                .Select(static prize => prize.Mistake("no pool of GACHA_GROUP_MST has this GACHA_GROUP_DETAIL_ID")));
    }

    /// <summary>
    /// One row with another RATE than zero is enough for its group. Otherwise the first row stands
    /// for the whole, so that a group is reported once.
    /// </summary>
    static IEnumerable<ContentException> CheckRates(IEnumerable<WrittenRow> rows, string pool) =>
        from rates in rows.GroupBy(row => row[pool])
        where rates.All(static row => row.Number("RATE") == 0)
        select rates.First().Mistake($"RATE: nothing can come out of {pool} {rates.Key}");
}
