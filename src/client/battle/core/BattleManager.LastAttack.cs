using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>The blow that decides a wave is shown, and the wave comes to its end.</summary>
public sealed partial class BattleManager
{
    /// <summary>Steps.</summary>
    const int LastAttackTimeoutFrames = 720, FinishFrames = 60, FadeFrames = 45, SettleFrames = 30;

    const int WinSlowSteps = 13, LoseSlowSteps = 10;
    const float FinishFreeze = 0.7f, ArenaFinishFreeze = 1.1f, WipeOutTime = 0.25f;

    void UpdateLastAttack()
    {
        Verdict.IsNew = false;
        var isWin = battleState == BattleStateType.Win;
        if (isWin || IsArena) PlayLastAttack();
        else
        {
            ClearView(Verdict.Striker);
            PlayLoseCamera();
        }
        SetSlomo(isWin ? WinSlowSteps : LoseSlowSteps, IsArena ? ArenaFinishFreeze : FinishFreeze);
        if (!isWin) SetPlayerLose();
        else if (WaveCount >= NumWaves) battleTimer.End();
        if (IsArena) Hud.PlayFinishAnime();
        if (IsPlayback) Hud.HideControlPanel();
    }

    void SetPlayerLose()
    {
        if (!IsForgiven) GameSound.FadeOutBgm(3);
        battleTimer.End();
    }

    void PlayLastAttack()
    {
        Verdict.Fallen.Clear();
        foreach (var unit in GetWinParty(negative: true).UnitList)
            if (unit.IsDiedBySkill(Verdict.SkillPuid, BattleElapsedFrame * BattleConstants.Fps))
                Verdict.Fallen.Add(unit);
        if (LastAttacker == null) return;
        ClearView(LastAttacker);
        StartFadeoutUnits();
        if (Verdict.HasCamera)
        {
            // Its view stays until those whom it has felled are gone.
            CameraMng.ChangeOpTimelineCamera(Verdict.SkillPuid);
            return;
        }
        StandSideBySide();
        CameraMoves.PlayLastAttack(LastAttacker, Verdict.Fallen);
    }

    /// <summary>The winners leave the stage to the one who has struck.</summary>
    void StartFadeoutUnits() => msm.Run("lastAttackfade", HideBystanders());

    IEnumerator HideBystanders()
    {
        yield return Wait.Seconds(FinishFreeze + FadeFrames * BattleConstants.Fps);
        foreach (var unit in GetWinParty(negative: false).UnitList)
            if (unit != LastAttacker && unit.IsAlive()) unit.ForceHide();
    }

    /// <summary>The view is about to cut to the deciding blow: whoever has no part in it needn't fade.</summary>
    void ClearView(BattleUnit? striker)
    {
        foreach (var unit in AllUnits)
            if (unit != striker && unit != Verdict.Struck && !Verdict.Fallen.Contains(unit))
                unit.Rindle.SetDeathAlpha(0, 0);
    }

    /// <summary>After a defeat that isn't the end.</summary>
    void FillView()
    {
        foreach (var unit in EnemyParty.UnitList)
            if (unit.IsAlive()) unit.Rindle.SetDeathAlpha(1, FadeFrames);
    }

    void BattleStateLastAttack(Signal signal)
    {
        if (signal == Signal.Enter) EnterLastAttack();
        if (signal != Signal.Execute) return;
        Fight();
        Verdict.Course.Update(BattleConstants.Fps);
    }

    IEnumerator CloseWave()
    {
        while (true)
        {
            while (!HaveUnitsSettled()) yield return null;
            var isAnother = ReplaceWinner();
            if (IsArena) TurnFromBlow();
            if (!isAnother) break;
            yield return Flows.Steps(SettleFrames + 1);
        }
        Verdict.IsAccepted = true;
        do yield return null;
        while (--Verdict.UntilTold > 0 && !touchedFullScreen);
        if (QuestScript != null) QuestScript.OnBattleWaveOut(WaveCount, ScriptPhase.BattleWaveOutLastAttack);

        var lingered = 0;
        do
        {
            do yield return null;
            while (Pause.IsOn);
            if (LeaveWithoutCover()) yield break;
        }
        while (++lingered < FinishFrames && !touchedFullScreen);
        if (!IsPlayback) OnWaveEnd();
        if (Replay.IsOwnerLose()) Hud.FadeOut(1.8f);
        else Hud.StartWipeOut(WipeOutTime);
        do yield return null;
        while (Hud.IsFaderBusy());
        FinishWave();
    }

