using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// What a player sees of the fighters, with four against three in the places of all quests: in which share of the time
/// one of them is hardly there, how much of each the others cover, and how often one stands outside the picture.
/// </summary>
public static class SightBenchmark
{
    const int Seconds = 45, FramesALook = 6, Grid = 12, Seeds = 6;
    const float Pale = 0.6f;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        int looks = 0, pale = 0, figures = 0, outside = 0;
        var covered = 0.0;
        foreach (var battle in Battles.Crowds(rig, Seeds))
            for (var i = 0; i < Seconds * 60 / FramesALook; i++)
            {
                Battles.StepUnharmed(rig, FramesALook);
                Look(battle);
            }
        yield return ("fight-see-through", 100.0 * pale / looks, "% of the time");
        yield return ("fight-overlap", 100 * covered / figures, "% of a figure");
        yield return ("fight-outside", 100.0 * outside / figures, "% of the fighters");

        void Look(BattleManager battle)
        {
            // A special's stage hides whom it wants.
            if (battle.IsPlayTimeStopSkill()) return;
            var camera = battle.CameraMng.GetMainCamera();
            var fighters = battle.PartyList.SelectMany(static party => party.UnitList).Where(static unit =>
                unit.IsAlive() && !unit.HideFlg && unit.nowState != BattleUnit.UnitState.Appear);
            var seen = fighters.Select(unit => (Area: AreaOf(unit, camera),
                Depth: camera.DistanceTo(unit.Transform.Position), unit.Rindle.Rindle.Opacity,
                IsOutside: !Rect.Unit.Contains(camera.WorldToViewport(MiddleOf(unit)).AsVector2()))).ToArray();
            looks++;
            if (seen.Any(static one => one.Opacity < Pale)) pale++;
            foreach (var one in seen)
            {
                figures++;
                if (one.IsOutside) outside++;
                var before = seen.Where(other => other.Depth < one.Depth).Select(static other => other.Area);
                covered += ShareIn(one.Area, [.. before]);
            }
        }
    }

    static Vector3 MiddleOf(BattleUnit unit) =>
        unit.Transform.Position + new Vector3(0, unit.Collision.Height / 2, 0);

    /// <summary>Around the body, where the unit is hit; figures face the camera.</summary>
    static Rect AreaOf(BattleUnit unit, Camera camera)
    {
        var feet = Vector3.Transform(unit.Transform.Position, camera.View);
        var size = new Vector2(2 * unit.Collision.Radius, unit.Collision.Height) / Math.Abs(feet.Z);
        return new Rect(feet.AsVector2() / Math.Abs(feet.Z) - new Vector2(size.X / 2, 0), size);
    }

    /// <summary>The share of an oval that lies in others.</summary>
    static double ShareIn(Rect area, Rect[] others)
    {
        int all = 0, inside = 0;
        for (var x = 0; x < Grid; x++)
            for (var y = 0; y < Grid; y++)
            {
                var point = area.Min + (new Vector2(x, y) + new Vector2(0.5f)) / Grid * area.Size;
                if (!IsInOval(area, point)) continue;
                all++;
                if (others.Any(other => IsInOval(other, point))) inside++;
            }
        return (double)inside / all;
    }

    static bool IsInOval(Rect area, Vector2 point) => ((point - area.Center) / area.Size).LengthSquared() <= 0.25f;
}
