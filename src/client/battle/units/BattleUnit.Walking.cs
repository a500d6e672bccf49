using Ovrane.Timeline;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Walking where a script sends it or the stick pushes it, and the steps that every walk is made of.
public abstract partial class BattleUnit
{
    /// <summary>A script's move to somewhere nearer is ignored.</summary>
    const int ShortestMove = 100;

    const int ArrivalTolerance = 100;
    const int CameraReturnFrames = 10;

    public int moveCurveID;

    MoveType moveType;
    IntVector moveGoal;
    AccessType moveAccess;
    int moveDistance;

    /// <summary>Of a script's or a path's move, in scene units a second.</summary>
    float moveSpeed;

    UnitPath? path;
    TLFloatCurve? moveSpeedCv;
    int moveElapsed;
    bool firstMove;

    float SpeedShare => moveSpeedCv?.Evaluate(moveElapsed * Fps, 1f) ?? 1;

    public int GetMoveElapsed() => moveElapsed;

    /// <param name="curve">The share of its speed over the seconds of a walk.</param>
    public void SetMoveCurve(TLFloatCurve? curve) => moveSpeedCv = curve;

    public void ProcLogMove(in BattleLog log, BattleUnit? target)
    {
        const int PathSpeedSlot = 1, PathCountSlot = 2, PathPointsSlot = 3;
        moveType = log.MoveType;
        switch (moveType)
        {
            case MoveType.Path:
                var points = log.intv.AsSpan(Math.Min(PathPointsSlot, log.intv!.Length));
                (path ??= new UnitPath())
                    .InitMovePath(points[..Math.Clamp(log.GetInt(PathCountSlot), 0, points.Length)]);
                moveSpeed = finalSpd * log.GetInt(PathSpeedSlot) / Whole;
                break;
            case MoveType.Free:
                moveGoal = new IntVector(log.MoveX, 0, log.MoveZ);
                break;
            case MoveType.Type:
                moveAccess = (AccessType)log.MoveAccess;
                moveDistance = log.MoveDistance;
                break;
        }
        if (target != null) Aim.SetTargetUnit(target);
        RequestState(UnitState.Move);
    }

    /// <param name="duration">Milliseconds; 0 at once; −1 at its own speed; −n in n, but no faster than it can.</param>
    public void ScriptMove(int x, int z, int duration)
    {
        moveGoal = new IntVector(x, 0, z);
        moveType = MoveType.Script;
        var distance = (moveGoal - position).magnitude;
        if (distance < ShortestMove) return;
        moveSpeed = duration switch
        {
            > 0 => distance / duration,
            0 => 0,
            -1 => finalSpd,
            _ => MathF.Min(distance / -duration, finalSpd),
        };
        if (moveSpeed > 0) RequestState(UnitState.Move);
        else PlaceOnStage(moveGoal);
    }