    void EnterLastAttack()
    {
        // A special that was asked for with the last blow comes too late, too.
        ResetFlg(StateFlg.CutIn);
        Breaks.ForgetUnlessShown();
        SetFlg(StateFlg.Paused);
        touchedFullScreen = false;
        Specials.ClearQueue();
        SkillsUnderWay.ClearDamages();
        phase?.Haunting?.Disappear();
        EndMeasurementEx();
        var isWin = battleState == BattleStateType.Win;
        Verdict.UntilTold = IsSetFlg(StateFlg.BreakEnd) || !(isWin || IsPlayback) ? SettleFrames : 0;
        if (!Verdict.Course.active) Verdict.Course.Run(CloseWave());
        if (IsPlayback)
        {
            Hud.HideWatchingMarker();
            GameSound.FadeOutBgm(1.5f);
        }
        else if (isWin && IsLastPhase()) GameSound.FadeOutBgm(2);
    }

    bool HaveUnitsSettled()
    {
        if (IsStoppedByScript) return false;
        // The sign of a defeat comes while the last one is still falling.
        if (battleState == BattleStateType.Lose && !IsArena) return true;
        if (++Verdict.SettleTime >= LastAttackTimeoutFrames)
        {
            Vantrel.Log.Once("Units were still busy long after the deciding blow, and were reset.");
            ForceResetUnitStates();
            Breaks.Clear();
            return true;
        }
        if (!IsAnyUnitBusy() && !Breaks.IsInBreak) return true;
        Breaks.CutShort(GetWinParty(negative: false));
        return false;
    }

    /// <summary>Somebody who stands must pose for the winners, or else nobody has won.</summary>
    /// <returns>It is another than the last attacker, and all have to settle again.</returns>
    bool ReplaceWinner()
    {
        if (LastAttacker != null && LastAttacker.IsAlive()) return false;
        if (FindStandingWinner() is not { } winner)
        {
            if (battleState == BattleStateType.Win) SetPlayerLose();
            (Verdict.Outcome, Verdict.LastAttacker) = (BattleStateType.Lose, null);
            return false;
        }
        if (battleState == BattleStateType.Win && winner != OperationUnit)
            ChangeOperationUnit(winner, zoomMode: false, noFocus: false);
        LastAttacker = winner;
        winner.ComeIntoView();
        winner.Rindle.SetDeathAlpha(1, FadeFrames);
        return true;
    }

    /// <summary>In the arena a defeat is looked at; a victory has its pose later.</summary>
    void TurnFromBlow()
    {
        if (IsPlayback ? Replay.IsOwnerLose() : battleState == BattleStateType.Lose)
        {
            PlayLoseCamera();
            if (IsPlayback) BattleUtils.PlaySe2(BattleSoundIDs.Lose);
            return;
        }
        CameraMoves.Stop();
        CameraMng.ResetCamera(0.5f);
    }

    BattleUnit? FindStandingWinner()
    {
        var winners = GetWinParty(negative: false);
        if (winners == EnemyParty && Verdict.Striker is { Exists: true } striker && striker.Party == winners
            && striker.Stands)
            return striker;
        if (winners == PlayerParty && OperationUnit != null && OperationUnit.Party == winners
            && OperationUnit.Stands)
            return OperationUnit;
        return winners.UnitList.Find(static unit => unit.Stands);
    }

    /// <returns>False for the end of a quest or of a replay, which is covered first.</returns>
    bool LeaveWithoutCover()
    {
        if (Arena.CheckTimeout()) LeaveFor(StateType.ArenaTimeout);
        else if (!IsPlayback && battleState != BattleStateType.Win) FinishWave();
        else if (!IsLastPhase())
        {
            RecordFinish();
            OnWaveEnd();
            LeaveFor(StateType.WaveOut);
        }
        else return false;
        return true;
    }

    void FinishWave()
    {
        RecordFinish();
        // A victory has been wiped away.
        if (IsRecording && battleState != BattleStateType.Win) Hud.FadeOut(FadeOutDuration);
        LeaveFor(EndState);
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
        Verdict.Outcome = outcome;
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
