/*
 * Drives how a unit comes onto the field and goes off it. Appear and Disappear plan the Entrance,
 * set the Presence flags and name the state to enter; UnitStateAppear and UnitStateDisappear then
 * step that Entrance until it ends. Coming in ends in Idle once the wave runs or is decided, going
 * out ends in GoAway and the callback. Exiled units return through Appear too, once no captor
 * holds them.
 */
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Entering the field and leaving it.
public abstract partial class BattleUnit
{
    /// <summary>Its plate should be shown.</summary>
    public bool shouldBeShowStatus;

    /// <summary>The units that it has sent off the field.</summary>
    public readonly List<int> ExiledUIDs = [];

    /// <summary>
    /// Kept from Disappear until the way out has ended; another Disappear before then replaces it.
    /// </summary>
    Action<BattleUnit>? disappearCallback;

    public bool IsExiled => Presence.IsExiled;

    public void Appear(AppearType type, int duration)
    {
        Entrance.Plan(type, duration);
        // Read before the next line clears it: a unit that was away changes state at once, any
        // other when its pending nextState is taken up.
        var wasAway = Presence.IsAway;
        Presence.IsAway = Presence.IsLeaving = Presence.IsExiled = shouldBeShowStatus = false;
        nextState = UnitState.Appear;
        if (!wasAway) return;
        // At once, so that nothing comes between, nor what reached it while it was away.
        stateLocked = false;
        EndHolds();
        ChangeState();
    }

    public void SetAppearType(AppearType type)
    {
        Entrance.Type = type;
        if (type == AppearType.None) GoAway();
    }

    /// <summary>Skips its entrance.</summary>
    public void CancelAppear()
    {
        if (nowState != UnitState.Appear)
        {
            RequestState(UnitState.Appear);
            ChangeState();
        }
        // Entrance also runs the way out, so skipping it while leaving would cut that short.
        if (!Presence.IsLeaving) Entrance.SkipToEnd();
    }

    public void Disappear(AppearType type, int duration, Action<BattleUnit>? callback)
    {
        Entrance.Plan(type, duration);
        disappearCallback = callback;
        Presence.IsAway = shouldBeShowStatus = false;
        Presence.IsLeaving = true;
        RequestState(UnitState.Disappear);
    }

    public virtual void OnDisappared() { }

    void UnitStateAppear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Entrance.Stop();
                if (Entrance.Type != AppearType.None) BeginAppear();
                break;
            case Signal.Execute:
                // A state already waiting is left alone once the lock is off, or Idle would
                // overwrite it.
                if (Entrance.Step() || !stateLocked && nextState != UnitState.None) break;
                if (manager.waveStarted)
                    OnActionStart(manager.GetWaveCount() == 1,
                        IsPlayers ? manager.Terrain.Procs : null,
                        IsPlayers ? manager.Terrain.Type : default);
                // A script may have decided the wave before it began.
                else if (!manager.IsBattleJudged()) break;
                // Until the wave starts or is judged, the breaks above keep the unit here, with
                // its entrance done.
                stateLocked = false;
                ReserveNextState(UnitState.Idle);
                break;
            case Signal.Exit:
                if (!manager.Pause.IsOn) shouldBeShowStatus = true;
                break;
        }
    }

    void BeginAppear()
    {
        ShowSceneObject(true);
        PlayIdleMotion();
        showFlag |= ShowFlag.Default;
        ShowShadow(true, true);
        stateLocked = true;
        Entrance.ComeIn();
    }

    void UnitStateDisappear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Entrance.Stop();
                // The dead leave without a motion, so Execute can finish at once.
                if (Entrance.Type != AppearType.None && Status.IsAlive) Entrance.GoOut();
                break;
            case Signal.Execute:
                if (Entrance.Step()) break;
                GoAway();
                OnDisappared();
                Presence.IsLeaving = false;
                // The state is emptied before the callback, which may call Appear; the other way
                // round, these lines would wipe the state it had just set.
                state.Transition(null);
                nowState = UnitState.None;
                Callbacks.CallOnce(ref disappearCallback, this);
                break;
        }
    }

    /// <summary>Whoever was carried off gets free when that one falls or leaves.</summary>
    void FreeFromExile()
    {
        foreach (var captor in manager.AllUnits)
            if (captor.ExiledUIDs.Contains(GetUniqueID()) && (captor == this || captor.Stands)) return;
        ReturnFromExile();
    }

    public void ReturnFromExile() => Appear(AppearType.Fade, duration: 30);

    /// <summary>
    /// Removing first keeps each ID in the list at most once.
    /// </summary>
    public void SetExiledUnit(BattleUnit unit, bool forExile)
    {
        ExiledUIDs.Remove(unit.GetUniqueID());
        if (forExile) ExiledUIDs.Add(unit.GetUniqueID());
    }
}
