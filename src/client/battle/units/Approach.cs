using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

public enum AccessMode
{
    Stay,

    /// <summary>Along the battle line towards the target.</summary>
    Approach,

    /// <summary>Along the battle line away from it.</summary>
    Leave,

    /// <summary>To the target's depth.</summary>
    LineMatch,

    /// <summary>To the target's depth, for as long as the distance is right.</summary>
    LineMatchForMove,

    /// <summary>Out of a circle around the target.</summary>
    Rounder,
    BackStep,
    SideStep,

    /// <summary>Straight into a circle around the target.</summary>
    Approach2,
}

public sealed partial class Movement
{
    /// <summary>
    /// A unit's way to where its skill reaches the target. Each skill begins a new one, and so does each walk.
    /// </summary>
    sealed partial class Approach(BattleUnit unit)
    {
        /// <summary>Up to these distances it hops instead of walking.</summary>
        const int BackStepDistance = 3000, SideStepDistance = 2000;

        /// <summary>So close in depth, two units stand in one line.</summary>
        public const int LineTolerance = 500;

        /// <summary>The steps of a hop.</summary>
        public const int StepFrames = 10;

        const int StepHeight = 350;

        /// <summary>The room it needs between its target and the end of the stage.</summary>
        const int EdgeMargin = 1000;

        public AccessMode Mode;
        public IntVector Start, Goal;

        /// <summary>The goal, from the target; of a hop, from its start; of a free move, the place itself.</summary>
        public IntVector Offset;

        /// <summary>The offset is a goal that its comrades should leave to it.</summary>
        public bool IsTargeting;

        /// <summary>The whole way is done in one jump.</summary>
        public bool IsWarp;

        /// <summary>The distance that the skill likes best, the band it accepts, and its tolerance in depth.</summary>
        int range, rangeMin, rangeMax, rangeZ;

        int hopSteps;

        /// <summary>The side of the target chosen instead of the nearer one; 0 for none.</summary>
        int backSide;

        Movement Movement => unit.Movement;

        public bool IsHopping => Mode is AccessMode.BackStep or AccessMode.SideStep;

        /// <summary>The skill measures its distance in the plane, not along the battle line.</summary>
        bool IsRadial => rangeZ < 0;

        /// <summary>Chooses the way; false when none is needed.</summary>
        public bool Plan(SkillMst mst)
        {
            range = mst.AccessRange;
            rangeMin = mst.AccessRangeMin;
            rangeMax = mst.AccessRangeMax;
            rangeZ = mst.AccessRangeZ;
            IsWarp = (AccessType)mst.AccessType == AccessType.Warp;
            Mode = unit.TargetUnit == unit ? AccessMode.Stay : (AccessType)mst.AccessType switch
            {
                AccessType.LineMatch => ChooseDepthStep(AccessMode.LineMatch),
                AccessType.Alignment or AccessType.Move or AccessType.Move2 or AccessType.Warp => ChooseByDistance(),
                _ => AccessMode.Stay,
            };
            return Mode != AccessMode.Stay;
        }

        AccessMode ChooseByDistance()
        {
            var way = unit.WayToTarget;
            var distance = (IsRadial ? (int)way.magnitude : Math.Abs(way.x)) - unit.TargetRadius;
            if (distance < rangeMin) return IsRadial ? AccessMode.Rounder : ChooseLeave(way, distance);
            if (distance <= rangeMax) return IsRadial ? AccessMode.Stay : ChooseDepthStep(AccessMode.LineMatchForMove);

            var reach = range + unit.TargetRadius;
            if (IsRadial)
            {
                SetWay(way.normalized * (reach * IntVector.Int2Float));
                return AccessMode.Approach2;
            }
            var side = SelectDiff(way.x);
            if (CheckDetour(side * reach)) backSide = -side;
            return distance < range ? ChooseDepthStep(AccessMode.LineMatchForMove) : AccessMode.Approach;
        }

        AccessMode ChooseLeave(IntVector way, int distance)
        {
            if (distance > range && distance < rangeMax) return ChooseDepthStep(AccessMode.LineMatchForMove);
            var side = SelectDiff(way.x);
            var need = rangeMin - distance;
            if (Math.Abs(way.z) <= rangeZ && need <= BackStepDistance)
            {
                SetWay(new IntVector(side * need, 0, 0));
                return AccessMode.BackStep;
            }
            var target = unit.TargetUnit!.position;
            var reach = side * (range + unit.TargetRadius);
            if (!BattleUtils.IsOnStage(target.x + reach, target.z)
                && BattleUtils.IsOnStage(target.x - reach, target.z))
                backSide = -side;
            return AccessMode.Leave;
        }

        AccessMode ChooseDepthStep(AccessMode walking)
        {
            var depth = unit.WayToTarget.z;
            var over = Math.Abs(depth) - rangeZ;
            if (over <= 0) return AccessMode.Stay;
            if (over > SideStepDistance) return walking;
            SetWay(new IntVector(0, 0, depth >= 0 ? over : -over));
            return AccessMode.SideStep;
        }

        void SetWay(IntVector way)
        {
            Start = unit.GetGroundPosition();
            Offset = way;
            Goal = Start + way;
        }

        /// <summary>The side of the target to stand on: −1 or 1.</summary>
        int SelectDiff(int diffX)
        {
            if (diffX != 0) return -Math.Sign(diffX);
            if (unit.position.x + EdgeMargin > BattleConstants.LimitMaxX) return -1;
            if (unit.position.x - EdgeMargin < BattleConstants.LimitMinX) return 1;
            return BattleUtils.ConvertDirection(unit.Direction);
        }

        /// <summary>
        /// Whether to go round the target, because its comrades crowd the near side or the stage ends there.
        /// </summary>
        bool CheckDetour(int near)
        {
            var targetX = unit.TargetUnit!.position.x;
            return BattleUtils.IsOnStageX(targetX - near) && (!BattleUtils.IsOnStageX(targetX + near)
                || Math.Abs(near) <= BattleConstants.DetourDistance && unit.Party.IsDetour(unit, near));
        }
    }
}
