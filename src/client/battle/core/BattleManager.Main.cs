using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>The fight.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps into a fight before the first special may begin.</summary>
    const int CutInDelay = 5;

    bool hitStopFlg;

    void BattleStateMain(Signal signal)
    {
        if (signal == Signal.Enter) stateTimer = 0;
        else if (signal == Signal.Execute) Fight();
    }

    void Fight()
    {
        CheckChangeState();
        if (isReplayPaused) return;
        SetHitStop(hitStopTime > 0);
        if (hitStopFlg) hitStopTime--;
        else
        {
            stateTimer++;
            if (IsTimeStopped())
            {
                Effects.UpdateMe();
                return;
            }
            if (!IsUnitPaused()) UpdateUnitStatus();
            Hud.UpdateMe();
            UpdateUnitState();
            FollowWishes();
            TimeLineMng.UpdateMe();
            if (!IsUnitPaused()) EvaluateTimeEvents();
            Bullets.UpdateMe();
            ProcessBattleLog(paused: false);
            LateUpdateUnit();
            if (nextStateType == StateType.None && stateType is not (StateType.LastAttack or StateType.ForceFinish))
                Referee();
        }
        Effects.UpdateMe();
    }

    void SetHitStop(bool stop)
    {
        if (stop == hitStopFlg) return;
        hitStopFlg = stop;
        if (stop) Effects.HitStop();
        else Effects.ResumeHitStop();
        CameraMng.HitStop(stop);
    }

    /// <summary>Ends the fight when a side has fallen, or else lets a skill have the stage that waits for it.</summary>
    void Referee()
    {
        foreach (var party in PartyList) party.WatchField(IsHeldByScript);
        if (EnemyParty.IsAllDead(true)) Judge(BattleStateType.Win);
        else if (PlayerParty.IsAllDead(true)) Judge(BattleStateType.Lose);
        ReplaceLeader();
        if (IsBattleJudgedRaw()) ReserveNextState(StateType.LastAttack);
        else if (film is not null) ReserveNextState(StateType.Summon);
        else if (stateTimer >= CutInDelay && CanBeginCutIn) ReserveNextState(StateType.CutIn);
    }
}
