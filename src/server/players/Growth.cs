/*
 * Adds experience to one outfit and turns it into levels, taking the cost of each level from its
 * growth row and the cap from its limit-break row, or from the number of costs without one.
 */
namespace Vantrel.Server.Players;

/// <summary>Lets outfits gain levels.</summary>
sealed class Growth(Player player, MasterRules rules)
{
    /// <summary>Experience beyond the highest level that is open is lost.</summary>
    public void AddExperience(int dressId, int experience)
    {
        ref var dress = ref player.Dresses[dressId];
        var growths = rules.All<GrowthMst>();
        growths.FindInt32(rules.Get<UnitDressMst>(dressId).Row.GROWTH_ID, out var growth);
        var needs = Numbers.List(growth.EXP_MAPValue(growths), ',');
        var highest = rules.TryGet<UnitDressLimitbreakMst>(dressId, dress.LimitbreakLv, out var limit)
            ? limit.MAX_LV
            : needs.Length;
        dress.Exp += experience;
        // Exp counts from the current level only. With costs 100,200,400 and cap 4, 350 at level 1
        // pays 100, then 200, and leaves level 3 with 50.
        while (dress.Lv < highest && dress.Lv <= needs.Length && dress.Exp >= needs[dress.Lv - 1])
            dress.Exp -= needs[dress.Lv++ - 1];
        if (dress.Lv >= highest) dress.Exp = 0;
    }
}
