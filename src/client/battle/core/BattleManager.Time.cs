using Tessary.Battle.Bullet;

namespace Tessary.Battle;

/// <summary>What holds a battle: time stops, hit stops and the pauses of scripts. And its clock.</summary>
public sealed partial class BattleManager
{
    public enum TimeStopCause
    {
        Slomo = 1, Menu, Target, Break, CutIn, Summon, Final, QuestLua, WatchingPause, WatchingSuspend, Tutorial,
        Timeline,
    }

    /// <summary>What a script does with the effects of its tag.</summary>
    public enum EffectControl { Show, Hide, RemoveShown, RemoveAll }

    const int HitStopPerLevel = 5, MaxHitStop = 20;
    const int WaitsUnits = 1, WaitsHud = 2;

    /// <summary>Pauses up to this level wait until all units can stand still.</summary>
    const int MaxPatientLevel = 1;

    static readonly TimeStopCause[] measurementStopCauses =
    [
        TimeStopCause.Menu, TimeStopCause.Target, TimeStopCause.WatchingPause, TimeStopCause.WatchingSuspend,
        TimeStopCause.Tutorial, TimeStopCause.Timeline, TimeStopCause.Summon, TimeStopCause.CutIn,
    ];

    /// <summary>A bit for each cause.</summary>
    int timeStopFlag, measurementPauseFlag;

    int hitStopTime, pauseLevel;
    bool battlePaused, unitPaused, uiPaused, battleTimePaused, shouldBePause;
    float orphanedPause;
    ITimerDisplay? timerUI;

    public BattleTimer battleTimer { get; } = new();

    public float GetWaveElapsedTime() => battleTimer.WaveElapsedTime;
    public float GetWaveLimitTime() => battleTimer.LimitTime;
    public float GetWaveRemainTime() => battleTimer.RemainTime;
    public float GetPlayTime() => battleTimer.TotalElapsedTime;

    public bool IsTimeStopped() => timeStopFlag != 0;

    public bool IsStoppedByScript =>
        battlePaused || battleTimePaused || (timeStopFlag & Bit(TimeStopCause.QuestLua)) != 0;

    /// <summary>A menu or a choice is open, or a defeat waits for its continue.</summary>
    public bool IsHeldByPlayer => (timeStopFlag & (Bit(TimeStopCause.Menu) | Bit(TimeStopCause.Target))) != 0
        || stateType is StateType.Continue or StateType.GiveUp || (stateType == StateType.Lose && !IsForgiven);

    public void TimeStop(TimeStopCause cause)
    {
        SetTimeStops(timeStopFlag | Bit(cause));
        MeasurementStop(cause);
    }

    public void TimeResume(TimeStopCause cause)
    {
        SetTimeStops(timeStopFlag & ~Bit(cause));
        MeasurementResume(cause);
    }

    public void TimeResumeAll()
    {
        SetTimeStops(0);
        SetMeasurementStops(0);
    }

    public void StartMeasurement() => battleTimer.Start();
    public void EndMeasurement() => battleTimer.End();
    public void PauseMeasurement() => battleTimer.Pause();
    public void ResumeMeasurement() => battleTimer.Resume();

    /// <summary>The timer shows the very time that was left.</summary>
    void EndMeasurementEx()
    {
        EndMeasurement();
        timerUI?.Setup(battleTimer.RemainTime, TimeLimit, true);
    }

    static bool IsMeasurementStopCause(TimeStopCause cause) => Array.IndexOf(measurementStopCauses, cause) >= 0;

    void MeasurementStop(TimeStopCause cause)
    {
        if (IsMeasurementStopCause(cause)) SetMeasurementStops(measurementPauseFlag | Bit(cause));
    }

    void MeasurementResume(TimeStopCause cause) => SetMeasurementStops(measurementPauseFlag & ~Bit(cause));

    static int Bit(TimeStopCause cause) => 1 << (int)cause;

    void SetTimeStops(int causes)
    {
        var wasStopped = IsTimeStopped();
        timeStopFlag = causes;
        if (IsTimeStopped() == wasStopped) return;
        if (wasStopped)
        {
            Bullets.Resume();
            Effects.Resume(PauseFlag.TimeStop);
            TimeLineMng.Resume();
        }
        else
        {
            Bullets.Pause();
            Effects.Pause(PauseFlag.TimeStop);
            TimeLineMng.Pause();
        }
    }

    void SetMeasurementStops(int causes)
    {
        if (causes != 0 && measurementPauseFlag == 0) PauseMeasurement();
        else if (causes == 0 && measurementPauseFlag != 0) ResumeMeasurement();
        measurementPauseFlag = causes;
    }

