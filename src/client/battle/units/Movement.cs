using Ovrane.Timeline;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// A unit goes to where its skill reaches the target, where a script sends it, or where the stick pushes it.
/// </summary>
public sealed partial class Movement(BattleUnit unit)
{
    const int CameraReturnFrames = 10;

    readonly MoveOrder order = new(unit);
    readonly Walk walk = new(unit);
    Approach approach = new(unit);

    public int moveCurveID { get; set; }

    public bool IsHopping => approach.IsHopping;

    BattleManager Battle => unit.manager;

    public AccessMode accessMode => approach.Mode;
    public IntVector TargetOffset => approach.Offset;
    public bool IsTargeting => approach.IsTargeting;

    public void EndWarp() => approach.IsWarp = false;

    /// <summary>It sets out anew, without a goal as yet.</summary>
    public void ForgetApproach() => approach = new(unit);

    public void HopFrom(IntVector start, IntVector way) =>
        approach = new(unit) { Mode = AccessMode.SideStep, Offset = way, Start = start, Goal = start + way };

    /// <summary>From the decision for a skill until the target is in reach; then the skill begins.</summary>
    public void Access(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Mind.Rest();
                unit.Recoil.LowerGuard();
                if (!Battle.IsPlayback) BeginAccess();
                break;
            case Signal.Execute:
                if (!Battle.IsPlayback) UpdateAccess();
                else if (IsUnrecorded) walk.End(UnitState.Idle);
                else if (accessMode == AccessMode.SideStep) approach.ProcBackStep();
                else unit.CheckMoveMotion();
                unit.Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (unit.IsOperationUnit && !unit.IsNextUnitState(UnitState.Main)) Battle.CameraMng.CancelAccess();
                approach.IsTargeting = false;
                break;
        }
    }

    /// <summary>A replay doesn't tell how walks end that outlast the deciding blow.</summary>
    bool IsUnrecorded => Battle.IsPlayback && Battle.IsBattleJudged();

    void BeginAccess()
    {
        if (!unit.Intent.Skill.IsValid || unit.TargetUnit == null)
        {
            unit.ReserveNextState(UnitState.Idle);
            return;
        }
        if (PlanApproach())
        {
            // A chain survives no approach but a hop back.
            if (accessMode != AccessMode.BackStep) (unit.Intent.IsChained, unit.Intent.Skill.skipFrame) = (false, 0);
            if (!approach.IsWarp)
            {
                unit.PlayMoveMotion();
                walk.Begin();
                return;
            }
            Warp();
        }
        StartSkill();
    }

    void UpdateAccess()
    {
        if (unit.nextState is UnitState.Standby or UnitState.Main) return;
        if (!approach.IsHopping) unit.CheckMoveMotion();
        if (unit.TargetUnit == null || !unit.TargetUnit.Stands && !WantsDeadTarget)
        {
            unit.Aim.SetTargetUnit(null);
            walk.End(UnitState.Idle);
        }
        else if (unit.IsMoveOperation())
        {
            walk.End(UnitState.Operation);
        }
        else if (!unit.Intent.Skill.IsValid)
        {
            walk.End(UnitState.Idle);
        }
        else if (!unit.Mind.DecidesWhileBusy() && approach.Step())
        {
            walk.End(UnitState.None);
            StartSkill();
        }
    }

    bool WantsDeadTarget => unit.Intent.Skill.IsValid && (TargetCond)unit.Intent.Mst.TargetCond != TargetCond.Alives;

    void StartSkill()
    {
        unit.MoveClear();
        if (!unit.Aim.ConfirmSkillTarget(unit.Intent.Skill.skill)) unit.ReserveNextState(UnitState.Idle);
        else unit.RequestState(unit.Intent.Mst.Standby.IsValid() ? UnitState.Standby : UnitState.Main);
    }

    /// <summary>The whole approach in one jump, for a special after its cut-in.</summary>
    public void AccessWarp()
    {
        if (PlanApproach()) Warp();
    }

    void Warp()
    {
        approach.IsWarp = true;
        approach.Step();
        unit.mover.StepByVelocity();
        unit.MoveClear();
    }

    /// <summary>False when the skill reaches the target from here.</summary>
    bool PlanApproach()
    {
        approach = new(unit);
        if (!unit.Aim.ConfirmSkillTarget(unit.Intent.Skill.skill) || !approach.Plan(unit.Intent.Mst)) return false;
        SetAccessCamera();
        return true;
    }

    public void SetAccessCamera()
    {
        if (unit.IsOperationUnit)
            Battle.CameraMng.SetAccessStateCamera(unit, approach.Mode, approach.Start, approach.Goal);
    }

    /// <summary>Takes this step's stride at once, and stands.</summary>
    public void End(UnitState next) => walk.End(next);

    /// <param name="curve">The share of its speed over the seconds of a walk.</param>
    public void SetMoveCurve(TLFloatCurve? curve) => walk.SpeedCurve = curve;

    public void ProcLogMove(in BattleLog log, BattleUnit? target)
    {
        order.Read(log);
        if (target != null) unit.Aim.SetTargetUnit(target);
        unit.RequestState(UnitState.Move);
    }

    /// <param name="duration">Milliseconds; 0 at once; −1 at its own speed; −n in n, but no faster than it can.</param>
    public void ScriptMove(int x, int z, int duration)
    {
        if (order.Send(new IntVector(x, 0, z), duration)) unit.RequestState(UnitState.Move);
    }

    /// <summary>From an order to go somewhere until it is there, or decides on something else.</summary>
    public void Move(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                approach = new(unit);
                unit.mover.pathMove = false;
                if (!Battle.IsPlayback) BeginMove();
                break;
            case Signal.Execute:
                unit.CheckMoveMotion();
                if (unit.Mind.DecidesWhileBusy() || unit.Intent.StartCounter()) break;
                if (Battle.IsPlayback ? IsUnrecorded : order.Step()) walk.End(UnitState.Idle);
                unit.Rindle.UpdateMe();
                break;
            case Signal.Exit:
                unit.mover.pathMove = false;
                break;
        }
    }

    void BeginMove()
    {
        walk.Begin();
        unit.Recoil.LowerGuard();
        order.Begin();
    }

    /// <summary>For as long as the player steers it.</summary>
    public void Operation(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Intent.IsChained = false;
                Battle.CameraMng.SetOperationStateCamera(unit);
                if (unit.IsActionDisabled)
                {
                    unit.ReserveNextState(UnitState.Idle);
                    break;
                }
                if (!Battle.IsPlayback)
                {
                    unit.PlayMoveMotion();
                    walk.Begin();
                }
                unit.Recoil.LowerGuard();
                break;
            case Signal.Execute:
                unit.Aim.CheckNearTarget();
                if (!Battle.IsPlayback && unit.IsActionDisabled)
                {
                    walk.End(UnitState.Idle);
                    break;
                }
                unit.CheckMoveMotion();
                if (unit.Intent.StartCounter()) break;
                if (!Battle.IsPlayback) FollowStick();
                unit.Rindle.UpdateMe();
                break;
        }
    }

    void FollowStick()
    {
        if (!unit.IsOperationUnit || !Battle.InputMng.IsMove)
        {
            ReleaseCamera();
            walk.End(UnitState.Idle);
            return;
        }
        var push = AdjustInputVectorToCamera(Battle.InputMng.InputVector);
        if (walk.StrideTowards(new IntVector(push))) Battle.CameraMng.SetOperationStateCamera(unit);
    }

    /// <summary>Up on the stick is away from the camera.</summary>
    Vector3 AdjustInputVectorToCamera(Vector2 stick)
    {
        var turned = Vector3.Transform(new Vector3(stick.X, 0, stick.Y),
            Battle.CameraMng.GetMainCamera().Transform.Rotation);
        turned.Y = 0;
        return turned == Vector3.Zero ? turned : Vector3.Normalize(turned) * stick.Length();
    }

    public void ReleaseCamera() => Battle.CameraMng.ResetCamera(CameraReturnFrames, -1, false);
}
