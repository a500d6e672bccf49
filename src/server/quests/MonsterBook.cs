/*
 * Keeps the player's count of beaten monsters as one text of numbers joined by commas. Record adds
 * a battle's kills and turns on each kind's switch, and Count reads one place; both use Find to
 * get from a kind through its book entry to the switch whose index is that place.
 */
using MonsterMst = Tessary.Master.MonsterMst;

namespace Vantrel.Server.Quests;

/// <summary>
/// Counts the beaten monsters. A kind's switch turns on with its first one; the switch's index is the count's place.
/// </summary>
static class MonsterBook
{
    /// <param name="beaten">"monster:count,…".</param>
    public static void Record(Exchange exchange, string beaten)
    {
        ref var text = ref exchange.Player.MonsterBook.Value.KnockDownInfo;
        var counts = Numbers.List(text, ',').ToList();
        // Entries that aren't a pair, or whose count isn't above 0, are skipped.
        foreach (var entry in Numbers.Lists(beaten, ',', ':').Where(static entry => entry is [_, > 0]))
        {
            if (!exchange.Rules.TryGet<MonsterMst>(entry[0], out var monster)
                || Find(exchange, monster.MONSTER_DICT_ID) is not { } mark)
                continue;
            while (counts.Count <= mark.SWITCH_INDEX) counts.Add(0);
            // The list has been filled up with zeros to reach the place: "3,1" with two kills at
            // index 4 becomes "3,1,0,0,2".
            counts[mark.SWITCH_INDEX] += entry[1];
            exchange.Progress.TurnOn($"{mark.SWITCH_ID}");
        }
        text = string.Join(',', counts);
    }

    /// <summary>
    /// The text ends at the highest place used so far, so a place beyond it counts as 0.
    /// </summary>
    public static int Count(Exchange exchange, int kind) => Find(exchange, kind) is { } mark
        ? Numbers.List(exchange.Player.MonsterBook.Value.KnockDownInfo, ',').ElementAtOrDefault(mark.SWITCH_INDEX)
        : 0;

    static SwitchMst? Find(Exchange exchange, int kind) =>
        exchange.Rules.TryGet<MonsterDictMst>(kind, out var entry)
        && exchange.Rules.TryGet<SwitchMst>(entry.SWITCH_ID, out var mark)
            ? mark
            : null;
}
