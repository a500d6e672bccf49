namespace Vantrel.Server.Rules;

/// <summary>One moment. The game's days are those of Japan and begin at an hour that the rules set.</summary>
/// <param name="Instant">In universal time.</param>
public readonly record struct GameTime(DateTime Instant, int DayBegins)
{
    static readonly TimeSpan japan = TimeSpan.FromHours(9);

    /// <summary>Seconds since 1970.</summary>
    public long Seconds => (long)(Instant - DateTime.UnixEpoch).TotalSeconds;

    public DateTime Japan => Instant + japan;

    /// <summary>The game's day as year, month and day digits.</summary>
    public int Day
    {
        get
        {
            var day = Japan.AddHours(-DayBegins);
            return (day.Year * 100 + day.Month) * 100 + day.Day;
        }
    }

    /// <summary>Whether a schedule is open. An end of 0 never comes.</summary>
    public bool IsWithin(long start, long end) => start <= Seconds && (end == 0 || Seconds < end);
}
