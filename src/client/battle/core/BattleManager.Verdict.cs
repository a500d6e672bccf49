namespace Tessary.Battle;

/// <summary>Who has won a wave: the last to fall tells it, or a script.</summary>
public sealed partial class BattleManager
{
    public bool IsForbidResurrect() => Verdict.ForbidsResurrection;

    public bool IsWinUnit(BattleUnit unit) => stateType == StateType.TimeUp || battleState == BattleStateType.TimeUp
        || (IsBattleJudged() && unit.Party == PlayerParty == (battleState == BattleStateType.Win));

    public void OnDeadUnit(BattleUnit unit)
    {
        if (unit == Breaks.BreakTarget) Breaks.OnEndBreak();
        if (!IsPlayback) Progress.NumKills[unit.Party == PlayerParty ? 1 : 0]++;
    }

    /// <summary>Where a battle goes that is over.</summary>
    StateType EndState => IsPlayback ? StateType.ArenaWatchingEnd
        : IsArena ? StateType.ArenaEnd
        : battleState == BattleStateType.Win ? StateType.Win : StateType.Lose;

    /// <param name="negative">The losers.</param>
    BaseBattleParty GetWinParty(bool negative) =>
        battleState == BattleStateType.Win != negative ? PlayerParty : EnemyParty;

    /// <param name="questClear">The quest ends with this wave.</param>
    public void ForceWin(bool questClear)
    {
        if (battleState == BattleStateType.Lose) wave.LateVictory = questClear;
        ForceResult(BattleStateType.Win);
        Verdict.ClearsQuest |= questClear && battleState == BattleStateType.Win;
    }

    public void ForceLose(bool canContinue)
    {
        var isNew = !IsBattleJudged();
        ForceResult(BattleStateType.Lose);
        Verdict.IsFinal |= isNew && !canContinue;
    }

    /// <summary>For a wave that is still undecided. One that is yet to be shown is over with its first step.</summary>
    void ForceResult(BattleStateType outcome)
    {
        if (Waves.HasWave && !IsBattleJudged())
        {
            Verdict.Judge(outcome);
            if (stateType != StateType.None)
            {
                ResetFlg(StateFlg.Paused);
                ReserveNextState(StateType.LastAttack);
            }
        }
        if (Pause.IsOn) Pause.Resume();
    }
}
