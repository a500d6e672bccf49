/*
 * Handles the idle, wait and win states, each a method that gets Enter, Execute and Exit signals.
 * Entering idle closes the last action by clearing intent, waived costs and movement, and each
 * later step may start a reserved action or let Mind think. Waiting counts waitTime down and then
 * reserves idle.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Standing ready, waiting, and the pose after a win.
public abstract partial class BattleUnit
{
    int waitTime;

    void UnitStateIdle(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                // On Enter nowState still names the state being left, which FollowsThrough relies
                // on as well.
                if (nowState != UnitState.Idle) FiredPassives.EndAction();
                Intent.IsChained = Costs.AreWaived = false;
                Mind.Rest();
                Intent.Forget();
                MoveClear();
                if (!FollowsThrough()) ResetToIdle();
                Recoil.LowerGuard();
                if (Aura.IdleOnly) Aura.Start();
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                // The order matters: a reserved action is not tried while the unit must wait or
                // can't act, and once one starts, Mind is not asked.
                if (manager.ShouldBeUnitWait() || IsActionDisabled || Intent.StartReserved()) break;
                Mind.ThinkWhileIdle();
                break;
            case Signal.Exit:
                if (Aura.IdleOnly) Aura.End();
                break;
        }
    }

    /// <summary>It holds the pose of its blow, so that one sees whose it was.</summary>
    bool FollowsThrough()
    {
        // Only a blow or a wait whose motion is still playing out is held; idle is then chained
        // behind it instead of cutting it off.
        if (nowState is not (UnitState.Main or UnitState.Wait) || !Rindle.IsPlayingOut) return false;
        Rindle.PlayChainAnime(AnimationType.IDEL_LEFT, true);
        return true;
    }

    void UnitStateWait(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Recoil.LowerGuard();
                if (!FollowsThrough()) PlayIdleMotion();
                Intent.IsChained = false;
                break;
            case Signal.Execute:
                Mind.StepTimer();
                if (IsMoveOperation()) RequestState(UnitState.Operation);
                else if (waitTime-- <= 1) ReserveNextState(UnitState.Idle);
                Rindle.UpdateMe();
                break;
        }
    }

    void UnitStateWinPause(Signal signal)
    {
        if (signal == Signal.Execute) Rindle.UpdateMe();
    }

    public void SetWaitState(int waitTime)
    {
        this.waitTime = waitTime;
        RequestState(UnitState.Wait);
    }

    public void EndWaitState()
    {
        if (nowState == UnitState.Wait) ReserveNextState(UnitState.Idle);
    }

    public void ChangeWinPose()
    {
        RequestState(UnitState.WinPause);
        // The plain win motions are played only if there is no win timeline or it fails to play.
        if (Status.WinTimelineID != 0 && EffectTimelines.Play(Status.WinTimelineID, TimeLineId.Main, this)) return;
        Rindle.PlayAnime(AnimationType.WIN, false);
        Rindle.PlayChainAnime(AnimationType.WIN_LOOP, true);
    }

    /// <summary>Drops what it is doing for a summon's film.</summary>
    public void EnterPause()
    {
        Intent.Cancel(UnitState.None);
        // A dead unit has its intent cancelled but is not sent back to idle.
        if (!Status.IsAlive) return;
        nextState = UnitState.None;
        ReserveNextState(UnitState.Idle);
    }

    public bool CanPause(bool waitForSkillMain) =>
        nowState != UnitState.Main && !(waitForSkillMain && nowState == UnitState.Standby);

    public void OnResume()
    {
        if (!HideFlg) Visibility.HasPlate = true;
    }
}
