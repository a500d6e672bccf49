using Ovrane.Timeline;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Walking where a script sends it or the stick pushes it, and the steps that every walk is made of.
public abstract partial class BattleUnit
{
    const int ArrivalTolerance = 100;
    const int CameraReturnFrames = 10;

    public int moveCurveID;

    MoveOrder order;
    TLFloatCurve? moveSpeedCv;
    int moveElapsed;
    bool firstMove;

    float SpeedShare => moveSpeedCv?.Evaluate(moveElapsed * Fps, 1f) ?? 1;

    public int GetMoveElapsed() => moveElapsed;

    /// <param name="curve">The share of its speed over the seconds of a walk.</param>
    public void SetMoveCurve(TLFloatCurve? curve) => moveSpeedCv = curve;

    public void ProcLogMove(in BattleLog log, BattleUnit? target)
    {
        order.Read(log);
        if (target != null) Aim.SetTargetUnit(target);
        RequestState(UnitState.Move);
    }

    /// <param name="duration">Milliseconds; 0 at once; −1 at its own speed; −n in n, but no faster than it can.</param>
    public void ScriptMove(int x, int z, int duration)
    {
        if (order.Send(new IntVector(x, 0, z), duration)) RequestState(UnitState.Move);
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
                if (Mind.DecidesWhileBusy() || CounterActionStart()) break;
                if (!manager.IsPlayback && order.Step()) EndMove(UnitState.Idle);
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
        order.Begin();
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
        mover.moveVec = rest.normalized * BuffEffects.Speed;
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
        return SetVelocity(approach.IsWarp ? heading : heading * (BuffEffects.Speed * SpeedShare), approach.IsWarp);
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
