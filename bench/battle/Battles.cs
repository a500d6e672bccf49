using System.Diagnostics;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>Real battles without a window.</summary>
static class Battles
{
    /// <summary>The road's quests, with foes of each.</summary>
    public static readonly (int Quest, int[] Foes)[] Places =
        [(11, [1, 1, 1]), (2, [2, 2, 4]), (3, [3, 5, 4]), (4, [3, 6, 5])];

    static readonly TrialUnit[] party = [new(101001, 5), new(102001, 5), new(103001, 5), new(104001, 5)];

    public static BattleRig Open() => new(World.Build());

    /// <summary>A fight in which everybody has appeared, and nobody acts unless told to.</summary>
    public static BattleManager Spar(BattleRig rig, TrialUnit[] party, params int[] monsters)
    {
        var battle = rig.Begin(new() { Party = party, Waves = [monsters], Auto = false, Hud = new QuietHud() });
        foreach (var unit in battle.AllUnits) unit.Mind.Script = null;
        rig.Step(180);
        return battle;
    }

    /// <summary>Four against three, so often in each place.</summary>
    public static IEnumerable<BattleManager> Crowds(BattleRig rig, int seeds, bool isShown = false) =>
        from place in Places
        from seed in Enumerable.Range(1, seeds)
        select rig.Begin(new()
        {
            Quest = place.Quest, Party = party, Waves = [place.Foes], Seed = seed,
            Hud = isShown ? null : new QuietHud(),
        });

    /// <summary>In which nobody leaves the field.</summary>
    public static void StepUnharmed(BattleRig rig, int frames = 1)
    {
        foreach (var unit in rig.Battle.AllUnits) unit.AddHp(short.MaxValue);
        rig.Step(frames);
    }

    /// <summary>The mean of one call, after the compiler has had a second to optimise it.</summary>
    public static (double Seconds, double Bytes) Measure(Action work, Action? between = null)
    {
        Round();
        return Round();

        (double, double) Round()
        {
            var spent = TimeSpan.Zero;
            var bytes = 0L;
            var count = 0;
            for (var round = Stopwatch.StartNew(); round.Elapsed.TotalSeconds < 1; count++)
            {
                between?.Invoke();
                var start = Stopwatch.GetTimestamp();
                var before = GC.GetAllocatedBytesForCurrentThread();
                work();
                spent += Stopwatch.GetElapsedTime(start);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            }
            return (spent.TotalSeconds / count, (double)bytes / count);
        }
    }
}
