namespace Tessary.Battle.Common;

/// <summary>The battle's clock, in seconds of game time.</summary>
public sealed class BattleTimer
{
    /// <summary>0 or less for no limit.</summary>
    public float LimitTime;

    float battleStartTime;
    bool measureTime;
    bool measurePaused;
    float totalElapsed;

    public bool IsMeasurement => measureTime && !measurePaused;

    public float TotalElapsedTime
    {
        get => IsMeasurement ? totalElapsed + (Time.Now - battleStartTime) : totalElapsed;
        set => totalElapsed = value;
    }

    /// <summary>The battle advances this one itself.</summary>
    public float WaveElapsedTime { get; set; }

    public float RemainTime => LimitTime > 0 ? Math.Max(LimitTime - TotalElapsedTime, 0) : 0;

    /// <summary>Half a step early, so that rounding never decides.</summary>
    public bool IsTimeUp => LimitTime > 0 && RemainTime < BattleConstants.Fps / 2;

    public void ResetWave() => WaveElapsedTime = 0;

    public void AddWaveTime(float seconds) => WaveElapsedTime += seconds;

    public void Start()
    {
        if (measureTime) return;
        battleStartTime = Time.Now;
        measureTime = true;
        measurePaused = false;
    }

    /// <summary>Stops the clock and tells the battle's record how long it ran.</summary>
    public void End()
    {
        if (!measureTime) return;
        totalElapsed = LimitTime > 0 ? Math.Min(TotalElapsedTime, LimitTime) : TotalElapsedTime;
        measureTime = measurePaused = false;
        DataManager.Instance.BattleDataInfo.BattleTime = totalElapsed;
    }

    public void Pause()
    {
        if (!IsMeasurement) return;
        End();
        measureTime = measurePaused = true;
    }

    public void Resume()
    {
        if (!measureTime || !measurePaused) return;
        measureTime = false;
        Start();
    }
}
