using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// The approach: before a skill, its user goes to where the skill reaches the target.
public abstract partial class BattleUnit
{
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

    Approach approach;

    public AccessMode accessMode => approach.Mode;
    public IntVector MoveStartPos => approach.Start;
    public IntVector MoveTargetPos => approach.Goal;
    public IntVector TargetOffset => approach.Offset;
    public bool IsTargeting => approach.IsTargeting;

    IntVector WayToTarget => TargetUnit!.GetGroundPosition() - GetGroundPosition();
    int TargetRadius => (int)MathF.Round(TargetUnit!.Rindle.GetRadius() * IntVector.Coefficient);

    /// <summary>It sets out anew, without a goal as yet.</summary>
    public void ForgetApproach() => approach = new(this);

    public void HopFrom(IntVector start, IntVector way) =>
        approach = new(this) { Mode = AccessMode.SideStep, Offset = way, Start = start, Goal = start + way };

    void UnitStateAccess(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Mind.Rest();
                Recoil.LowerGuard();
                if (!manager.IsPlayback) BeginAccess();
                break;
            case Signal.Execute:
                if (!manager.IsPlayback) UpdateAccess();
                else if (accessMode == AccessMode.SideStep) approach.ProcBackStep();
                else CheckMoveMotion();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (IsOperationUnit && !IsNextUnitState(UnitState.Main)) manager.CameraMng.CancelAccess();
                approach.IsTargeting = false;
                break;
        }
    }

    void BeginAccess()
    {
        if (!ActiveSkill.IsValid || TargetUnit == null)
        {
            ReserveNextState(UnitState.Idle);
            return;
        }
        if (PlanApproach())
        {
            // A chain survives no approach but a hop back.
            if (accessMode != AccessMode.BackStep) (succeededChain, ActiveSkill.skipFrame) = (false, 0);
            if (!approach.IsWarp)
            {
                PlayMoveMotion();
                walk.Begin();
                return;
            }
            Warp();
        }
        StartSkill();
    }

    void UpdateAccess()
    {
        if (nextState is UnitState.Standby or UnitState.Main) return;
        if (!approach.IsHopping) CheckMoveMotion();
        if (TargetUnit == null || !TargetUnit.Stands && !WantsDeadTarget)
        {
            Aim.SetTargetUnit(null);
            walk.End(UnitState.Idle);
        }
        else if (IsMoveOperation())
        {
            walk.End(UnitState.Operation);
        }
        else if (!ActiveSkill.IsValid)
        {
            walk.End(UnitState.Idle);
        }
        else if (!Mind.DecidesWhileBusy() && approach.Step())
        {
            walk.End(UnitState.None);
            StartSkill();
        }
    }

    bool WantsDeadTarget => ActiveSkill.IsValid && (TargetCond)ActiveMst.TargetCond != TargetCond.Alives;

    void StartSkill()
    {
        MoveClear();
        if (!Aim.ConfirmSkillTarget(ActiveSkill.skill)) ReserveNextState(UnitState.Idle);
        else RequestState(ActiveMst.Standby.IsValid() ? UnitState.Standby : UnitState.Main);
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
        ApplyMoveVector();
        MoveClear();
    }

    /// <summary>False when the skill reaches the target from here.</summary>
    bool PlanApproach()
    {
        approach = new(this);
        if (!Aim.ConfirmSkillTarget(ActiveSkill.skill) || !approach.Plan(ActiveMst)) return false;
        SetAccessCamera();
        return true;
    }

    public void SetAccessCamera()
    {
        if (IsOperationUnit) manager.CameraMng.SetAccessStateCamera(this, accessMode, MoveStartPos, MoveTargetPos);
    }
}
