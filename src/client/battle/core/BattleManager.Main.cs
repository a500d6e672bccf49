using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>The fight.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps into a fight before the first special may begin.</summary>
    const int CutInDelay = 5;

    /// <summary>Since the current state began. A hit stop and the viewer's pause don't count.</summary>
    int fightSteps;

    void BattleStateMain(Signal signal)
    {
        if (signal == Signal.Execute) Fight();
    }

    /// <summary>It goes on while the deciding blow is shown.</summary>
    void BattleStateLastAttack(Signal signal)
    {
        if (signal == Signal.Enter) Verdict.Blow.Begin();
        if (signal != Signal.Execute) return;
        Fight();
        // It may have been taken back just now.
        Verdict.Blow.Step();
    }

    internal void Fight()
    {
        CheckChangeState();
        if (ReplayControls.IsPaused) return;
        if (!HitStop.Step())
        {
            fightSteps++;
            if (TimeStops.IsAny)
            {
                Effects.UpdateMe();
                return;
            }
            if (!Pause.HoldsUnits) UpdateUnitStatus();
            Hud.UpdateMe();
            UpdateUnitState();
            Wishes.Follow();
            TimeLineMng.UpdateMe();
            if (!Pause.HoldsUnits) EvaluateTimeEvents();
            Bullets.UpdateMe();
            RunDueRecords(paused: false);
            LateUpdateUnit();
            if (nextStateType == StateType.None && stateType is not (StateType.LastAttack or StateType.ForceFinish))
                Referee();
        }
        Effects.UpdateMe();
    }

    /// <summary>Ends the fight when a side has fallen, or else lets a skill have the stage that waits for it.</summary>
    void Referee()
    {
        foreach (var party in PartyList) party.WatchField(IsHeldByScript);
        if (EnemyParty.IsAllDead(true)) Verdict.Judge(BattleStateType.Win);
        else if (PlayerParty.IsAllDead(true)) Verdict.Judge(BattleStateType.Lose);
        Leadership.Watch();
        if (IsBattleJudgedRaw()) ReserveNextState(StateType.LastAttack);
        else if (Films.IsWaiting) ReserveNextState(StateType.Summon);
        else if (fightSteps >= CutInDelay && Specials.CanBegin) ReserveNextState(StateType.CutIn);
    }
}
