/*
 * Carries a unit step by step along the way that Plan has chosen for its skill. Step picks a
 * method by Mode and hands it the present way to the target, so a target that moves is followed.
 * The walking methods end in ProcStraightMove or ProcLineMatch2, which steer the unit's walk; a
 * hop places the unit itself, from Start and Offset. Mode, Goal, Offset, backSide and hopSteps
 * last from one step to the next, so a new way needs a new Approach. True means arrival, upon
 * which UpdateAccess starts the skill.
 */
using Tessary.Common.Rindle;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

public sealed partial class Movement
{
    // One step of each kind of approach.
    sealed partial class Approach
    {
        /// <summary>
        /// Shared by all approaches: SelectWayOut fills it anew on each call, and nothing in it may
        /// be relied on afterwards.
        /// </summary>
        static readonly ArcList angles = new();

        /// <summary>One step of the approach; true on arrival.</summary>
        public bool Step()
        {
            // Without a target even a hop counts as done. The methods below lean on this check
            // where they use TargetUnit unasked.
            if (unit.TargetUnit == null) return true;
            var way = unit.WayToTarget;
            if (Mode == AccessMode.LineMatchForMove)
            {
                // With a band of 1000 to 3000 and a target radius of 500, a way of 3600 along x
                // gives 3100, so it walks closer. The change of mode is for good: no step leads
                // back to matching the line.
                var distance = Math.Abs(way.x) - unit.TargetRadius;
                if (distance > rangeMax) Mode = AccessMode.Approach;
                else if (distance < rangeMin) Mode = IsRadial ? AccessMode.Rounder : AccessMode.Leave;
            }
            return Mode switch
            {
                AccessMode.Approach => ProcApproach(way),
                AccessMode.Leave => ProcLeave(way),
                AccessMode.LineMatch or AccessMode.LineMatchForMove => ProcLineMatch2(way.z),
                AccessMode.Rounder => ProcMoveRounder(way),
                AccessMode.BackStep or AccessMode.SideStep => ProcBackStep(),
                AccessMode.Approach2 => ProcRadialApproach(way),
                _ => true,
            };
        }

        bool ProcApproach(IntVector way)
        {
            // After a detour was chosen, side and near differ until the unit has passed the
            // target.
            var near = SelectDiff(way.x);
            var side = backSide != 0 ? backSide : near;
            var reach = rangeMin + unit.TargetRadius;
            // On its own side and beyond the minimum it heads for the preferred range, or only
            // matches depth when already inside that. Too close, or on the wrong side, it heads
            // for the minimum. With rangeMin 1000, range 2000 and radius 500, 3000 away leads to
            // 2500, 2200 changes depth only, and 1200 leads out to 1500.
            if (side == near && Math.Abs(way.x) > reach)
            {
                reach = range + unit.TargetRadius;
                if (Math.Abs(way.x) < reach) return ProcLineMatch2(way.z);
            }
            return GoBesideTarget(side * reach, IsRadial ? 0 : DepthOffset(way));
        }

        bool ProcLeave(IntVector way)
        {
            var side = backSide != 0 ? backSide : SelectDiff(way.x);
            var target = unit.TargetUnit!.position;
            var reach = range + unit.TargetRadius;
            var depth = DepthOffset(way);
            // Where the place to stand is off the stage, it takes the other side and keeps that in
            // backSide for the next steps. With both sides off the stage it stays and counts as
            // arrived.
            if (!BattleUtils.IsOnStage(target.x + side * reach, target.z + depth))
            {
                if (!BattleUtils.IsOnStage(target.x - side * reach, target.z + depth)) return true;
                backSide = side = -side;
            }
            // Beyond the band it comes back to the outer edge, between the preferred range and
            // that edge only depth is left to match, and nearer it backs off to the preferred
            // range.
            var farthest = rangeMax + unit.TargetRadius;
            if (Math.Abs(way.x) >= farthest) return GoBesideTarget(side * farthest, depth);
            return Math.Abs(way.x) > reach ? ProcLineMatch2(way.z) : GoBesideTarget(side * reach, depth);
        }

        /// <summary>It stays as far off the target's line as the skill allows.</summary>
        int DepthOffset(IntVector way) => -Math.Sign(way.z) * Math.Min(Math.Abs(way.z), rangeZ);

        bool GoBesideTarget(int x, int z)
        {
            // The offset counts from the target and is added to its position at each step, so the
            // goal moves along with it.
            Offset = new IntVector(x, 0, z);
            IsTargeting = true;
            return ProcStraightMove(unit.TargetUnit!.position + Offset);
        }

        bool ProcRadialApproach(IntVector way)
        {
            var reach = range + unit.TargetRadius;
            if ((int)way.magnitude <= reach) return true;
            var near = way.normalized * (reach * IntVector.Int2Float);
            if (IsWarp) return ProcStraightMove(unit.TargetUnit!.position - near);
            // SetWay puts the goal one reach ahead of the unit, so it is set anew until it falls
            // within the circle. With a reach of 2000 and the target 5000 away, the goal is still
            // 3000 from the target; from 4000 away it is 2000 from it and is kept.
            if ((Goal - unit.TargetUnit!.GetGroundPosition()).magnitude > reach) SetWay(near);
            return ProcStraightMove(Goal);
        }

