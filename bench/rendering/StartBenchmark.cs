/*
 * Starts the program five times, one after the other, and reports the median of the seconds from
 * launch to exit.
 */
using System.Diagnostics;

namespace Vantrel.Bench;

/// <summary>From starting the built program to its end after one frame.</summary>
public static class StartBenchmark
{
    const int Starts = 5;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        // Order sorts the times, so index 5 / 2 = 2 is the third of five.
        var times = Enumerable.Range(0, Starts).Select(static _ => StartOnce()).Order().ToArray();
        yield return ("start-to-first-frame", times[Starts / 2], "s");
    }

    static double StartOnce()
    {
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(World.Program, ["--frames", "1"]);
        process.WaitForExit();
        // The time of a failed start would mislead, so it ends the benchmark instead.
        if (process.ExitCode != 0) throw new InvalidOperationException($"The program ended with {process.ExitCode}.");
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
