using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// Battles of all kinds, every third in a damaged world and all but every fourth with a player who touches whatever he
/// can; every seventh has a script that interferes. One counts if it ends without an error and breaks no rule of
/// <see cref="BattleWatch"/>; a recording must replay to the same end, too, however its viewer pauses it.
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
        var place = seed % 7 == 0 ? Trials.Proving : Trials.Places[seed % Trials.Places.Length];
        var lost = seed % 3 == 0 ? Trials.Losses[seed / 3 % Trials.Losses.Length] : null;
        var commands = seed % 4 != 0 || place == Trials.Proving;
        string faults;
        try
        {
            faults = string.Join(' ', Fight(rig, place, seed, commands, lost));
        }
        catch (PlayException stuck)
        {
            faults = stuck.Message;
        }
        if (faults != "") Console.Error.WriteLine($"Seed {seed}, place {place}, without {lost ?? "nothing"}: {faults}");
        return faults == "";
    }

    static SortedSet<string> Fight(BattleRig rig, int place, int seed, bool commands, string? lost)
    {
        var missing = lost is null ? null : Trials.Lacking(lost);
        var commander = commands ? new RandomCommander(seed) : null;
        var isStaged = place == Trials.Proving;
        rig.Load(isStaged ? Trials.Staged(seed, commander!) : Trials.Of(place, seed, commander: commander), missing);
        var watch = new BattleWatch(rig, commander, isStaged ? new(seed) : null).ToTheEnd();
        if (place != Trials.Arena) return watch.Faults;

        var viewer = new RandomCommander(seed);
        rig.Load(new() { Replay = rig.Battle.Arena.Recording, Hud = viewer }, missing);
        var replay = new BattleWatch(rig, viewer).ToTheEnd();
        if (replay.Outcome != watch.Outcome) watch.Faults.Add($"Fought {watch.Outcome}, replayed {replay.Outcome}.");
        return [.. watch.Faults, .. replay.Faults];
    }
}