    void UnitStateMove(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                approach = new(this);
                mover.pathMove = false;
                if (!manager.IsPlayback) BeginMove();
                break;
            case Signal.Execute:
                CheckMoveMotion();
                if (DecidesWhileBusy() || CounterActionStart()) break;
                if (!manager.IsPlayback && MoveOneStep()) EndMove(UnitState.Idle);
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                mover.pathMove = false;
                break;
        }
    }

    void BeginMove()
    {
        StartMove();
        ResetGuardShield();
        if (moveType == MoveType.Path)
        {
            path!.Start(new Vector2(position.x, position.z) / IntVector.Coefficient);
            if (path.IsStraight) (moveType, moveGoal) = (MoveType.Script, new IntVector(path.Goal.X, 0, path.Goal.Y));
        }
        // A goal beyond the stage would never be reached.
        var goal = moveType == MoveType.Free ? position + moveGoal : moveGoal;
        approach.Offset = moveType == MoveType.Type ? IntVector.zero : new IntVector(ClampX(goal.x), 0, ClampZ(goal.z));
        if (moveType != MoveType.Type) PlayMoveMotion();
    }

    /// <summary>True on arrival, and when it can't go on.</summary>
    bool MoveOneStep() => moveType switch
    {
        MoveType.Type => TargetUnit == null || !TargetUnit.Stands || MoveToTarget(),
        MoveType.Free => StraightMove(),
        MoveType.Script => moveSpeed <= 0 || ScriptMove(),
        MoveType.Path => moveSpeed <= 0 || PathMove(),
        _ => true,
    };

    bool StraightMove() => WalkAlong(TargetOffset - GetGroundPosition());

    bool MoveToTarget()
    {
        aiInterval++;
        return moveAccess switch
        {
            AccessType.Alignment or AccessType.Move or AccessType.Move2 => ProcMove(WayToTarget),
            AccessType.LineMatch => ProcLineMach(WayToTarget.z),
            _ => true,
        };
    }

    bool ProcMove(IntVector way)
    {
        SetTargetOffSet(way);
        return approach.ProcStraightMove(TargetUnit!.position + TargetOffset);
    }

    bool ProcLineMach(int depth) => Math.Abs(depth) < Approach.LineTolerance || WalkAlong(new IntVector(0, 0, depth));

    /// <summary>Chooses a side of the target once, and changes it only where the stage ends.</summary>
    void SetTargetOffSet(IntVector way)
    {
        var targetX = TargetUnit!.position.x;
        if (!IsTargeting)
        {
            var reach = TargetRadius + moveDistance;
            var near = way.x > 0 ? -reach : reach;
            var mayDetour = moveAccess != AccessType.Move2 && reach <= BattleConstants.DetourDistance
                || moveAccess == AccessType.Move && Math.Abs(way.x) <= BattleConstants.DetourDistance;
            var detours = mayDetour && IsOnStageX(targetX - near) && Party.IsDetour(this, near);
            approach.Offset = new IntVector(detours ? -near : near, 0, 0);
            approach.IsTargeting = true;
        }
        if (!IsOnStageX(targetX + TargetOffset.x)) approach.Offset.x = -TargetOffset.x;
    }

    bool ScriptMove()
    {
        var rest = TargetOffset - GetGroundPosition();
        var velocity = rest.normalized * (moveSpeed * SpeedShare);
        moveElapsed++;
        SetVelocity(velocity, wholeWay: false);
        return IsArrival(rest, velocity * Fps);
    }

    bool PathMove()
    {
        var done = path!.Advance(moveSpeed * SpeedShare * Fps, out var place);
        moveElapsed++;
        SetVelocity(new IntVector(place.X, 0, place.Y) - position, wholeWay: true);
        return done;
    }

    void UnitStateDash(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                ChangeDirection(DirectionType.Left, true);
                PlayMoveMotion();
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                MoveClear();
                break;
        }
    }

    /// <summary>One stride of a dash, for whoever leads it. True on arrival, where the unit goes idle.</summary>
    public bool ProcDash()
    {
        var rest = (manager.PlayerParty.GetInitialPosition(DeckIndex) - position) with { y = 0 };
        mover.moveVec = rest.normalized * finalSpd;
        if (!IsArrival(rest, mover.moveVec * Fps)) return false;
        ReserveNextState(UnitState.Idle);
        return true;
    }

    void UnitStateOperation(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                succeededChain = false;
                manager.CameraMng.SetOperationStateCamera(this);
                if (IsActionDisabled)
                {
                    ReserveNextState(UnitState.Idle);
                    break;
                }
                if (!manager.IsPlayback)
                {
                    PlayMoveMotion();
                    StartMove();
                }
                ResetGuardShield();
                break;
            case Signal.Execute:
                Aim.CheckNearTarget();
                if (!manager.IsPlayback && IsActionDisabled)
                {
                    EndMove(UnitState.Idle);
                    break;
                }
                CheckMoveMotion();
                if (CounterActionStart()) break;
                if (!manager.IsPlayback) FollowStick();
                Rindle.UpdateMe();
                break;
        }
    }

    void FollowStick()
    {
        if (!IsOperationUnit || !manager.InputMng.IsMove)
        {
            ReleaseCamera();
            EndMove(UnitState.Idle);
            return;
        }
        var push = AdjustInputVectorToCamera(manager.InputMng.InputVector);
        if (CommandApplySpeed(new IntVector(push))) manager.CameraMng.SetOperationStateCamera(this);
    }

    /// <summary>Up on the stick is away from the camera.</summary>
    Vector3 AdjustInputVectorToCamera(Vector2 stick)
    {
        var turned = Vector3.Transform(new Vector3(stick.X, 0, stick.Y),
            manager.CameraMng.GetMainCamera().Transform.Rotation);
        turned.Y = 0;
        return turned == Vector3.Zero ? turned : Vector3.Normalize(turned) * stick.Length();
    }

    void ReleaseCamera() => manager.CameraMng.ResetCamera(CameraReturnFrames, -1, false);

    void StartMove()
    {
        moveElapsed = 0;
        firstMove = true;
        walkRecorder.Begin();
        if (manager.IsRecording && IsNextUnitState(UnitState.Access) && approach.IsHopping)
            manager.LogMng.CreateStepMoveLog(this, PosDir(position), PosDir(TargetOffset), Approach.StepFrames,
                succeededChain ? 1 : 0);
    }

    /// <summary>Takes this step's stride at once, and stands.</summary>
    void EndMove(UnitState next)
    {
        if (mover.ApplyMoveVector(ref position)) PlaceOnStage(position);
        MoveClear();
        if (manager.IsRecording) manager.LogMng.CreateEndMoveLog(this, PosDir(position), (int)next);
        ReserveNextState(next);
    }

    /// <summary>One stride along the rest of its way; true when that ends it.</summary>
    bool WalkAlong(IntVector rest)
    {
        CommandApplySpeed(approach.IsWarp ? rest : rest.normalized);
        return IsArrival(rest, (mover.moveVec with { y = 0 }) * Fps);
    }

    static bool IsArrival(IntVector rest, IntVector step) =>
        rest.sqrMagnitude <= step.sqrMagnitude && IntVector.Cross(rest, step).magnitude <= ArrivalTolerance;

    /// <returns>Whether it raised dust.</returns>
    bool CommandApplySpeed(IntVector heading)
    {
        moveElapsed++;
        return SetVelocity(approach.IsWarp ? heading : heading * (finalSpd * SpeedShare), approach.IsWarp);
    }

    /// <summary>Dust rises when it sets off and when it turns round.</summary>
    bool SetVelocity(IntVector velocity, bool wholeWay)
    {
        // In the air it goes on falling.
        mover.moveVec = velocity with { y = mover.moveVec.y };
        mover.pathMove = wholeWay;
        var smoked = ChangeDirectionToMove() || firstMove;
        if (smoked) Effects.PlaySandSmoke(firstMove);
        if (manager.IsRecording)
            walkRecorder.Step(firstMove, (smoked ? MoveOption.Smoked : 0)
                | (firstMove && succeededChain ? MoveOption.Chained : 0));
        firstMove = false;
        return smoked;
    }

    public void PlayMoveMotion() => Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);

    void CheckMoveMotion()
    {
        if (!Rindle.IsActiveAnime(AnimationType.MOVE_LEFT)) PlayMoveMotion();
    }
}
