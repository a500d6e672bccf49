using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// A unit's state is reserved, and entered at the start of the next step. ChangeState enters it at once for what can't
// wait: a unit that is called onto the field, gets up, or is struck while it dies; a replay's skill; a reset.
public abstract partial class BattleUnit
{
    public enum UnitState
    {
        None,
        Appear,
        Disappear,
        Idle,

        /// <summary>On the way to where its skill reaches the target.</summary>
        Access,
        Move,

        /// <summary>Casting.</summary>
        Standby,

        /// <summary>Performing a skill.</summary>
        Main,
        Damage,
        Dead,
        Wait,

        /// <summary>In break.</summary>
        Sandbag,
        Guard,

        /// <summary>Nobody dashes by itself any more; logs and saves know the others by their numbers.</summary>
        Dash,
        Resurrect,

        /// <summary>Pulled or held by another's skill.</summary>
        Constraint,
        Continue,
        WinPause,

        /// <summary>Steered with the stick.</summary>
        Operation,
        MainWithMovie,
        PreviewSkill,
    }

    public readonly StateMachineDelegator state = new();

    /// <summary>The reservation. Who sets it directly drops what was reserved before.</summary>
    public UnitState nextState;

    readonly State?[] handlers = new State?[(int)UnitState.PreviewSkill];

    /// <summary>The state being entered, while the old one exits and the new one enters.</summary>
    UnitState transitionState;

    /// <summary>During a change it still is the old state.</summary>
    public UnitState nowState { get; private set; }

    internal bool IsActionDisabled => Status.IsDisabledAction(false);
    internal UnitState ComingState => transitionState != UnitState.None ? transitionState : nextState;

    void BindStates()
    {
        Bind(UnitState.Appear, Entrance.Appear);
        Bind(UnitState.Disappear, Entrance.Disappear);
        Bind(UnitState.Idle, Rest.Idle);
        Bind(UnitState.Access, Movement.Access);
        Bind(UnitState.Move, Movement.Move);
        Bind(UnitState.Standby, Performance.Standby);
        Bind(UnitState.Main, Performance.Main);
        Bind(UnitState.Damage, Recoil.Damage);
        Bind(UnitState.Dead, Death.Dead);
        Bind(UnitState.Wait, Rest.Wait);
        Bind(UnitState.Sandbag, Break.Sandbag);
        Bind(UnitState.Guard, Recoil.Guard);
        Bind(UnitState.Resurrect, Revival.Resurrect);
        Bind(UnitState.Constraint, Holds.Constraint);
        Bind(UnitState.Continue, Revival.Continue);
        Bind(UnitState.WinPause, Rest.WinPause);
        Bind(UnitState.Operation, Movement.Operation);
        Bind(UnitState.MainWithMovie, Performance.MainWithMovie);

        void Bind(UnitState name, State handler) => handlers[(int)name] = handler;
    }

    /// <summary>
    /// The stronger way to ask. Death and break replace what is reserved, and so does damage, but for a break; else the
    /// first reservation stands. The sub-units follow into idle, damage, death and break.
    /// </summary>
    public void ReserveNextState(UnitState next)
    {
        if (nextState == UnitState.None)
        {
            nextState = next;
        }
        else if (next is UnitState.Dead or UnitState.Sandbag
            || next == UnitState.Damage && nextState != UnitState.Sandbag)
        {
            nextState = next;
            return;
        }
        if (next is UnitState.Idle or UnitState.Damage or UnitState.Dead or UnitState.Sandbag) PassToSubUnits(next);
    }

    /// <summary>The weaker way to ask: it replaces nothing, and the sub-units don't follow.</summary>
    public void RequestState(UnitState next)
    {
        if (nextState == UnitState.None) nextState = next;
    }

    /// <summary>The first pass of a step, and the only one that runs during a hit stop.</summary>
    public void CheckChangeState()
    {
        Presence.ReturnIfFree();
        if (HideFlg) return;
        if (TargetUnit != null && !TargetUnit.Presence.IsOnField && nowState != UnitState.Main) Aim.SetDefaultTarget();
        // Whoever is struck down on the way out falls first.
        if (Presence.IsLeaving && nowState != UnitState.Disappear && !Holds.IsPulled && !Break.IsOn
            && (Status.IsAlive || IsDead && !manager.IsBattleJudged()))
            RequestState(UnitState.Disappear);
        ChangeState();
        Recoil.StepTremble();
    }

