/*
 * Lets crowds fight for 45 seconds each and averages the time from one act of a unit to its next.
 * Crowds begins a battle only when the loop asks for it, so each is played through before the next
 * takes over the rig.
 */
using Tessary.Battle.Log;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>How long those who could fight stand about between their acts.</summary>
public static class IdleBenchmark
{
    const int Seconds = 45, Seeds = 4;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        List<int> companions = [], foes = [];
        foreach (var battle in Battles.Crowds(rig, Seeds))
        {
            // New for each battle, so that no gap reaches from one fight into another.
            var last = new Dictionary<BattleUnit, int>();
            battle.Processing += Note;
            for (var i = 0; i < Seconds * 60; i++) Battles.StepUnharmed(rig);

            void Note(BattleLog log)
            {
                if (log.Type is not (BtlLogType.ActionDecision or BtlLogType.Magic or BtlLogType.Special)) return;
                log.GetTargUnit(out var id, out _, out _);
                if (battle.FindUnit(id) is not { } unit) return;
                // A first act has no gap yet. Acts at frames 120 and 300 add 180, which is 3
                // seconds. The unit being led is left out of the gaps, but its last act is still
                // noted below.
                if (last.TryGetValue(unit, out var before) && !unit.IsOperationUnit)
                    (unit.IsPlayers ? companions : foes).Add(battle.BattleElapsedFrame - before);
                last[unit] = battle.BattleElapsedFrame;
            }
        }
        yield return ("fight-idle", companions.Average() / 60, "s between a companion's acts");
        yield return ("fight-idle-foes", foes.Average() / 60, "s between a foe's acts");
    }
}
