using System.Diagnostics;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>Real battles without a window.</summary>
static class Battles
{
    public static BattleRig Open() => new(World.Build());

    /// <summary>A fight in which everybody has appeared, and nobody acts unless told to.</summary>
    public static BattleManager Spar(BattleRig rig, TrialUnit[] party, params int[] monsters)
    {
        var battle = rig.Begin(new() { Party = party, Waves = [monsters], Auto = false, Hud = new QuietHud() });
        foreach (var unit in battle.AllUnits) unit.Mind.Script = null;
        rig.Step(180);
        return battle;
    }

    /// <summary>The mean of one call, after the compiler has had a second to optimise it.</summary>
    public static (double Seconds, double Bytes) Measure(Action work, Action? between = null)
    {
        Round();
        return Round();

        (double, double) Round()
        {
            var (spent, bytes, count) = (TimeSpan.Zero, 0L, 0);
            for (var round = Stopwatch.StartNew(); round.Elapsed.TotalSeconds < 1; count++)
            {
                between?.Invoke();
                var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
                work();
                spent += Stopwatch.GetElapsedTime(start);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            }
            return (spent.TotalSeconds / count, (double)bytes / count);
        }
    }
}
