using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>A wave has been decided, and goes to its end.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps.</summary>
    const int FinishFrames = 60, FadeFrames = 45, SettleFrames = 30;

    const float WipeOutTime = 0.25f;

    void BattleStateLastAttack(Signal signal)
    {
        if (signal == Signal.Enter) Verdict.Blow.Begin();
        if (signal != Signal.Execute) return;
        Fight();
        // It may have been taken back just now.
        Verdict.Blow.Step();
    }

    /// <summary>Where a battle goes that is over.</summary>
    StateType EndState => IsPlayback ? StateType.ArenaWatchingEnd
        : IsArena ? StateType.ArenaEnd
        : battleState == BattleStateType.Win ? StateType.Win : StateType.Lose;

    void RecordFinish()
    {
        if (IsRecording) LogMng.CreateFinishLog(WaveCount, (int)battleState, FinishFrames);
    }

    /// <summary>It has come to its recorded end.</summary>
    public void EndReplay(BattleStateType outcome)
    {
        Verdict.Correct(outcome);
        ReserveNextState(StateType.ForceFinish, forceChange: true);
    }

    /// <summary>A replay has come to its recorded end without a deciding blow.</summary>
    void BattleStateForceFinish(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            SetFlg(StateFlg.Paused);
            phase?.Haunting?.Disappear();
            GameSound.FadeOutBgm(1.5f);
            Hud.StartWipeOut(WipeOutTime);
        }
        if (signal != Signal.Execute) return;
        Fight();
        if (!Hud.IsFaderBusy()) LeaveFor(EndState);
    }
}
