/*
 * Raises a fallen unit through its states. CheckToResurrect reserves Resurrect once a heal is
 * pending in ResurrectLog; entering that state or Continue calls DoResurrect, which places the
 * unit unseen and starts Rise. Each Execute then moves Rise on through passage: it heals, fades
 * the unit in, brings back the sub-units and ends in a wait. StandUp and ResurrectForWinPose skip
 * all this and enter idle at once.
 */
using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Getting up again: by a resurrection, by a continue, or to cheer.
public abstract partial class BattleUnit
{
    const int ContinuePauseFrames = 50, ContinueFadeFrames = 30;
    const int WaitFrameAfterResurrect = 30;

    /// <summary>
    /// Says that a resurrection is promised. It falls when Rise has healed, when the unit stands up
    /// by itself, or when the log manager holds no such log any more.
    /// </summary>
    public bool ReservedResurrect;

    /// <summary>The heal that will raise it; pending while its value is above 0.</summary>
    public BattleLog ResurrectLog;

    void CheckToResurrect()
    {
        // A reserved state goes first, which also keeps this from reserving the same resurrection
        // twice.
        if (!IsDead || nowState != UnitState.Dead || nextState != UnitState.None) return;
        if (IsValidResurrectLog())
        {
            Rindle.SetDeathAlpha(0, 0);
            ReserveNextState(UnitState.Resurrect);
        }
        else if (ReservedResurrect && !manager.LogMng.IsContains(this, BtlLogType.Resurrect))
        {
            Vantrel.Log.Warn($"The resurrection of unit {GetUniqueID()} never came.");
            ReservedResurrect = false;
            manager.CheckLastAttack(this, null, dieSkillGuid);
        }
    }

    void UnitStateResurrect(Signal signal)
    {
        if (signal == Signal.Execute) passage.Update(Fps);
        if (signal != Signal.Enter) return;
        DoResurrect(forContinue: false);
        // Rise changes only Interval and Value, so the buff's id and the flags can still be read
        // here. Id 0 means that no buff is behind it.
        if (ResurrectLog.BuffUID == 0 || Status.Buff.GetBuffByUID(ResurrectLog.BuffUID) is not { } buff) return;
        if (ResurrectLog.GetFlag(LogFlag.CountDown)) buff.ReduceAmount(1, false);
        FiredPassives.Add(buff, 0);
    }

    void UnitStateContinue(Signal signal)
    {
        if (signal == Signal.Enter) DoResurrect(forContinue: true);
        else if (signal == Signal.Execute) passage.Update(Fps);
    }

    /// <summary>Puts it back in its place in the formation, unseen as yet.</summary>
    void DoResurrect(bool forContinue)
    {
        SetPosition(Party.GetInitialPosition(DeckIndex));
        passage.Run(Rise(forContinue));
        Rindle.SetDeathAlpha(0, 0);
        Rindle.ApplyColor();
        Status.AddVit(Status.GetMaxStatus(StatusType.Vit, true));
        Layer = 0;
        ApplyShow();
    }

    IEnumerator Rise(bool forContinue)
    {
        // Counts down in the log itself, one a step; at 0 the heal comes without delay.
        for (; ResurrectLog.Interval > 0; ResurrectLog.Interval--) yield return null;
        // Forced, since the unit is still dead. It must come before Value is cleared, which ends
        // the pending heal.
        ProcLogRecovery(ResurrectLog, null, true);
        ResurrectLog.Value = 0;
        ReservedResurrect = false;
        if (!forContinue) OnResurrected();
        yield return Flows.Steps(forContinue ? ContinuePauseFrames : 1);

        PlayIdleMotion();
        var fadeTime = forContinue ? ContinueFadeFrames : Math.Max(ResurrectLog.FadeTime, 0);
        Rindle.SetDeathAlpha(1, fadeTime);
        foreach (var sub in SubUnits) sub.OnResurrectSubUnit();
        // Runs at least once, so a fade time of 0 still gets its colour updated.
        for (var left = Math.Max(fadeTime, 1); left > 0; left--)
        {
            yield return null;
            Rindle.UpdateColor();
        }
        EndFall();
        SetWaitState(WaitFrameAfterResurrect);
    }

    void OnResurrectSubUnit()
    {
        Layer = 0;
        ReserveNextState(UnitState.Idle);
        Presence.IsAway = (showFlag & ShowFlag.Default) == 0;
        ApplyShow();
    }

    /// <summary>It has got new life in the middle of its fall.</summary>
    public void StandUp()
    {
        DieManager.Instance.Forget(this);
        (nextState, ReservedResurrect, ResurrectLog, Layer) = (UnitState.None, false, default, 0);
        SetLayer(BattleLayers.Unit);
        // Reaches idle only because nextState was just cleared: a death reserved earlier would
        // outlast the request for idle.
        EnterIdleNow();
        PlayIdleMotion();
    }

    void EndFall()
    {
        // Without a fall there is nothing to end, so Rise can call this every time.
        if (fall == null) return;
        fall = null;
        Rindle.SetDeathAlpha(1, 0);
        ApplyShow();
        Aura.Start();
        if (subUnitId == 0) OnResurrected();
    }

    /// <summary>The fallen get up to cheer with the others.</summary>
    public void ResurrectForWinPose()
    {
        // The main body needs its 1 HP before it enters idle, as Overruled turns idle into Dead
        // for whoever isn't alive.
        if (subUnitId > 0) OnResurrectSubUnit();
        else Status.AddHp(1);
        EnterIdleNow();
        PlayIdleMotion();
        foreach (var sub in SubUnits)
            sub.ResurrectForWinPose();
    }

    protected virtual void OnResurrected() => manager.OnResurrectUnit(this);
}
