/*
 * Runs the states in which the unit reels, guards or stands broken. Reeling counts damageTime down
 * in its own steps, while guardTime is counted by UpdateGuardTime; both states leave through
 * EndReaction. A break lives as long as the broken object: EnterBreak creates it and reserves
 * Sandbag, StartBreak lets its time run, and ExitBreak disposes of it. UnitStateStand watches that
 * object and the status to see when to end.
 */
using Tessary.Battle.Effect;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Reeling from a hit, guarding, and standing broken.
public abstract partial class BattleUnit
{
    /// <summary>From the blow that empties its break gauge until it stands again.</summary>
    sealed class Break(BattleUnit unit) : Span
    {
        /// <summary>Its time runs: with a boss not before the show is over.</summary>
        public bool HasStarted;

        public BaseEffectController? Effect;

        protected override void OnEnd()
        {
            // Cleared first, so that whatever the following calls ask of IsBroken already gets
            // false.
            unit.broken = null;
            unit.Status.EndBreak();
            if (Effect != null) Effect.KickStopTrigger();
            unit.Aura.Start();
        }
    }

    static readonly Vector3 BreakEffectOffset = Vector3.UnitY;

    /// <summary>The steps that it still reels.</summary>
    public int damageTime;

    public int guardTime;

    /// <summary>A new hit has come that its figure is yet to tremble for.</summary>
    bool DamageHit, GuardHit;

    bool isNormalDamage;

    Break? broken;
    Tremble tremble;

    void UnitStateDamage(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                succeededChain = false;
                Mind.Rest();
                InterruptAction();
                PlayDamageMotion();
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                // Falls in the air as well, though the state can't end there. With 10 steps to
                // reel and 25 in flight it is below zero on landing, and the first step on the
                // ground ends it.
                damageTime--;
                Holds.StepPull();
                if (IsLaunch) HitCounts.KeepCombo();
                if (IsFly) break;
                Mind.ThinkWhileBusy();
                if (damageTime < 1) EndReaction();
                break;
            case Signal.Exit:
                DamageHit = false;
                tremble.Stop();
                break;
        }
    }

    void UnitStateGuard(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                succeededChain = false;
                InterruptAction();
                Rindle.PlayAnime(AnimationType.GUARD, true);
                MoveClear();
                if (IsOperationUnit) manager.InputMng.Stop(true);
                // Makes the figure tremble, and until UpdateTremble has taken it, a guard that
                // runs out doesn't restore the shield.
                GuardHit = true;
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                if (IsFly) break;
                if (guardTime < 1) EndReaction();
                else if (!IsActionDisabled && !Mind.DecidesWhileBusy()) StartReservedAction();
                break;
            case Signal.Exit:
                // A guard that follows a guard keeps the time that the new hit has set.
                if (!IsNextUnitState(UnitState.Guard)) guardTime = 0;
                GuardHit = false;
                Status.ClearGuarded();
                tremble.Stop();
                break;
        }
    }

    void EndReaction()
    {
        // Death goes before a pull, and a pull before idle, so a unit that is still pulled returns
        // to being held.
        if (!Status.IsAlive) ReserveNextState(UnitState.Dead);
        else if (Holds.IsPulled) RequestState(UnitState.Constraint);
        else ReserveNextState(UnitState.Idle);
    }

    public void PlayDamageMotion()
    {
        // A hit during the motion neither restarts it nor clears the movement again.
        if (Rindle.IsActiveAnime(AnimationType.DAMAGE)) return;
        Rindle.PlayAnime(AnimationType.DAMAGE, true);
        MoveClear();
    }

    void UpdateTremble()
    {
        // A hit taken in the air keeps its flag until landing and trembles then. Taking the flag
        // down makes each hit start one tremble.
        if (nowState == UnitState.Damage && DamageHit && !IsFly)
        {
            DamageHit = false;
            tremble.Start(18, new Vector2(0.5f, 0.5f));
        }
        else if (nowState == UnitState.Guard && GuardHit)
        {
            GuardHit = false;
            tremble.Start(12, new Vector2(0.5f, 0));
        }
        tremble.Step();
    }

    public void SetGuard() => guardTime = BattleConstants.GuardFrames;

    public bool GuardBroken() => Status.GetGuardShield() == 0;

    public void ResetGuardShield()
    {
        guardTime = 0;
        Status.RecoverGuardShield();
    }

    void UpdateGuardTime()
    {
        // Restores the shield only on the step from 1 to 0, so a guardTime that is already 0 does
        // nothing.
        if (guardTime > 0 && --guardTime == 0 && !GuardHit) ResetGuardShield();
    }

    bool IsBroken => broken != null;

    /// <summary>Its break gauge is empty: it drops everything and stands helpless.</summary>
    public virtual void EnterBreak()
    {
        CancelAction(UnitState.None);
        // A second call keeps the running break, with its HasStarted and its effect.
        broken ??= new(this);
        ReserveNextState(UnitState.Sandbag);
        Aura.End();
        BreakMagic();
        CancelSkill();
        Counter.Cancel();
        // Bosses get no effect here, and a break that has one gets no second.
        if (IsBoss() || broken.Effect != null) return;
        broken.Effect = Effects.Attach(BattleConstants.NormalBreakEffectID, BulletMuzzleAim.OwnerTop,
            BreakEffectOffset * UnitScale, 1);
    }

    /// <summary>The break's time begins to run: for a boss, after the show.</summary>
    public void StartBreak()
    {
        // Also works without EnterBreak, as the next line creates the break if there is none.
        Status.StartBreak();
        (broken ??= new(this)).HasStarted = true;
        Aura.End();
    }

    /// <summary>Gives back all that the break took, wherever it stands.</summary>
    public void ExitBreak()
    {
        if (broken == null) return;
        broken.Dispose();
        // A Sandbag still reserved would make it stand helpless after the break has ended.
        if (nextState == UnitState.Sandbag) nextState = UnitState.None;
        // A dead unit gets Dead reserved only if it is neither in that state nor on its way there.
        if (Status.IsAlive) ReserveNextState(UnitState.Idle);
        else if (nowState != UnitState.Dead && transitionState != UnitState.Dead) ReserveNextState(UnitState.Dead);
    }

    void UnitStateStand(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Rindle.PlayAnime(AnimationType.DAMAGE, true);
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                Holds.StepPull();
                // The order matters: an ended break leads to idle, then a started one whose time
                // is up is reported to the manager. The last case shortens the break of a unit
                // without life.
                if (broken == null) ReserveNextState(UnitState.Idle);
                else if (broken.HasStarted && !Status.IsInBreak) manager.Breaks.OnTimeoutBreak(this);
                else if (!Status.IsAlive) Status.CutDownBreakTime();
                break;
        }
    }
}
