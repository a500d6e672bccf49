using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>A unit comes onto the field or leaves it, with its wave or at the word of a script.</summary>
public sealed class Entrance(BattleUnit unit)
{
    readonly EntranceShow show = new(unit);
    Action<BattleUnit>? onGone;

    /// <summary>Until it has arrived, nothing comes between.</summary>
    public bool HoldsState { get; private set; }

    public void SetType(AppearType type)
    {
        show.Type = type;
        if (type == AppearType.None) unit.Visibility.GoAway();
    }

    public void Appear(AppearType type, int duration)
    {
        show.Plan(type, duration);
        var wasAway = unit.Presence.IsAway;
        unit.Presence.Return();
        unit.Visibility.HasPlate = false;
        unit.nextState = UnitState.Appear;
        if (!wasAway) return;
        // At once, so that nothing comes between, nor what reached it while it was away.
        Release();
        unit.EndHolds();
        unit.ChangeState();
    }

    public void Disappear(AppearType type, int duration, Action<BattleUnit>? onGone)
    {
        show.Plan(type, duration);
        this.onGone = onGone;
        unit.Presence.Leave();
        unit.Visibility.HasPlate = false;
        unit.RequestState(UnitState.Disappear);
    }

    /// <summary>It is there at once.</summary>
    public void SkipToEnd()
    {
        if (unit.nowState != UnitState.Appear)
        {
            unit.RequestState(UnitState.Appear);
            unit.ChangeState();
        }
        if (!unit.Presence.IsLeaving) show.SkipToEnd();
    }

    public void Release() => HoldsState = false;

    /// <summary>From the call onto the field until it has arrived and the fight has begun.</summary>
    public void Appear(Signal signal)
    {
        var battle = unit.manager;
        switch (signal)
        {
            case Signal.Enter:
                show.Stop();
                if (show.Type != AppearType.None) ComeIn();
                break;
            case Signal.Execute:
                if (show.Step() || !HoldsState && unit.nextState != UnitState.None) break;
                if (battle.waveStarted)
                    unit.OnActionStart(battle.GetWaveCount() == 1, unit.IsPlayers ? battle.Terrain.Procs : null,
                        unit.IsPlayers ? battle.Terrain.Type : default);
                // A script may have decided the wave before it began.
                else if (!battle.IsBattleJudged()) break;
                Release();
                unit.ReserveNextState(UnitState.Idle);
                break;
            case Signal.Exit:
                if (!battle.Pause.IsOn) unit.Visibility.HasPlate = true;
                break;
        }
    }

    void ComeIn()
    {
        unit.Visibility.ComeIntoView();
        unit.PlayIdleMotion();
        HoldsState = true;
        show.ComeIn();
    }

    /// <summary>From the call off the field until it is gone. No state follows by itself.</summary>
    public void Disappear(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                show.Stop();
                if (show.Type != AppearType.None && unit.Status.IsAlive) show.GoOut();
                break;
            case Signal.Execute:
                if (show.Step()) break;
                unit.Visibility.GoAway();
                unit.Hud.HidePlayerUI();
                unit.Presence.IsLeaving = false;
                unit.StopStates();
                Callbacks.CallOnce(ref onGone, unit);
                break;
        }
    }
}
