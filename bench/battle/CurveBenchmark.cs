using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// How hard and how long the quests are. Automatic play should win 100, 85, 60 and 30 % of the road's four, a sensible
/// hand 100, 100, 95 and 80 %. Of equals in the arena they should beat 45 to 60 and 70 to 85 %.
/// </summary>
public static class CurveBenchmark
{
    const int Count = 40, SideCount = 8;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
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
