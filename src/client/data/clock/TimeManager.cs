namespace Tessary;

/// <summary>The server's time, counted on in real seconds between two replies.</summary>
public sealed class TimeManager
{
    const int MinuteSeconds = 60, HourSeconds = 3600;

    static readonly TimeSpan JST = TimeSpan.FromHours(9);

    long serverTime, clientTime;
    double fractionTime;
    double prevSinceTime = -1;

    /// <summary>
    /// Told the server's time in seconds since 1970, once for each new second, whole minute or whole hour. After a long
    /// frame the time jumps, and what lay between is not told.
    /// </summary>
    public event Action<long>? UpdateSeconds, UpdateMinutes, UpdateHours;

    /// <summary>Once, however long the frame was.</summary>
    public event Action? MinuteBegan;

    public void AdjustServerTime(long seconds)
    {
        serverTime = seconds;
        clientTime = 0;
        fractionTime = 0;
    }

    public long GetNowTime() => serverTime + clientTime;

    /// <summary>In the device's time zone.</summary>
    public DateTime GetNowDateTime() => DateTimeOffset.FromUnixTimeSeconds(GetNowTime()).LocalDateTime;

    /// <summary>In Japan, where the schedules are made.</summary>
    public DateTime GetNowJST() => DateTimeOffset.FromUnixTimeSeconds(GetNowTime()).UtcDateTime + JST;

    public int GetNowHour() => GetNowDateTime().Hour;

    public bool IsTimePassed(long seconds) => seconds < GetNowTime();

    public void Update()
    {
        var elapsed = prevSinceTime < 0 ? 0 : Time.Real - prevSinceTime;
        prevSinceTime = Time.Real;
        fractionTime += elapsed;
        if (fractionTime < 1) return;
        var whole = Math.Floor(fractionTime);
        fractionTime -= whole;
        clientTime += (long)whole;
        var now = GetNowTime();
        UpdateSeconds?.Invoke(now);
        if (now / MinuteSeconds != (now - (long)whole) / MinuteSeconds) MinuteBegan?.Invoke();
        if (now % MinuteSeconds == 0) UpdateMinutes?.Invoke(now);
        if (now % HourSeconds == 0) UpdateHours?.Invoke(now);
    }
}
