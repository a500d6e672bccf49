/*
 * Takes a won wave to its end and the quest to what follows. BattleStateWaveOut drives LeaveWave:
 * the last attacker's pose, the script's turn, the dash, and then either the quest's victory or a
 * fade into NextPhaseSetUp. That one clears the phase, tells the script, and begins the next wave
 * or leaves the battle. WaveEnd is the script's way to cut in at any point: it stops these
 * routines and clears the phase itself.
 */
using static Ovrane.StateMachineDelegator;
using static Tessary.Lua.QuestLuaExecuter;

namespace Tessary.Battle;

/// <summary>A wave is over, and the quest goes on to its next phase.</summary>
public sealed partial class BattleManager
{
    Routine? waveEnd;

    /// <summary>For a quest's script: a wave ends without the winner's pose.</summary>
    public bool noWinPose { get; set; }

    /// <summary>For a quest's script: between waves the whole screen is covered, or else half.</summary>
    public bool fadeOutFull { get; set; } = true;

    /// <summary>What the wave has counted goes to the battle's total, once.</summary>
    void OnWaveEnd()
    {
        // Merged before the reset, or the wave's counts would be lost; the reset keeps a further
        // call from adding them twice.
        Progress.TotalBattleInfo.Merge(Progress.WaveBattleInfo);
        Progress.WaveBattleInfo.Init();
        PlayerParty.OnLastAttack();
    }

    void EndPartiesWave(bool isWin)
    {
        PlayerParty.OnWaveEnd(isWin);
        EnemyParty.OnWaveEnd(!isWin);
    }

    /// <summary>A quest's script ends the wave at any moment, whoever still stands.</summary>
    public void WaveEnd(bool nextIsBattle)
    {
        // All that could still work on this wave is stopped before anything is cleared, including
        // a NextPhaseSetUp under way.
        StopStates();
        msm.StopAllStateMachines();
        StopRoutine(waveStart);
        StopRoutine(waveEnd);
        wave.Opening.StopEnemies();
        battleStartPause = false;
        EndWaveChange();
        // Has to come before ClearPhase, which replaces the wave and with it the verdict that
        // battleState reads.
        if (battleState == BattleStateType.Lose) RaiseFallen();
        OnWaveEnd();
        EndPartiesWave(isWin: true);
        ClearPhase();
        if (!nextIsBattle) battleTimer.End();
    }

    public void PrepareWaveChange() => StartRoutine((wave.Dash = new(this)).Load());

    public bool IsDashing => wave.Dash is { IsRunning: true };

    void StartWaveChange()
    {
        if (wave.Dash is not { } dash) return;
        dash.Begin();
        StartMachine("waveChange", _ => dash.Update());
    }

    void EndWaveChange()
    {
        msm.StopSM("waveChange");
        wave.Dash?.End();
    }

