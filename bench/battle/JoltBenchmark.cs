using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// How still the picture of a fight lies while no skill leads it, in whole fights of the road, a side quest, events and
/// the arena. Beside that, what stillness may cost: fighters outside the picture, or small in it.
/// </summary>
public static class JoltBenchmark
{
    const int LongestFight = 150 * 60, Seeds = 2, Level = 10;

    /// <summary>Units a step by which the camera's speed changes, and by which it goes closer or back.</summary>
    const float Jolt = 0.1f, Zoom = 0.002f;

    static readonly int[] quests = [11, 2, 3, 4, 1402, 9022, 9212, 9221];

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        int steps = 0, jolts = 0, zooming = 0, fighters = 0, inside = 0;
        var distance = 0.0;
        foreach (var place in quests.Append(Trials.Arena))
            for (var seed = 1; seed <= Seeds; seed++)
            {
                rig.Load(Trials.Of(place, seed, Level));
                Watch(rig);
            }
        var minutes = steps / 3600.0;
        yield return ("fight-jolts", jolts / minutes, "a minute");
        yield return ("fight-zooms", 100.0 * zooming / steps, "% of the time");
        yield return ("fight-distance", distance / steps, "units from the camera to the led unit");
        yield return ("fight-inside", 100.0 * inside / fighters, "% of the fighters");

        void Watch(BattleRig rig)
        {
            var battle = rig.Battle;
            var place = Vector3.Zero;
            var speed = Vector3.Zero;
            var known = 0;
            for (var i = 0; i < LongestFight && !rig.IsAskedToContinue; i++)
            {
                rig.Step();
                if (rig.Trial.End != TrialBattle.Ending.None) break;
                // Above the object that shakes.
                var way = battle.CameraMng.Transform.Position - place;
                place += way;
                if (!IsIdle(battle)) known = 0;
                else
                {
                    Look(battle);
                    // The first step may be a cut, and the next one ends it.
                    if (known > 1 && Vector3.Distance(way, speed) > Jolt) jolts++;
                    if (known > 1 && Math.Abs(way.Y) > Zoom) zooming++;
                    known++;
                }
                speed = way;
            }
        }

        void Look(BattleManager battle)
        {
            steps++;
            var camera = battle.CameraMng.GetMainCamera();
            distance += camera.DistanceTo(battle.OperationUnit!.Transform.Position);
            foreach (var unit in battle.AllUnits)
            {
                if (!unit.IsAlive() || unit.HideFlg) continue;
                fighters++;
                var middle = unit.Transform.Position + new Vector3(0, unit.Collision.Height / 2, 0);
                if (Rect.Unit.Contains(camera.WorldToViewport(middle).AsVector2())) inside++;
            }
        }
    }

    static bool IsIdle(BattleManager battle) => battle.IsNowState(BattleManager.StateType.Main)
        && battle.CameraMng.lastCameraMode == BattleCameraManager.CameraMode.Idle;
}
