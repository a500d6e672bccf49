/*
 * Turns hits and parries into the Damage and Guard states and runs both. Reel and Parry are the
 * ways in; they ask for the state and leave a flag, which StepTremble later uses up to shake the
 * figure. StepGuard counts the guard down, and the Guard state ends once that count is spent. Both
 * states leave through End, which picks what follows.
 */
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>After a hit a unit reels, or stays behind its guard.</summary>
public sealed class Recoil(BattleUnit unit)
{
    readonly Tremble tremble = new(unit);
    int guardTime;

    /// <summary>A new hit has come that its figure is yet to tremble for.</summary>
    bool hasNewHit, hasNewParry;

    /// <summary>The steps that it still reels.</summary>
    public int ReelTime { get; set; }

    /// <summary>It may strike back while it reels.</summary>
    public bool AllowsCounter { get; private set; }

    public bool IsGuarding => guardTime > 0;

    /// <summary>
    /// Starts the full time anew; what was left of an earlier guard is not added.
    /// </summary>
    public void RaiseGuard() => guardTime = BattleConstants.GuardFrames;

    /// <returns>It has begun to, and didn't reel before.</returns>
    public bool Reel(bool allowsCounter)
    {
        // Set before the early return, so a further hit on a reeling unit shakes it again although
        // the state and AllowsCounter stay as they were.
        hasNewHit = true;
        if (unit.nowState == UnitState.Damage) return false;
        AllowsCounter = allowsCounter;
        unit.ReserveNextState(UnitState.Damage);
        return true;
    }

    public void Parry()
    {
        // A unit already on guard only needs the flag, while for others entering Guard sets it.
        // One that reels or is dead ignores the parry.
        if (unit.nowState == UnitState.Guard) hasNewParry = true;
        else if (unit.nowState is not (UnitState.Damage or UnitState.Dead)) unit.RequestState(UnitState.Guard);
    }

    /// <summary>From a blow until it has landed and reeled for long enough; whoever is spent then dies.</summary>
    public void Damage(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Intent.IsChained = false;
                unit.Mind.Rest();
                unit.Intent.Cancel(UnitState.None);
                PlayDamageMotion();
                break;
            case Signal.Execute:
                unit.Rindle.UpdateMe();
                // Runs on in the air too and may drop below zero. With 10 steps left and 15 spent
                // flying, the unit is free in its first step on the ground.
                ReelTime--;
                unit.Holds.StepPull();
                if (unit.IsLaunch) unit.HitCounts.KeepCombo();
                if (unit.IsFly) break;
                unit.Mind.ThinkWhileBusy();
                if (ReelTime < 1) End();
                break;
            case Signal.Exit:
                hasNewHit = false;
                tremble.Stop();
                break;
        }
    }

    /// <summary>From a blow that it parries until its guard sinks, or until it has something to do.</summary>
    public void Guard(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Intent.IsChained = false;
                unit.Intent.Cancel(UnitState.None);
                unit.Rindle.PlayAnime(AnimationType.GUARD, true);
                unit.MoveClear();
                if (unit.IsOperationUnit) unit.manager.InputMng.Stop(true);
                hasNewParry = true;
                break;
            case Signal.Execute:
                unit.Rindle.UpdateMe();
                if (unit.IsFly) break;
                if (!IsGuarding) End();
                else if (!unit.IsActionDisabled && !unit.Mind.DecidesWhileBusy()) unit.Intent.StartReserved();
                break;
            case Signal.Exit:
                // A guard that is followed by another keeps its remaining time.
                if (!unit.IsNextUnitState(UnitState.Guard)) guardTime = 0;
                hasNewParry = false;
                unit.Status.Guard.ForgetHit();
                tremble.Stop();
                break;
        }
    }

    void End()
    {
        // Death comes first, even for a unit that is being pulled.
        if (!unit.Status.IsAlive) unit.ReserveNextState(UnitState.Dead);
        else if (unit.Holds.IsPulled) unit.RequestState(UnitState.Constraint);
        else unit.ReserveNextState(UnitState.Idle);
    }

    public void PlayDamageMotion()
    {
        // A motion under way isn't restarted, and the unit's movement isn't cleared then either.
        if (unit.Rindle.IsActiveAnime(AnimationType.DAMAGE)) return;
        unit.Rindle.PlayAnime(AnimationType.DAMAGE, true);
        unit.MoveClear();
    }

    public void StepTremble()
    {
        // While the unit flies the flag stays set, so the tremble waits for the landing.
        if (unit.nowState == UnitState.Damage && hasNewHit && !unit.IsFly)
        {
            hasNewHit = false;
            tremble.Start(18, new Vector2(0.5f, 0.5f));
        }
        else if (unit.nowState == UnitState.Guard && hasNewParry)
        {
            hasNewParry = false;
            tremble.Start(12, new Vector2(0.5f, 0));
        }
        tremble.Step();
    }

    public void LowerGuard()
    {
        guardTime = 0;
        unit.Status.Guard.Refill();
    }

    public void StepGuard()
    {
        // The count drops only while it is above zero, so it never turns negative. If it runs out
        // with a parry still unshown, the refill is left to a later LowerGuard, such as the one on
        // entering Idle.
        if (IsGuarding && --guardTime == 0 && !hasNewParry) LowerGuard();
    }
}
