using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// How hard and how long the quests are. Who has just begun and equips nothing should win 80 to 95 % of the road's
/// third and 45 to 65 % of its fourth automatically, with a sensible hand 95 and 85 % or more. Whoever uses what the
/// quests bring wins nearly all of the first three, and three in four of the last. Of equals in the arena automatic
/// play should beat 45 to 60 %, a sensible hand 70 to 85 %.
/// </summary>
public static class CurveBenchmark
{
    const int Count = 40, SideCount = 8;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        foreach (var (name, quest, party) in QuestCurve.Newcomers)
        {
            yield return ($"curve-newcomer-{name}-won", 100 * QuestCurve.Play(rig, quest, party, Count).Won, "%");
            yield return ($"curve-newcomer-{name}-by-hand",
                100 * QuestCurve.Play(rig, quest, party, Count, byHand: true).Won, "%");
        }
        foreach (var (index, quest) in QuestCurve.Steps.Concat(QuestCurve.Sides).Index())
        {
            var isOnTheRoad = index < QuestCurve.Steps.Length;
            var battles = isOnTheRoad ? Count : SideCount;
            var (won, seconds) = QuestCurve.Play(rig, quest.Quest, quest.Party, battles);
            yield return ($"curve-{quest.Name}-won", 100 * won, "%");
            yield return ($"curve-{quest.Name}-time", Math.Round(seconds), "s");
            if (!isOnTheRoad) continue;
            (won, _) = QuestCurve.Play(rig, quest.Quest, quest.Party, battles, byHand: true);
            yield return ($"curve-{quest.Name}-by-hand", 100 * won, "%");
        }
        yield return ("curve-arena-won", 100 * QuestCurve.PlayArena(rig, Count).Won, "%");
        yield return ("curve-arena-by-hand", 100 * QuestCurve.PlayArena(rig, Count, byHand: true).Won, "%");
    }
}