    /// <summary>The clock runs on the time of frames, not on steps.</summary>
    void UpdateTimer(float deltaTime)
    {
        if (!waveStarted || isReplayPaused) return;
        battleTimer.AddWaveTime(deltaTime);
        timerUI?.SetTime(battleTimer.RemainTime);
        // Shows stop the clock for longer in the fight than in its replay: that one ends with its records.
        var isTimeUp = battleTimer.IsTimeUp && (!IsPlayback || LogRec!.IsPlayed);
        if (isTimeUp && stateType == StateType.Main && !IsBattleJudged()) ReserveNextState(StateType.TimeUp);
    }

    public void SetHitStopTime(int baseTime, int hitStopLevel)
    {
        var steps = Math.Min(baseTime + hitStopLevel * HitStopPerLevel, MaxHitStop);
        if (baseTime >= 1 && steps > 0) hitStopTime = steps;
    }

    public bool IsHitStop() => hitStopTime > 0;
    public bool IsBattlePaused() => battlePaused;
    public bool IsUnitPaused() => battlePaused || unitPaused;

    /// <summary>No unit may begin anything.</summary>
    public bool ShouldBeUnitWait() =>
        IsBattleJudged() || !waveStarted || stateFlg != 0 || shouldBePause || IsUnitPaused() || IsTimeStopped();

    /// <param name="level">0 waits for skills to end, 1 for less, and from 2 on it waits for nothing.</param>
    public void PauseBattle(bool pause, int level)
    {
        if (!pause)
        {
            if (battlePaused || shouldBePause) Resume();
            return;
        }
        if (battlePaused) return;
        pauseLevel = level;
        if (level <= MaxPatientLevel && !CanPause()) shouldBePause = true;
        else PauseImmediately();
    }

    public bool CanPause()
    {
        if (stateType is StateType.Break or StateType.BreakEnd) return false;
        foreach (var party in PartyList)
            if (!party.CanPause(pauseLevel == 0)) return false;
        return true;
    }

    public void PauseImmediately()
    {
        CancelAction();
        battlePaused = true;
        ApplyPauseState();
    }

    public void Resume()
    {
        battlePaused = shouldBePause = false;
        ApplyPauseState();
    }

    public void ResetPauseState()
    {
        battlePaused = unitPaused = uiPaused = battleTimePaused = shouldBePause = false;
        Hud.Resume();
    }

    /// <param name="flags">1 holds the units, 2 the display; anything but 0 holds the clock.</param>
    public void WaitBattle(int flags)
    {
        var wanted = ((flags & WaitsUnits) != 0, (flags & WaitsHud) != 0, flags != 0);
        if (wanted == (unitPaused, uiPaused, battleTimePaused)) return;
        (unitPaused, uiPaused, battleTimePaused) = wanted;
        ApplyPauseState();
    }

    /// <summary>Another function of the script may still lift what one has stopped, but not for ever.</summary>
    void WatchScript(float time)
    {
        orphanedPause = IsStoppedByScript && !IsHeldByScript ? orphanedPause + time : 0;
        if (IsOverdue(orphanedPause, "a script to end its pause")) ReleaseFromScript();
    }

    /// <summary>What the quest's script has stopped goes on, and what it has covered is seen again.</summary>
    public void ReleaseFromScript()
    {
        TimeResume(TimeStopCause.QuestLua);
        if (stateType == StateType.Main && Common.IsShowFader()) Common.FadeOut(1, null);
        if (!(battlePaused || shouldBePause || battleTimePaused)) return;
        ResetPauseState();
        ApplyPauseState();
    }

    void ApplyPauseState()
    {
        if (battlePaused || battleTimePaused) EndMeasurement();
        else StartMeasurement();
        if (battlePaused || uiPaused) Hud.Pause();
        else Hud.Resume();
        if (battlePaused) return;
        foreach (var unit in AllUnits)
            if (unit.IsAlive()) unit.OnResume();
        ControlEffect(EffectControl.Show, forScript: false);
        ControlEffect(EffectControl.RemoveAll, forScript: true);
        if (Common.IsFadeActive()) Common.FadeOut(1, null);
        CameraMng.ResetCamera();
    }

    /// <param name="forScript">Those that a script has played, or else all others.</param>
    public void ControlEffect(EffectControl mode, bool forScript)
    {
        if (mode is EffectControl.Show or EffectControl.Hide)
            Effects.HideByScript(mode == EffectControl.Hide, forScript);
        else if (mode is EffectControl.RemoveShown or EffectControl.RemoveAll)
            Effects.RemoveByScript(forScript, mode == EffectControl.RemoveAll);
    }
}
