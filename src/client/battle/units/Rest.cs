using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>A unit that does nothing stands ready, waits, or poses after a win.</summary>
public sealed class Rest(BattleUnit unit)
{
    int waitTime;

    /// <summary>After anything else, until it has something to do.</summary>
    public void Idle(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (unit.nowState != UnitState.Idle) unit.FiredPassives.EndAction();
                unit.Intent.IsChained = unit.Costs.AreWaived = false;
                unit.Mind.Rest();
                unit.Intent.Forget();
                unit.MoveClear();
                if (!FollowsThrough()) unit.ResetToIdle();
                unit.Recoil.LowerGuard();
                if (unit.Aura.IdleOnly) unit.Aura.Start();
                break;
            case Signal.Execute:
                unit.Rindle.UpdateMe();
                if (unit.manager.ShouldBeUnitWait() || unit.IsActionDisabled || unit.Intent.StartReserved()) break;
                unit.Mind.ThinkWhileIdle();
                break;
            case Signal.Exit:
                if (unit.Aura.IdleOnly) unit.Aura.End();
                break;
        }
    }

    /// <summary>It holds the pose of its blow, so that one sees whose it was.</summary>
    bool FollowsThrough()
    {
        var hasStruck = unit.nowState is (UnitState.Main or UnitState.Wait) && unit.Rindle.IsPlayingOut;
        if (!hasStruck || unit.IsActionDisabled) return false;
        unit.Rindle.PlayChainAnime(AnimationType.IDEL_LEFT, true);
        return true;
    }

    /// <param name="steps">Before it stands ready again.</param>
    public void For(int steps)
    {
        waitTime = steps;
        unit.RequestState(UnitState.Wait);
    }

    /// <summary>For the steps that were asked for, or until the player pushes the stick.</summary>
    public void Wait(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Recoil.LowerGuard();
                if (!FollowsThrough()) unit.PlayIdleMotion();
                unit.Intent.IsChained = false;
                break;
            case Signal.Execute:
                unit.Mind.StepTimer();
                if (unit.IsMoveOperation()) unit.RequestState(UnitState.Operation);
                else if (waitTime-- <= 1) unit.ReserveNextState(UnitState.Idle);
                unit.Rindle.UpdateMe();
                break;
        }
    }

    public void Pose()
    {
        unit.RequestState(UnitState.WinPause);
        if (unit.Status.WinTimelineID != 0
            && unit.EffectTimelines.Play(unit.Status.WinTimelineID, TimeLineId.Main, unit))
            return;
        unit.Rindle.PlayAnime(AnimationType.WIN, false);
        unit.Rindle.PlayChainAnime(AnimationType.WIN_LOOP, true);
    }

    /// <summary>From its pose after a won wave until the next wave.</summary>
    public void WinPause(Signal signal)
    {
        if (signal == Signal.Execute) unit.Rindle.UpdateMe();
    }
}
