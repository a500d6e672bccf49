using Ovrane.Timeline;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

public sealed partial class Movement
{
    /// <summary>The strides that every walk is made of: their speed, their dust, and their records.</summary>
    sealed class Walk(BattleUnit unit)
    {
        const int ArrivalTolerance = 100;

        readonly WalkRecorder recorder = new(unit);
        int steps;
        bool isFirst;

        /// <summary>The share of its speed over the seconds of a walk.</summary>
        public TLFloatCurve? SpeedCurve { get; set; }

        Movement Movement => unit.Movement;

        public float SpeedShare => SpeedCurve?.Evaluate(steps * Fps, 1f) ?? 1;

        public void Begin()
        {
            steps = 0;
            isFirst = true;
            recorder.Begin();
            if (unit.manager.IsRecording && unit.IsNextUnitState(UnitState.Access) && Movement.approach.IsHopping)
                unit.manager.LogMng.CreateStepMoveLog(unit, unit.PosDir(unit.position),
                    unit.PosDir(Movement.TargetOffset), Approach.StepFrames, unit.Intent.IsChained ? 1 : 0);
        }

        /// <summary>Takes this step's stride at once, and stands.</summary>
        public void End(UnitState next)
        {
            if (unit.mover.ApplyMoveVector(ref unit.position)) unit.PlaceOnStage(unit.position);
            unit.MoveClear();
            if (unit.manager.IsRecording)
                unit.manager.LogMng.CreateEndMoveLog(unit, unit.PosDir(unit.position), (int)next);
            unit.ReserveNextState(next);
        }

        /// <summary>One stride along the rest of its way; true when that ends it.</summary>
        public bool Along(IntVector rest)
        {
            StrideTowards(Movement.approach.IsWarp ? rest : rest.normalized);
            return IsArrival(rest, (unit.mover.moveVec with { y = 0 }) * Fps);
        }

        public static bool IsArrival(IntVector rest, IntVector step) =>
            rest.sqrMagnitude <= step.sqrMagnitude && IntVector.Cross(rest, step).magnitude <= ArrivalTolerance;

        /// <returns>Whether it raised dust.</returns>
        public bool StrideTowards(IntVector heading)
        {
            steps++;
            var isWarp = Movement.approach.IsWarp;
            return SetVelocity(isWarp ? heading : heading * (unit.BuffEffects.Speed * SpeedShare), isWarp);
        }

        public void Stride(IntVector velocity, bool wholeWay)
        {
            steps++;
            SetVelocity(velocity, wholeWay);
        }

        /// <summary>Dust rises when it sets off and when it turns round.</summary>
        bool SetVelocity(IntVector velocity, bool wholeWay)
        {
            var mover = unit.mover;
            // In the air it goes on falling.
            mover.moveVec = velocity with { y = mover.moveVec.y };
            mover.pathMove = wholeWay;
            var smoked = unit.TurnTowards(mover.moveVec.x) || isFirst;
            if (smoked) unit.Effects.PlaySandSmoke(isFirst);
            if (unit.manager.IsRecording)
                recorder.Step(isFirst, (smoked ? MoveOption.Smoked : 0)
                    | (isFirst && unit.Intent.IsChained ? MoveOption.Chained : 0));
            isFirst = false;
            return smoked;
        }
    }
}
