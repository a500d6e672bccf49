/*
 * Measures the same party and first wave three times on one rig: with a quiet display, with the
 * real one at rest, and with numbers popping up. The first result is subtracted from the other
 * two, so the fights must stay alike in all but their display. That is why nobody has a script in
 * any of them.
 */
using System.Diagnostics;
using Tessary.Battle.UI;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// What the battle's display adds to a frame of nine units who stand still, up to its finished meshes.
/// </summary>
public static class DisplayBenchmark
{
    const int Frames = 600, FramesAPopup = 4;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        var sample = BattleDisplaySample.MakeTrial();
        Battles.Spar(rig, sample.Party!, sample.Waves![0]);
        var without = Measure(rig);

        var battle = rig.Begin(sample);
        foreach (var unit in battle.AllUnits) unit.Mind.Script = null;
        var rest = Measure(rig);
        yield return ("hud-rest", rest.Micros - without.Micros, "µs a frame");
        yield return ("hud-rest-garbage", rest.Bytes - without.Bytes, "bytes a frame");

        var target = battle.EnemyParty.UnitList[0];
        var hits = 0;
        // Set only after the measurement at rest, which it would spoil.
        rig.AfterFrame = () =>
        {
            // Every fourth frame, so 150 times in the 600 measured ones. The count serves as the
            // damage too, so the text differs each time.
            if (Time.Frame % FramesAPopup != 0) return;
            target.Hud.DrawDamage(++hits, 0, target.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter), 1, hits, 0, 0,
                false, null);
            target.Hud.DrawCombo(hits);
        };
        var busy = Measure(rig);
        // Still compared with the quiet fight, so this includes what the display costs at rest.
        yield return ("hud-ten-popups", busy.Micros - without.Micros, "µs a frame");
        yield return ("hud-ten-popups-garbage", busy.Bytes - without.Bytes, "bytes a frame");
    }

    static (double Micros, double Bytes) Measure(BattleRig rig)
    {
        // Lets 2400 frames pass first, in which units appear and the compiler optimises what runs
        // often.
        rig.Step(4 * Frames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        rig.Step(Frames);
        // Counts only the bytes this thread allocates.
        return (Stopwatch.GetElapsedTime(start).TotalMicroseconds / Frames,
            (double)(GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }
}