        bool ProcLineMatch2(int depth)
        {
            // 499 is close enough, 500 is not. The result of the walk is not used, so arrival
            // shows at the next step.
            if (Math.Abs(depth) < LineTolerance) return true;
            Movement.walk.Along(new IntVector(0, 0, depth));
            return false;
        }

        /// <summary>The end of the stage counts as arrival.</summary>
        public bool ProcStraightMove(IntVector goal)
        {
            // Height is left out, or a unit in the air could not arrive.
            var rest = (goal - unit.position) with { y = 0 };
            if (!rest.isNotZero)
            {
                unit.mover.moveVec = IntVector.zero;
                return true;
            }
            var arrives = Movement.walk.Along(rest);
            // Looks ahead by Fps times the present move, so it stops before the edge and not on
            // it.
            var next = unit.position + unit.mover.moveVec * Fps;
            return arrives || !BattleUtils.IsOnStage(next.x, next.z);
        }

        /// <summary>A hop along <see cref="Offset"/>: slow at first, then at an even pace.</summary>
        public bool ProcBackStep()
        {
            // The first call only starts the motion; the ten after it move the unit, and the last
            // returns true.
            if (hopSteps == 0 && !IsWarp)
            {
                unit.Rindle.PlayAnime(AnimationType.BACK_STEP, true);
            }
            else
            {
                var time = IsWarp ? 2 : MathF.Min(2f * hopSteps / StepFrames, 2);
                // At the fifth step time is 1 and 0.4 of the way is covered; the other five cover
                // 0.12 each. A warp takes time 2 at once, which is the whole way.
                var covered = time < 1 ? 0.4f * time * time : 0.4f + 0.6f * (time - 1);
                var place = Start + Offset * covered;
                // A parabola over the way covered: no height at either end, and all of StepHeight
                // halfway. At 0.4 of the way fromTop is −0.2, which gives 0.96 of it.
                var fromTop = 2 * covered - 1;
                place.y = Start.y + (int)((1 - fromTop * fromTop) * StepHeight);
                unit.PlaceOnStage(place);
                unit.mover.moveVec = IntVector.zero;
            }
            return ++hopSteps > StepFrames;
        }

        bool ProcMoveRounder(IntVector way)
        {
            var target = unit.TargetUnit!.GetGroundPosition();
            var reach = range + unit.TargetRadius;
            // The angle is drawn at random, so a goal once chosen is kept, or the unit would
            // waver. Another is drawn only when the target has moved so that the goal lies inside
            // the circle.
            if (IsTargeting)
            {
                if (way.magnitude >= reach) return true;
                // The goal was rounded to thousandths.
                if ((Goal - target).magnitude >= reach - 1) return ProcStraightMove(Goal);
            }
            var radius = reach * IntVector.Int2Float;
            return ProcAngleMove(SelectWayOut(way.ToVector3(), target.ToVector3(), radius), radius);
        }

        bool ProcAngleMove(float angle, float radius)
        {
            var (sin, cos) = MathF.SinCos(angle);
            Offset = new IntVector(new Vector3(cos, 0, sin) * radius);
            IsTargeting = true;
            Goal = unit.TargetUnit!.GetGroundPosition() + Offset;
            return ProcStraightMove(Goal);
        }

        /// <summary>
        /// Where to leave the circle around the target: between straight away and level with itself. Where the stage
        /// ends there, on the far half of the circle, else on the near one.
        /// </summary>
        static float SelectWayOut(Vector3 way, Vector3 target, float radius)
        {
            var away = MathF.Atan2(-way.Z, -way.X);
            // The point of the circle at the unit's own depth, on its own side. With a way of 1 in
            // x and 3 in z and a radius of 5, that is 4 to the left of the target and 3 below it
            // in z. When the circle has no such point, only straight away is left.
            var level = way.Z == 0 || MathF.Abs(way.Z) >= radius
                ? away
                : MathF.Atan2(-way.Z, (way.X > 0 ? -1 : 1) * MathF.Sqrt(radius * radius - way.Z * way.Z));
            angles.SetAngles(level, away);
            // Each line clips what the line before left or put in its place; clipping the same
            // arcs twice changes nothing. The last one gives up on the stage and takes the first
            // arc uncut, so that SelectAngle has an arc to draw from.
            if (!ClipToStage()) angles.SetHalfCircle(away + MathF.PI);
            if (!ClipToStage()) angles.SetHalfCircle(away);
            if (!ClipToStage()) angles.SetAngles(level, away);
            return angles.SelectAngle();

            bool ClipToStage() =>
                Clip(0, BattleConstants.LimitMaxX * IntVector.Int2Float - target.X)
                && Clip(MathF.PI, target.X - BattleConstants.LimitMinX * IntVector.Int2Float)
                && Clip(MathF.PI / 2, BattleConstants.LimitMaxZ * IntVector.Int2Float - target.Z)
                && Clip(-MathF.PI / 2, target.Z - BattleConstants.LimitMinZ * IntVector.Int2Float);

            // Cuts the angles whose point lies past one edge. With the edge 1 away and a radius of
            // 2, that is all within 60 degrees of the direction to the edge.
            bool Clip(float towards, float room) =>
                MathF.Abs(room) >= radius || angles.ClipAngle(towards, MathF.Acos(MathF.Abs(room) / radius));
        }
    }
}
