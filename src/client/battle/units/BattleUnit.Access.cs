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

    /// <summary>Up to these distances it hops instead of walking.</summary>
    const int BackStepDistance = 3000, SideStepDistance = 2000;

    const int StepFrames = 10;
    const int StepHeight = 350;

    /// <summary>So close in depth, two units stand in one line.</summary>
    const int LineTolerance = 500;

    /// <summary>The room it needs between its target and the end of the stage.</summary>
    const int EdgeMargin = 1000;

    public AccessMode accessMode;
    public IntVector MoveStartPos;
    public IntVector MoveTargetPos;

    /// <summary>The goal, from the target; of a hop, from its start; of a free move, the place itself.</summary>
    public IntVector TargetOffset;

    /// <summary>The distance that the skill likes best, the band it accepts, and its tolerance in depth.</summary>
    int accessRange, accessRangeMin, accessRangeMax, accessRangeZ;

    /// <summary>The side of the target chosen instead of the nearer one; 0 for none.</summary>
    int accessBackSide;

    /// <summary>The whole way is done in one jump.</summary>
    bool accessWarp;

    /// <summary><see cref="TargetOffset"/> holds a goal that its comrades should leave to it.</summary>
    public bool IsTargeting { get; set; }

    /// <summary>The skill measures its distance in the plane, not along the battle line.</summary>
    bool IsRadial => accessRangeZ < 0;

    bool IsHopping => accessMode is AccessMode.BackStep or AccessMode.SideStep;
    IntVector WayToTarget => TargetUnit!.GetGroundPosition() - GetGroundPosition();
    int TargetRadius => (int)MathF.Round(TargetUnit!.Rindle.GetRadius() * IntVector.Coefficient);

    void UnitStateAccess(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                aiInterval = 0;
                ResetGuardShield();
                if (!manager.IsPlayback) BeginAccess();
                break;
            case Signal.Execute:
                if (!manager.IsPlayback) UpdateAccess();
                else if (accessMode == AccessMode.SideStep) ProcBackStep();
                else CheckMoveMotion();
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                if (IsOperationUnit && !IsNextUnitState(UnitState.Main)) manager.CameraMng.CancelAccess();
                IsTargeting = false;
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
        TargetOffset = IntVector.zero;
        IsTargeting = false;
        if (SetAccessType())
        {
            // A chain survives no approach but a hop back.
            if (accessMode != AccessMode.BackStep) (succeededChain, ActiveSkill.skipFrame) = (false, 0);
            if (!accessWarp)
            {
                PlayMoveMotion();
                StartMove();
                return;
            }
            Warp();
        }
        StartSkill();
    }

    void UpdateAccess()
    {
        if (nextState is UnitState.Standby or UnitState.Main) return;
        if (!IsHopping) CheckMoveMotion();
        if (TargetUnit == null || !TargetUnit.Stands && !WantsDeadTarget)
        {
            SetTargetUnit(null);
            EndMove(UnitState.Idle);
        }
        else if (IsMoveOperation())
        {
            EndMove(UnitState.Operation);
        }
        else if (!ActiveSkill.IsValid)
        {
            EndMove(UnitState.Idle);
        }
        else if (!DecidesWhileBusy() && ProcAccess())
        {
            EndMove(UnitState.None);
            StartSkill();
        }
    }

    bool WantsDeadTarget => ActiveSkill.IsValid && (TargetCond)ActiveMst.TargetCond != TargetCond.Alives;

    void StartSkill()
    {
        MoveClear();
        if (!ConfirmSkillTarget(ActiveSkill.skill)) ReserveNextState(UnitState.Idle);
        else RequestState(ActiveMst.Standby.IsValid() ? UnitState.Standby : UnitState.Main);
    }

    /// <summary>The whole approach in one jump, for a special after its cut-in.</summary>
    public void AccessWarp()
    {
        if (SetAccessType()) Warp();
    }

    void Warp()
    {
        accessWarp = true;
        ProcAccess();
        ApplyMoveVector();
        MoveClear();
    }

    public void SetAccessCamera()
    {
        if (IsOperationUnit) manager.CameraMng.SetAccessStateCamera(this, accessMode, MoveStartPos, MoveTargetPos);
    }

    /// <summary>Chooses the approach for the active skill; false when it needs none.</summary>
    bool SetAccessType()
    {
        if (!ConfirmSkillTarget(ActiveSkill.skill)) return false;
        var mst = ActiveMst;
        (accessRange, accessRangeMin, accessRangeMax) = (mst.AccessRange, mst.AccessRangeMin, mst.AccessRangeMax);
        accessRangeZ = mst.AccessRangeZ;
        accessBackSide = 0;
        accessWarp = (AccessType)mst.AccessType == AccessType.Warp;
        accessMode = TargetUnit == this ? AccessMode.Stay : (AccessType)mst.AccessType switch
        {
            AccessType.LineMatch => ChooseDepthStep(AccessMode.LineMatch),
            AccessType.Alignment or AccessType.Move or AccessType.Move2 or AccessType.Warp => ChooseByDistance(),
            _ => AccessMode.Stay,
        };
        if (accessMode == AccessMode.Stay) return false;
        SetAccessCamera();
        return true;
    }

    AccessMode ChooseByDistance()
    {
        var way = WayToTarget;
        var distance = (IsRadial ? (int)way.magnitude : Math.Abs(way.x)) - TargetRadius;
        if (distance < accessRangeMin) return IsRadial ? AccessMode.Rounder : ChooseLeave(way, distance);
        if (distance <= accessRangeMax)
            return IsRadial ? AccessMode.Stay : ChooseDepthStep(AccessMode.LineMatchForMove);

        var reach = accessRange + TargetRadius;
        if (IsRadial)
        {
            SetWay(way.normalized * (reach * IntVector.Int2Float));
            return AccessMode.Approach2;
        }
        var side = SelectDiff(way.x);
        if (CheckDetour(side * reach)) accessBackSide = -side;
        return distance < accessRange ? ChooseDepthStep(AccessMode.LineMatchForMove) : AccessMode.Approach;
    }

    AccessMode ChooseLeave(IntVector way, int distance)
    {
        if (distance > accessRange && distance < accessRangeMax) return ChooseDepthStep(AccessMode.LineMatchForMove);
        var side = SelectDiff(way.x);
        var need = accessRangeMin - distance;
        if (Math.Abs(way.z) <= accessRangeZ && need <= BackStepDistance)
        {
            SetWay(new IntVector(side * need, 0, 0));
            return AccessMode.BackStep;
        }
        var (target, reach) = (TargetUnit!.position, side * (accessRange + TargetRadius));
        if (!IsOnStage(target.x + reach, target.z) && IsOnStage(target.x - reach, target.z)) accessBackSide = -side;
        return AccessMode.Leave;
    }

    AccessMode ChooseDepthStep(AccessMode walking)
    {
        var depth = WayToTarget.z;
        var over = Math.Abs(depth) - accessRangeZ;
        if (over <= 0) return AccessMode.Stay;
        if (over > SideStepDistance) return walking;
        SetWay(new IntVector(0, 0, depth >= 0 ? over : -over));
        return AccessMode.SideStep;
    }

    void SetWay(IntVector way)
    {
        MoveStartPos = GetGroundPosition();
        TargetOffset = way;
        MoveTargetPos = MoveStartPos + way;
    }

    /// <summary>The side of the target to stand on: −1 or 1.</summary>
    int SelectDiff(int diffX)
    {
        if (diffX != 0) return -Math.Sign(diffX);
        if (position.x + EdgeMargin > BattleConstants.LimitMaxX) return -1;
        if (position.x - EdgeMargin < BattleConstants.LimitMinX) return 1;
        return BattleUtils.ConvertDirection(Direction);
    }

    /// <summary>
    /// Whether to go round the target, because its comrades crowd the near side or the stage ends there.
    /// </summary>
    bool CheckDetour(int near)
    {
        var targetX = TargetUnit!.position.x;
        return IsOnStageX(targetX - near) && (!IsOnStageX(targetX + near)
            || Math.Abs(near) <= BattleConstants.DetourDistance && Party.IsDetour(this, near));
    }
}
