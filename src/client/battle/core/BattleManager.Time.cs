namespace Tessary.Battle;

/// <summary>The battle's clock, and what holds it and everybody else.</summary>
public sealed partial class BattleManager
{
    /// <summary>In which saves and recordings keep times.</summary>
    public const float Millisecond = 0.001f;

    public BattleTimer battleTimer { get; } = new();

    public float GetWaveElapsedTime() => battleTimer.WaveElapsedTime;
    public float GetWaveLimitTime() => battleTimer.LimitTime;
    public float GetWaveRemainTime() => battleTimer.RemainTime;
    public float GetPlayTime() => battleTimer.TotalElapsedTime;

    /// <summary>Nobody can go on. Where only display and clock are held, the units fight to their end.</summary>
    public bool IsStoppedByScript => Pause.HoldsUnits || TimeStops.IsBy(TimeStopCause.QuestLua);

    /// <summary>A menu or a choice is open, or a defeat waits for its continue.</summary>
    public bool IsHeldByPlayer => TimeStops.IsBy(TimeStopCause.Menu, TimeStopCause.Target)
        || stateType is StateType.Continue or StateType.GiveUp || (stateType == StateType.Lose && !Defeat.IsForgiven);

    /// <summary>Somebody's skill has the stage for itself, or is about to.</summary>
    public bool IsPlayTimeStopSkill() => TimeStops.IsByPlay || Specials.IsPlaying || SkillTurns.IsAnyWaiting;

    /// <summary>No unit may begin anything.</summary>
    public bool ShouldBeUnitWait() => IsBattleJudged() || !waveStarted || stateFlg != 0 || Pause.IsComing
        || Pause.HoldsUnits || TimeStops.IsAny;

    void EndMeasurementEx()
    {
        battleTimer.End();
        Terrain.ShowFinalTime();
    }

    /// <summary>The clock runs on the time of frames, not on steps.</summary>
    void UpdateTimer(float deltaTime)
    {
        if (!waveStarted || ReplayControls.IsPaused) return;
        battleTimer.AddWaveTime(deltaTime);
        Terrain.ShowTime();
        // Shows stop the clock for longer in the fight than in its replay: that one ends with its records.
        var isTimeUp = battleTimer.IsTimeUp && (!IsPlayback || LogRec!.IsPlayed);
        if (isTimeUp && stateType == StateType.Main && !IsBattleJudged()) ReserveNextState(StateType.TimeUp);
    }
}
