using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// Battles of all kinds, every third in a damaged world. One counts if it ends without an error and breaks no rule of
/// <see cref="BattleWatch"/>; a recording must replay to the same end, too.
/// </summary>
public static class EndingBenchmark
{
    const int Count = 200;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        yield return ("battles-ended", Enumerable.Range(1, Count).Count(seed => Ends(rig, seed)), $"of {Count}");
    }

    static bool Ends(BattleRig rig, int seed)
    {
        var place = Trials.Places[seed % Trials.Places.Length];
        var lost = seed % 3 == 0 ? Trials.Losses[seed / 3 % Trials.Losses.Length] : null;
        string faults;
        try
        {
            faults = string.Join(' ', Fight(rig, Trials.Of(place, seed), lost));
        }
        catch (PlayException stuck)
        {
            faults = stuck.Message;
        }
        if (faults != "") Console.Error.WriteLine($"Seed {seed}, place {place}, without {lost ?? "nothing"}: {faults}");
        return faults == "";
    }

    static SortedSet<string> Fight(BattleRig rig, TrialBattle trial, string? lost)
    {
        var missing = lost is null ? null : Trials.Lacking(lost);
        rig.Load(trial, missing);
        var watch = new BattleWatch(rig).ToTheEnd();
        if (trial.Rivals is null) return watch.Faults;

        rig.Load(new() { Replay = rig.Battle.Recording, Hud = new QuietHud() }, missing);
        var replay = new BattleWatch(rig).ToTheEnd();
        if (replay.Outcome != watch.Outcome) watch.Faults.Add($"Fought {watch.Outcome}, replayed {replay.Outcome}.");
        return [.. watch.Faults, .. replay.Faults];
    }
}
