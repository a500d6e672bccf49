using System.Diagnostics;
using Tessary.Battle.UI;

namespace Vantrel.Bench;

/// <summary>A battle in the window: how long it takes to come, and its frames with four against five.</summary>
public static class BattleFrameBenchmark
{
    const int Scarecrow = 4, GreatClock = 6;

    static bool IsFighting =>
        BattleManager.InstanceOrNull is { Exists: true } battle && battle.IsNowState(BattleManager.StateType.Main);

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.SignUp();

        // The first battle of a run, without the story before it and the opening, which last as long as they are made.
        var start = Stopwatch.GetTimestamp();
        var trial = new TrialBattle
        {
            Party = [.. BattleDisplaySample.MakeTrial().Party!.Select(static unit => unit with { Level = 1 })],
            Waves = [[GreatClock, Scarecrow, Scarecrow, Scarecrow, Scarecrow]],
        };
        trial.Start();
        game.Until(() => trial.Manager is { Exists: true, initializedAll: true });
        yield return ("battle-load", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        game.Until(() => IsFighting);
        var frames = game.MeasureFrames(_ =>
        {
            foreach (var unit in trial.Manager!.AllUnits) unit.AddHp(short.MaxValue);
        });
        yield return ("battle-frame", frames[frames.Length / 2], "ms");
        yield return ("battle-frame-99th", frames[frames.Length * 99 / 100], "ms");
    }
}
