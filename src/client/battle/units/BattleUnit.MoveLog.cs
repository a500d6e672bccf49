using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

// Walks in a recording: only where a unit leaves the straight line that a replay would guess is anything written.
public abstract partial class BattleUnit
{
    enum LogMove
    {
        None,
        Walking,

        /// <summary>To where the recorded walk ended.</summary>
        Gliding,
    }

    [Flags]
    enum MoveOption
    {
        None = 0,
        Smoked = 1,
        Chained = 2,
    }

    /// <summary>How far place and speed may stray before it is recorded, and before a replay corrects it.</summary>
    const int RecordTolerance = 300, ReplayTolerance = 100;

    const int GlideFrames = 4;
    const int GlideSnap = 50;

    /// <summary>The cosine of the 10° that it may turn unrecorded.</summary>
    const float StraightCosine = 0.98480775f;

    LogMove logMovePhase;
    int logApplyMoveElapsed;
    IntVector logMoveGoal;
    float logMoveSpeed;
    IntVector lastMovePos;
    IntVector lastMoveVec;

    PositionDir PosDir(IntVector place)
    {
        var packed = new PositionDir { dir = Direction };
        packed.SetVector(place);
        return packed;
    }

    IntVector PositionAfterStep()
    {
        var place = position;
        mover.ApplyMoveVector(ref place);
        return place;
    }

    void CheckMoving(bool smoked)
    {
        var place = PositionAfterStep();
        var velocity = mover.pathMove ? mover.moveVec * (1 / Fps) : mover.moveVec;
        var option = smoked ? MoveOption.Smoked : MoveOption.None;
        if (firstMove)
        {
            if (succeededChain) option |= MoveOption.Chained;
            manager.LogMng.CreateStartMoveLog(this, PosDir(place), PosDir(velocity), (int)nowState, (int)option);
        }
        else
        {
            lastMovePos += lastMoveVec * Fps;
            if (IsAsGuessed(place, velocity.ToVector3(), lastMoveVec.ToVector3())) return;
            manager.LogMng.CreatePositionLog(this, PosDir(place), PosDir(velocity), (int)option);
        }
        lastMovePos = place;
        lastMoveVec = velocity;
    }

    bool IsAsGuessed(IntVector place, Vector3 velocity, Vector3 last)
    {
        const float Tolerance = RecordTolerance * IntVector.Int2Float;
        return (place - lastMovePos).magnitude < RecordTolerance
            && velocity.LengthSquared() - last.LengthSquared() < Tolerance * Tolerance
            && Vector3.Dot(velocity, last) >= StraightCosine * velocity.Length() * last.Length();
    }

    public void ApplyProcStartMove(PositionDir posDir, IntVector vec, UnitState state, int option)
    {
        approach = new(this);
        ReserveNextState(state);
        PlayMoveMotion();
        logMovePhase = LogMove.Walking;
        moveElapsed = 0;
        if ((option & (int)MoveOption.Chained) == 0) succeededChain = false;
        ApplyProcMovePosition(posDir, vec, option, true);
    }

    public void ApplyProcMovePosition(PositionDir posDir, IntVector vec, int option, bool firstMove)
    {
        mover.moveVec = lastMoveVec = vec;
        var recorded = posDir.ToIntVector();
        if ((recorded - PositionAfterStep()).magnitude >= ReplayTolerance) SetPosition(recorded - vec * Fps);
        if ((option & (int)MoveOption.Smoked) != 0) Effects.PlaySandSmoke(firstMove);
        ChangeDirection(posDir.dir, true);
    }

    public void ApplyProcStepMove(PositionDir posDir, IntVector targOfs)
    {
        Rindle.PlayAnime(AnimationType.IDEL_LEFT, true);
        RequestState(UnitState.Access);
        var start = posDir.ToIntVector();
        approach = new(this) { Mode = AccessMode.SideStep, Offset = targOfs, Start = start, Goal = start + targOfs };
        moveElapsed = 0;
    }

    public void ApplyProcEndMove(PositionDir posDir, UnitState next)
    {
        logMovePhase = LogMove.None;
        MoveClear();
        if (IsMovedByOthers) return;
        logMoveGoal = posDir.ToIntVector();
        logMoveSpeed = lastMoveVec.magnitude;
        logApplyMoveElapsed = 0;
        if (logMoveGoal != position && logMoveSpeed > 0) logMovePhase = LogMove.Gliding;
        else PlaceOnStage(logMoveGoal);
        ChangeDirection(posDir.dir, true);
        if (!IsTargetSelectState() && nowState != UnitState.Operation) return;
        PlayIdleMotion();
        ReserveNextState(next);
    }

    bool IsMovedByOthers => nowState is UnitState.Damage or UnitState.Dead or UnitState.Constraint;

    void UpdateProcEndMove()
    {
        if (IsMovedByOthers)
        {
            logMovePhase = LogMove.None;
        }
        else if (logMovePhase == LogMove.Walking)
        {
            mover.moveVec = lastMoveVec;
        }
        else
        {
            var rest = logMoveGoal - position;
            var step = MathF.Min(rest.magnitude, logMoveSpeed * Fps);
            var arrives = ++logApplyMoveElapsed > GlideFrames || step <= GlideSnap;
            if (arrives) logMovePhase = LogMove.None;
            PlaceOnStage(arrives ? logMoveGoal : position + rest.normalized * (step * IntVector.Int2Float));
        }
    }
}
