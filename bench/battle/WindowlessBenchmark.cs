/*
 * Plays whole battles without a window and measures the steps of their third wave. Run first
 * fights with one series of seeds and drops the results, then fights with seeds from 1 again and
 * keeps a time and a byte count for each step. The three results are drawn from that one list.
 */
using System.Diagnostics;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>The fighting steps of four units against five, with their scripts, skills and effects.</summary>
public static class WindowlessBenchmark
{
    const int WarmUps = 12, Measured = 12;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        for (var seed = 1; seed <= WarmUps; seed++) Fight(rig, seed);
        // The list is made once, as the sums below go through it several times and a lazy sequence
        // would fight all battles anew each time.
        var steps = Enumerable.Range(1, Measured).SelectMany(seed => Fight(rig, seed)).ToList();
        // Battle time over real time: if Frame were 1/60, 600 steps done in 0.5 s would give 20.
        yield return ("battle-windowless", steps.Count * BattleRig.Frame / steps.Sum(step => step.Seconds), "s/s");
        yield return ("battle-garbage", steps.Average(step => step.Bytes), "bytes/step");
        yield return ("battle-garbage-free", 100.0 * steps.Count(step => step.Bytes == 0) / steps.Count, "% of steps");
    }

    /// <summary>The first two waves fill the pools.</summary>
    static List<(double Seconds, long Bytes)> Fight(BattleRig rig, int seed)
    {
        int[] monsters = [1, 2, 3, 4, 5], magic = [20101, 20102];
        var battle = rig.Begin(new()
        {
            Seed = seed,
            Party = [.. ((int[])[101001, 102001, 103001, 104001])
                .Select(dress => new TrialUnit(dress, 15, Magic: magic))],
            Waves = [monsters, monsters, monsters],
            Hud = new QuietHud(),
        });
        List<(double, long)> steps = [];
        rig.Until(() => battle.WaveCount == 3 && battle.waveStarted, seconds: 900);
        while (!battle.IsBattleJudged())
        {
            var start = Stopwatch.GetTimestamp();
            var before = GC.GetAllocatedBytesForCurrentThread();
            rig.Step();
            // Both values are read before Add runs, so a growing list is not counted as garbage of
            // the step.
            steps.Add((Stopwatch.GetElapsedTime(start).TotalSeconds, GC.GetAllocatedBytesForCurrentThread() - before));
        }
        return steps;
    }
}