    void BattleStateWaveOut(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            stateFlg = StateFlg.Paused;
            // With HasStarted false the clock stands still and units may begin nothing.
            Verdict.ForbidsResurrection = wave.HasStarted = false;
            show.Run(LeaveWave());
            EndPartiesWave(isWin: true);
            EndMeasurementEx();
        }
        if (signal != Signal.Execute) return;
        Hud.UpdateMinimum();
        show.Update(BattleConstants.Fps);
        // LeaveWave runs inside the update above and may have left for another state; the rest of
        // this step is then not for this one.
        if (stateType != StateType.WaveOut) return;
        CheckChangeState();
        UpdateUnitState();
        UpdateUnitStatusMinimum();
        TimeLineMng.UpdateMe();
        LateUpdateUnit();
        Effects.UpdateMe();
    }

    IEnumerator LeaveWave()
    {
        const float SettleTime = 2, PoseTime = 4, SkippedPoseTime = 0.3f;
        // Gives the attacker up to two seconds to finish its motion, then goes on regardless.
        // LastAttacker is read anew each time, as it may change or become null meanwhile.
        while (LastAttacker != null && show.elapsed < SettleTime
            && LastAttacker.GetUnitState() is not (BattleUnit.UnitState.Idle or BattleUnit.UnitState.Wait))
            yield return null;
        if (LastAttacker != null && !noWinPose)
        {
            CameraMoves.PlayWin(LastAttacker, 0);
            PlayWinPose(repose: false);
            // Counts the pose from its own start. It lasts 4 seconds, or 0.3 once the screen is
            // touched: a touch after 0.1 still waits until 0.3, one after 1.5 ends it at the next
            // check.
            show.elapsed = 0;
            do
            {
                yield return null;
                PlayWinPose(repose: true);
            }
            while (show.elapsed < (touchedFullScreen ? SkippedPoseTime : PoseTime));
        }
        yield return null;
        if (QuestScript != null) QuestScript.OnBattleWaveOut(WaveCount, ScriptPhase.BattleWaveOutPreFade);
        // The script may have moved the battle to another state in the call above.
        if (stateType != StateType.WaveOut) yield break;

        // The touch that cut the pose short must not skip the dash as well.
        touchedFullScreen = false;
        StartWaveChange();
        // Waits at least one frame. A pause holds the wave here even after a touch, a dash only
        // until it ends or the screen is touched, and a cleared quest ends both waits.
        do yield return null;
        while (!Verdict.ClearsQuest && (Pause.IsOn || IsDashing && !touchedFullScreen));
        if (Verdict.ClearsQuest)
        {
            Hud.StartWipeOut(WipeOutTime);
            do yield return null;
            while (Hud.IsFaderBusy());
            // The dash is taken down only when the wipe is done, so that nobody sees the figures
            // change.
            EndWaveChange();
            LeaveFor(StateType.Win);
            yield break;
        }
        if (fadeOutFull) Common.FadeIn(FadeOutDuration, null, null, false);
        else Hud.WaveChangeFadeOut(FadeOutDuration);
        do yield return null;
        while (fadeOutFull ? Common.IsFadeActive() : Hud.IsFaderBusy());
        EndWaveChange();
        // Kept so that WaveEnd can stop it.
        waveEnd = StartRoutine(NextPhaseSetUp());
    }

    /// <param name="repose">Only for one who has gone back to idling.</param>
    void PlayWinPose(bool repose)
    {
        if (LastAttacker == null) return;
        if (!repose) LastAttacker.ChangeWinPose();
        else if (LastAttacker.IsUnitState(BattleUnit.UnitState.Idle))
            LastAttacker.ReserveNextState(BattleUnit.UnitState.WinPause);
    }

    IEnumerator NextPhaseSetUp()
    {
        // What the script does now may stop this very routine, which has to be known by then.
        yield return null;
        ClearPhase();
        if (QuestScript != null) QuestScript.OnEndPhase();
        yield return LeavePhase();
    }

    /// <summary>The next one is fought here, or told elsewhere.</summary>
    IEnumerator LeavePhase()
    {
        while (IsHeldByScript) yield return null;
        // Holds the start of the battle while the phase changes and the script is still at work.
        battleStartPause = true;
        var leavesBattle = AdvancePhase();
        // Stories between battles stop the clock: after wave 1 of 2 it ends here, after wave 2 of
        // 2 it doesn't.
        if (leavesBattle && WaveCount < NumWaves) battleTimer.End();
        CameraMng.ClearAllStack();
        SavePoints.Save(ResumeType.Normal);
        while (!leavesBattle && IsHeldByScript) yield return null;
        battleStartPause = false;
        if (leavesBattle) BgMng.ResetDissolve();
        else if (!HasWave) BeginWave();
    }

    /// <summary>A script that has ended holds nothing, even if it left the battle paused.</summary>
    public static bool IsHeldByScript => QuestScript != null && QuestScript.IsRunning();

    /// <returns>What follows is no battle.</returns>
    bool AdvancePhase()
    {
        if (scene.IsUseQuestPhaseDirectior())
            return QuestPhaseDirector.Instance.NextQuestPhase() != (int)QuestPhaseType.Battle;
        Progress.PhaseNo = PhaseNo + 1;
        // From the following number on, the phase found here sets PhaseNo, so stories in between
        // are passed over.
        if (FindStagePhase() is { } battle)
        {
            Progress.PhaseNo = battle.PhaseNo;
            return false;
        }
        // Only stories were left, and nobody tells them.
        CallLater(0, () => scene.AfterBattle(isWin: true));
        return true;
    }

    void ClearPhase()
    {
        // WaveEnd and NextPhaseSetUp can both get here for one wave; the mark on the replaced wave
        // lets only the first do the work.
        if (wave.IsOver) return;
        // Replaced before the script is told, so that OnWaveOver already finds a fresh, undecided
        // wave.
        wave = new(this) { IsOver = true };
        if (QuestScript != null) QuestScript.OnWaveOver();
        TimeStops.End(TimeStopCause.QuestLua);
        Pause.Reset();
        CameraMng.ClearAllStack();
        battleTimer.ResetWave();
        battleTimer.End();
        Terrain.DropTimeLimit();
        phase?.Haunting?.Hide();
        StopBulletsAndEffects();
        foreach (var unit in PlayerParty.UnitList) unit.Status.RemoveAllBuffsByWaveEnd();
        foreach (var party in PartyList) party.Clear();
        TimeLineMng.Stop();
        CameraMoves.Forget();
        ClearSkills();
        Breaks.Clear();
        // A replay keeps its enemies in their party.
        if (!IsPlayback) EnemyParty.RemoveAllUnits();
    }
}
