using System.Diagnostics;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// How often the game survives a random hand on a bad line. The engine is one for a process: so is a seed.
/// </summary>
public static class TapsBenchmark
{
    /// <summary>With a seed and a number of moves behind it, plays that seed again and tells what went wrong.</summary>
    public const string OneSeed = "--taps";

    const int Seeds = 100, Moves = 10_000;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        World.Build();
        var survived = 0;
        Parallel.For(1, Seeds + 1, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            using var run = Process.Start(Environment.ProcessPath!, [OneSeed, $"{seed}", $"{Moves}"]);
            run.WaitForExit();
            if (run.ExitCode == 0) Interlocked.Increment(ref survived);
        });
        yield return ("taps-survived", survived, $"of {Seeds}");
    }

    public static int Play(int seed, int moves)
    {
        if (RandomPlay.Run(World.Build(), seed, moves) is not { } fault) return 0;
        Console.Error.WriteLine(fault);
        return 1;
    }
}
