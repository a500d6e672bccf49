namespace Tessary.Battle;

/// <summary>Who has won a wave: the last to fall tells it, or a script.</summary>
public sealed partial class BattleManager
{
    public bool IsForbidResurrect() => Verdict.ForbidsResurrection;

    public bool IsWinUnit(BattleUnit unit) => stateType == StateType.TimeUp || battleState == BattleStateType.TimeUp
        || (IsBattleJudged() && unit.Party == PlayerParty == (battleState == BattleStateType.Win));

    void Judge(BattleStateType outcome)
    {
        if (!IsBattleJudged()) Verdict.Outcome = outcome;
    }

    public void OnDeadUnit(BattleUnit unit)
    {
        if (unit == Breaks.BreakTarget) Breaks.OnEndBreak();
        if (!IsPlayback) Progress.NumKills[unit.Party == PlayerParty ? 1 : 0]++;
    }

    /// <summary>A unit has died of damage.</summary>
    public void CheckLastAttack(BattleUnit target, BattleUnit? attacker, int skillPuid)
    {
        if (IsBattleJudged()) return;
        if (attacker != null) attacker.killCount++;
        if (target.Death.IsTemporary || !target.Party.IsLastAttack()) return;
        Verdict.Outcome = target.Party == PlayerParty ? BattleStateType.Lose : BattleStateType.Win;
        if (IsArena || battleState == BattleStateType.Win)
        {
            target.Death.EndsWave = true;
            (Verdict.LastAttacker, Verdict.LastDieUnit) = (attacker, target);
        }
        Verdict.IsNew = Verdict.ForbidsResurrection = wave.HoldsGauges = true;
        (Verdict.Striker, Verdict.Struck) = (attacker, target);
        (Verdict.SkillPuid, Verdict.HasCamera) = (skillPuid, Specials.IsOfSpecial(skillPuid));
    }

    /// <summary>The last to fall stands again, before anybody has been told of the end.</summary>
    public void TakeBackVerdict()
    {
        if (!IsBattleJudgedRaw() || Verdict.IsAccepted
            || stateType is not (StateType.Main or StateType.LastAttack))
            return;
        msm.StopSM("lastAttackfade");
        foreach (var unit in GetWinParty(negative: false).UnitList)
        {
            if (!unit.Stands) continue;
            unit.Visibility.ComeIntoView();
            unit.Rindle.SetDeathAlpha(1, FadeFrames);
        }
        (wave.Verdict, wave.HoldsGauges) = (new(this), false);
        ResetFlg(StateFlg.Paused | StateFlg.LastAttack);
        CameraMng.ResetLastAttack();
        CameraMoves.Stop();
        CameraMng.ResetCamera();
        battleTimer.Start();
        PlayBgm(1);
        nextStateType = stateType == StateType.Main ? StateType.None : StateType.Main;
    }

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
        if (HasWave && !IsBattleJudged())
        {
            Judge(outcome);
            if (stateType != StateType.None)
            {
                ResetFlg(StateFlg.Paused);
                ReserveNextState(StateType.LastAttack);
            }
        }
        if (Pause.IsOn) Pause.Resume();
    }
}
