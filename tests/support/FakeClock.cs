namespace Vantrel.Tests;

/// <summary>
/// Stands until it is advanced. Timers go by the time that passes, whatever the clock is set to. The time zone is UTC.
/// </summary>
public sealed class FakeClock : TimeProvider
{
    readonly List<Timer> timers = [];
    /// <summary>Used again each time: benchmarks count what a frame allocates.</summary>
    readonly List<Timer> checking = [];
    TimeSpan passed;

    public DateTimeOffset Now { get; set; } = new(2030, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Now;

    public void Advance(double seconds)
    {
        Now += TimeSpan.FromSeconds(seconds);
        passed += TimeSpan.FromSeconds(seconds);
        checking.Clear();
        checking.AddRange(timers);
        for (var i = 0; i < checking.Count; i++) checking[i].Check();
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        timers.Add(timer);
        return timer;
    }

    sealed class Timer(FakeClock clock, Action call) : ITimer
    {
        TimeSpan due;
        bool isSet;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            isSet = dueTime >= TimeSpan.Zero;
            if (isSet) due = clock.passed + dueTime;
            return true;
        }

        public void Check()
        {
            if (!isSet || clock.passed < due) return;
            isSet = false;
            call();
        }

        public void Dispose() => clock.timers.Remove(this);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
