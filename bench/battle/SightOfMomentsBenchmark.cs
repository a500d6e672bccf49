using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// Whether a player sees who does it and whom it meets when it counts: in specials, last blows and defeats, of each
/// courier in the places of all quests.
/// </summary>
public static class SightOfMomentsBenchmark
{
    const int LongestFight = 90 * 60;

    static readonly int[] couriers = [101001, 102001, 103001, 104001, 105001];

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        int looks = 0, framed = 0;
        foreach (var (quest, foes) in Battles.Places)
            foreach (var leader in couriers)
                foreach (var isLost in (bool[])[false, true])
                {
                    var moments = new GreatMoments(rig.Begin(TrialOf(quest, foes, leader, new QuietHud())), isLost);
                    for (var i = 0; i < LongestFight && !moments.AreOver; i++)
                    {
                        moments.Direct();
                        rig.Step();
                        if (!moments.IsOne) continue;
                        looks++;
                        if (!moments.Faults().Any()) framed++;
                    }
                }
        yield return ("fight-framed", 100.0 * framed / looks, "% of the great moments");
    }

    internal static TrialBattle TrialOf(int quest, int[] foes, int leader, IBattleHud? display) => new()
    {
        Quest = quest, Waves = [foes], Seed = leader, Hud = display,
        Party = [.. couriers.Where(one => one != leader).Prepend(leader).Take(4).Select(one => new TrialUnit(one, 5))],
    };
}
