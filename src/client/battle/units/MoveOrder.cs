/*
 * Carries out an order that sends a unit somewhere, read from a log entry or given by a script
 * through Send. Outside a playback, Movement calls Begin when the Move state is entered, then Step
 * in each update until it returns true. Begin sets the offset of Movement's current approach, and
 * the steps stride through its walk. That offset is a place on the stage for Free and Script
 * orders, but relative to the target for a Type order.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

public sealed partial class Movement
{
    /// <summary>Where a script sends the unit: to a place, through several, by an offset, or to its target.</summary>
    sealed class MoveOrder(BattleUnit unit)
    {
        /// <summary>100 % in the battle's ratios.</summary>
        const float RatioBase = 10000;

        /// <summary>Somewhere nearer isn't worth a move.</summary>
        const int Shortest = 100;

        MoveType type;
        IntVector goal;

        /// <summary>In scene units a second, for a place and for a path.</summary>
        float speed;

        UnitPath? path;
        AccessType access;

        /// <summary>To be kept from the target.</summary>
        int distance;

        /// <summary>
        /// Looked up at each use, since the order is made while Movement itself is still being
        /// constructed.
        /// </summary>
        Movement Movement => unit.Movement;

        public void Read(in BattleLog log)
        {
            const int PathSpeedSlot = 1, PathCountSlot = 2, PathPointsSlot = 3;
            type = log.MoveType;
            switch (type)
            {
                case MoveType.Path:
                    // Both bounds keep the slices inside a short log: with 7 values in it and a
                    // count of 9, the path gets the 4 that are there.
                    var points = log.intv.AsSpan(Math.Min(PathPointsSlot, log.intv!.Length));
                    (path ??= new UnitPath())
                        .InitMovePath(points[..Math.Clamp(log.GetInt(PathCountSlot), 0, points.Length)]);
                    // A slot of 5000 gives half the unit's speed, as it is when the order is read.
                    speed = unit.BuffEffects.Speed * log.GetInt(PathSpeedSlot) / RatioBase;
                    break;
                case MoveType.Free:
                    goal = new IntVector(log.MoveX, 0, log.MoveZ);
                    break;
                case MoveType.Type:
                    access = (AccessType)log.MoveAccess;
                    distance = log.MoveDistance;
                    break;
            }
        }

        /// <returns>It has to walk; at once it is there already.</returns>
        public bool Send(IntVector place, int duration)
        {
            type = MoveType.Script;
            goal = place;
            var way = (goal - unit.position).magnitude;
            if (way < Shortest) return false;
            // For a way of 3000, a duration of 1500 gives 2; with −1500, a unit whose own speed is
            // 1.5 keeps to 1.5. The case for −1 must stand before the other negatives, or it would
            // count as one millisecond.
            speed = duration switch
            {
                > 0 => way / duration,
                0 => 0,
                -1 => unit.BuffEffects.Speed,
                _ => MathF.Min(way / -duration, unit.BuffEffects.Speed),
            };
            if (speed <= 0) unit.PlaceOnStage(goal);
            return speed > 0;
        }

        public void Begin()
        {
            // This comes first because a straight path becomes a Script order, whose goal is then
            // clamped to the stage below.
            if (type == MoveType.Path)
            {
                path!.Start(new Vector2(unit.position.x, unit.position.z) / IntVector.Coefficient);
                if (path.IsStraight)
                {
                    type = MoveType.Script;
                    goal = new IntVector(path.Goal.X, 0, path.Goal.Y);
                }
            }
            if (type == MoveType.Type)
            {
                Movement.approach.Offset = IntVector.zero;
                return;
            }
            // A goal beyond the stage would never be reached.
            var place = type == MoveType.Free ? unit.position + goal : goal;
            Movement.approach.Offset = new IntVector(BattleUtils.ClampX(place.x), 0, BattleUtils.ClampZ(place.z));
            unit.PlayMoveMotion();
        }

        /// <summary>True on arrival, and when it can't go on.</summary>
        public bool Step() => type switch
        {
            MoveType.Type => unit.TargetUnit == null || !unit.TargetUnit.Stands || StepToTarget(),
            MoveType.Free => Movement.walk.Along(Rest),
            MoveType.Script => speed <= 0 || StepToPlace(),
            MoveType.Path => speed <= 0 || StepAlongPath(),
            _ => true,
        };

        IntVector Rest => Movement.TargetOffset - unit.GetGroundPosition();

        bool StepToTarget()
        {
            // With this extra count, a unit led by its script thinks in every third step of the
            // walk instead of every fifth.
            unit.Mind.Hurry();
            var way = unit.WayToTarget;
            switch (access)
            {
                case AccessType.Alignment or AccessType.Move or AccessType.Move2:
                    ChooseSide(way);
                    return Movement.approach.ProcStraightMove(unit.TargetUnit!.position + Movement.TargetOffset);
                case AccessType.LineMatch:
                    return Math.Abs(way.z) < Approach.LineTolerance || Movement.walk.Along(new IntVector(0, 0, way.z));
                default:
                    return true;
            }
        }

        /// <summary>Chooses a side of the target once, and changes it only where the stage ends.</summary>
        void ChooseSide(IntVector way)
        {
            var approach = Movement.approach;
            var targetX = unit.TargetUnit!.position.x;
            if (!approach.IsTargeting)
            {
                // With the target 1000 to the right and a reach of 300, near is −300, the side the
                // unit comes from; a detour takes +300.
                var reach = unit.TargetRadius + distance;
                var near = way.x > 0 ? -reach : reach;
                // Move2 never detours. The others may when the reach is short enough, and Move
                // also when the unit is already close along x.
                var mayDetour = access != AccessType.Move2 && reach <= BattleConstants.DetourDistance
                    || access == AccessType.Move && Math.Abs(way.x) <= BattleConstants.DetourDistance;
                var detours = mayDetour && BattleUtils.IsOnStageX(targetX - near) && unit.Party.IsDetour(unit, near);
                approach.Offset = new IntVector(detours ? -near : near, 0, 0);
                approach.IsTargeting = true;
            }
            // Checked in each step, as the target may have moved towards the edge since the side
            // was chosen.
            if (!BattleUtils.IsOnStageX(targetX + approach.Offset.x)) approach.Offset.x = -approach.Offset.x;
        }

        bool StepToPlace()
        {
            var rest = Rest;
            var velocity = rest.normalized * (speed * Movement.walk.SpeedShare);
            Movement.walk.Stride(velocity, wholeWay: false);
            return Walk.IsArrival(rest, velocity * Fps);
        }

        bool StepAlongPath()
        {
            var done = path!.Advance(speed * Movement.walk.SpeedShare * Fps, out var place);
            // Measured from where the unit stands, so one that was pushed aside heads back to the
            // path.
            Movement.walk.Stride(new IntVector(place.X, 0, place.Y) - unit.position, wholeWay: true);
            return done;
        }
    }
}