    /// <summary>Enters the reserved state now; false when there is none to enter.</summary>
    public bool ChangeState()
    {
        if (nextState == UnitState.None || Entrance.HoldsState) return false;
        var next = Overruled(nextState);
        nextState = UnitState.None;
        if ((uint)next >= handlers.Length || handlers[(int)next] is not { } handler) return false;

        transitionState = next;
        if (next != nowState && subUnitId == 0) TellScriptsOf(next);
        if (next is UnitState.Main or UnitState.MainWithMovie) OnChainedSkill();
        if (next == UnitState.Main && !manager.IsPlayback && Intent.Skill.skill!.Mst.MovieResourceID != 0)
        {
            manager.Films.Order(this, TargetUnit, Intent.Skill);
            handler = handlers[(int)UnitState.MainWithMovie];
        }
        state.Transition(handler);
        nowState = next;
        transitionState = UnitState.None;
        if (Status.IsAlive && next is not (UnitState.Resurrect or UnitState.Continue)) Death.End();
        return true;
    }

    /// <summary>It is in no state until another is reserved.</summary>
    internal void StopStates()
    {
        nowState = UnitState.None;
        state.Transition(null);
    }

    internal void EnterIdleNow()
    {
        ReserveNextState(UnitState.Idle);
        ChangeState();
    }

    /// <summary>The battle can wait no longer: it is idle now, or done dying.</summary>
    public void ForceReset()
    {
        Entrance.Release();
        if (Presence.IsAway) return;
        EndHolds();
        if (Status.IsAlive)
        {
            EnterIdleNow();
        }
        else if (!IsDead)
        {
            Death.Finish();
            (nowState, nextState) = (UnitState.Dead, UnitState.None);
        }
    }

    UnitState Overruled(UnitState next)
    {
        if (next is UnitState.Damage or UnitState.Dead) return next;
        if (Holds.IsPulled) return UnitState.Constraint;
        if (Break.IsOn) return UnitState.Sandbag;
        if (next is UnitState.Appear or UnitState.Disappear or UnitState.Resurrect or UnitState.Continue) return next;
        if (!Status.IsAlive) return UnitState.Dead;
        return next == UnitState.Main && !Intent.Skill.IsValid ? UnitState.Idle : next;
    }

    void TellScriptsOf(UnitState next)
    {
        ref var triggers = ref Status.UnitTriggers;
        triggers.PrevUnitStatus = triggers.NewUnitStatus;
        triggers.NewUnitStatus = BattleAIBaseLuaExecuter.ConvertUnitStatus(next, IsFly);
    }

    public void UpdateState()
    {
        if (HideFlg) return;
        Revival.RiseIfDue();
        var goesOn = nowState is UnitState.Resurrect or UnitState.Constraint or UnitState.Continue;
        if (Holds.IsBlocked && !goesOn) return;
        Bullets.Sweep();
        state.UpdateMe();
    }

    public UnitState GetUnitState() => nowState;
    public bool IsUnitState(UnitState state) => nowState == state;
    public bool IsNextUnitState(UnitState state) => ComingState == state;

    public bool IsBusy() => nowState switch
    {
        UnitState.Appear or UnitState.Disappear or UnitState.Access or UnitState.Move or UnitState.Standby
            or UnitState.Main or UnitState.Damage or UnitState.Sandbag or UnitState.Constraint
            or UnitState.MainWithMovie => true,
        UnitState.Dead => Death.IsUntouchable || !IsDead,
        _ => false,
    };

    public bool IsTargetSelectState() => nowState is UnitState.Idle or UnitState.Access or UnitState.Move
        or UnitState.Standby or UnitState.Main or UnitState.Wait;

    public bool IsOperationPossibleState() => nowState is UnitState.Idle or UnitState.Access or UnitState.Move
        or UnitState.Wait or UnitState.Sandbag or UnitState.Guard or UnitState.Operation;

    public bool CanGuardState() => IsOperationPossibleState() && !IsActionDisabled;

    public bool CanCounterState() => !IsActionDisabled && nowState switch
    {
        UnitState.Idle or UnitState.Access or UnitState.Move or UnitState.Wait or UnitState.Operation => true,
        UnitState.Damage => Recoil.AllowsCounter && !Holds.IsPulled,
        _ => false,
    };

    /// <summary>The player is pushing the stick for this unit.</summary>
    public bool IsMoveOperation() =>
        IsOperationUnit && !IsActionDisabled && !manager.Steering.IsFullAutoNow && manager.InputMng.IsMove;
}
