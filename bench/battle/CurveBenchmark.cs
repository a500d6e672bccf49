using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>How hard and how long the quests are: the first won nearly always, the last every second time.</summary>
public static class CurveBenchmark
{
    const int Count = 40, SideCount = 8;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        foreach (var (index, quest) in QuestCurve.Steps.Concat(QuestCurve.Sides).Index())
        {
            var battles = index < QuestCurve.Steps.Length ? Count : SideCount;
            var (won, seconds) = QuestCurve.Play(rig, quest.Quest, quest.Party, battles);
            yield return ($"curve-{quest.Name}-won", 100 * won, "%");
            yield return ($"curve-{quest.Name}-time", Math.Round(seconds), "s");
        }
    }
}
