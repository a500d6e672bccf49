using Tessary.Battle.Log;

namespace Tessary.Battle;

/// <summary>A frame, its steps, and the passes over all units that the states make a step of.</summary>
public sealed partial class BattleManager
{
    /// <summary>Frames of exactly one step must not fall short of it by rounding.</summary>
    const float StepTolerance = 1e-6f;

    /// <summary>Time of past frames that no step has used yet.</summary>
    float elapsedTime;

    public void UpdateMe(float time)
    {
        if (!initializedAll || IsTellingStory) return;
        Advance(time);
        if (initializedAll) UpdateDisplay();
    }

    void Advance(float time)
    {
        if (Lessons.IsActive)
        {
            elapsedTime += time;
            while (TakeStep()) Lessons.Step();
            return;
        }
        UpdateState(time);
        foreach (var party in PartyList) party.UpdateUnitDeathAlpha();
        msm.Update(time);
        Pause.Watch(time);
        if (battleTimer.IsMeasurement) UpdateTimer(time);
    }

    public void LateUpdateMe()
    {
        if (!initializedAll) return;
        BgMng.LateUpdate();
        if (DisableSort || Films.IsCovering) return;
        SortMng.Sort();
        DieManager.Instance.UpdateMe();
    }

    public bool ShouldBeUpdateArenaMpRecover() => IsArena && waveStarted && !IsPlayback && !IsBattleJudged();

    bool HasStep => elapsedTime >= BattleConstants.Fps - StepTolerance;

    bool TakeStep()
    {
        if (!HasStep) return false;
        elapsedTime -= BattleConstants.Fps;
        return true;
    }

    void UpdateState(float time)
    {
        elapsedTime += time;
        if (!HasStep) return;
        CameraMng.UpdateMe(ReplayControls.IsPaused ? 0 : time);
        var isSlow = SlowMotion.IsOn && !ReplayControls.IsPaused;
        if (isSlow)
        {
            if (!SlowMotion.IsStepDue(time))
            {
                TimeStops.Begin(TimeStopCause.Slomo);
                return;
            }
            elapsedTime = BattleConstants.Fps;
            TimeStops.End(TimeStopCause.Slomo);
        }
        // A step that ends the scene, or begins a slow motion or a lesson, is the frame's last.
        while (TakeStep())
        {
            Step();
            if (!initializedAll) return;
            if (SlowMotion.IsNew || Lessons.IsActive) break;
        }
        if (ReplayControls.IsPaused) return;
        Effects.UpdateSpark();
        if (isSlow && SlowMotion.IsOn) TimeStops.Begin(TimeStopCause.Slomo);
        else Pause.BeginIfDue();
        if (!IsPlayback) QuestMissionManager.Instance.Evaluate(false);
    }

    void Step()
    {
        ChangeState();
        state.UpdateMe();
        if (ReplayControls.IsPaused || !initializedAll) return;
        BgMng.UpdateMe(BattleConstants.Fps);
        if (waveStarted) phase?.Haunting?.Step(IsBattleJudged());
    }

    public void CheckChangeState()
    {
        foreach (var party in PartyList) party.CheckChangeState();
    }

    void UpdateUnitState()
    {
        foreach (var party in PartyList) party.UpdateState();
        Verdict.ShowBlow();
    }

    /// <summary>Of a menu: the units lie still, but what is decided there reaches them.</summary>
    public void StepChoice()
    {
        Spotlight.Step();
        RunDueRecords(paused: true);
        Effects.UpdateMe();
    }

    void EvaluateTimeEvents()
    {
        foreach (var party in PartyList) party.EvaluateTimeEvents();
    }

    void LateUpdateUnit()
    {
        foreach (var party in PartyList) party.LateUpdateMe();
    }

    /// <summary>A step in which the units move and pose, but nobody is hit.</summary>
    void UpdateWithoutFight()
    {
        CheckChangeState();
        Hud.UpdateMinimum();
        UpdateUnitState();
        LateUpdateUnit();
        TimeLineMng.UpdateMe();
        Effects.UpdateMe();
    }

    /// <summary>A step of a show that has the fight stand still, or almost.</summary>
    public void UpdateAroundBreak(bool movesUnits)
    {
        Hud.UpdateMe();
        if (movesUnits)
        {
            UpdateUnitState();
            TimeLineMng.UpdateMe();
            Bullets.UpdateMe();
        }
        RunDueRecords(paused: false);
        LateUpdateUnit();
        Effects.UpdateMe();
    }

    void UpdateUnitStatus()
    {
        var timePaused = BeginStatusPass();
        foreach (var party in PartyList) party.UpdateStatus(timePaused);
        Breaks.Watch();
        Changes.Forget();
    }

    void UpdateUnitStatusMinimum()
    {
        var timePaused = BeginStatusPass();
        foreach (var unit in AllUnits) unit.UpdateStatusMinimum();
        Changes.Forget();
    }

    /// <returns>Gauges and buffs stand still.</returns>
    bool BeginStatusPass()
    {
        Changes.CountSurvivors();
        if (wave.HoldsGauges || TimeStops.IsByPlay) return true;
        PassiveLines.Show();
        return false;
    }

    /// <summary>For those who watch a battle from outside: each record, before it takes effect.</summary>
    public event Action<BattleLog>? Processing;

    public void ProcBattleLog(BattleLog log)
    {
        Processing?.Invoke(log);
        if (IsRecording) LogRec?.AddLog(log);
        LogEffects.Apply(log);
    }

    /// <param name="paused">The log's clock stands still.</param>
    void RunDueRecords(bool paused)
    {
        if (IsPlayback) LogRec!.ProcLog(this, BattleElapsedFrame);
        else LogMng.ProcLog();
        if (!paused) wave.Steps++;
    }

    bool IsAnyUnitBusy() => PartyList.Exists(static party => party.IsAnyUnitBusy());

    void ForceResetUnitStates()
    {
        foreach (var unit in AllUnits)
            if (unit.IsBusy()) unit.ForceReset();
    }

    static void StopBulletsAndEffects()
    {
        Bullets.Stop();
        Effects.Stop();
    }
}
