using System.Globalization;
using Tessary.Constants;

namespace Vantrel.Server.Rules;

/// <summary>One moment. The game's days are those of Japan and begin at an hour that the rules set.</summary>
/// <param name="Instant">In universal time.</param>
public readonly record struct GameTime(DateTime Instant, int DayBegins)
{
    static readonly TimeSpan japan = TimeSpan.FromHours(9);

    /// <summary>Seconds since 1970.</summary>
    public long Seconds => (long)(Instant - DateTime.UnixEpoch).TotalSeconds;

    public DateTime Japan => Instant + japan;

    /// <summary>As most records have it: in Japanese time.</summary>
    public string Text => Write(Japan);

    /// <summary>The game's day as year, month and day digits.</summary>
    public int Day => DayOf(Japan);

    /// <summary>The calendar's.</summary>
    public int Date => DigitsOf(Japan);

    public bool IsToday(DateTime japaneseTime) => DayOf(japaneseTime) == Day;

    /// <summary>A stored moment. One in the future comes of a clock that was ahead, and counts as now.</summary>
    public GameTime At(long seconds) =>
        this with { Instant = DateTime.UnixEpoch.AddSeconds(Math.Min(seconds, Seconds)) };

    public GameTime After(int seconds) => this with { Instant = Instant.AddSeconds(seconds) };

    /// <summary>The form in which records hold a time, be it Japan's or the universal one.</summary>
    public static string Write(DateTime time) =>
        time.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture);

    /// <summary>Null for one that was never set.</summary>
    public static DateTime? Read(string text) => DateTime.TryParseExact(
        text, UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time
            : null;

    int DayOf(DateTime japaneseTime) => DigitsOf(japaneseTime.AddHours(-DayBegins));

    static int DigitsOf(DateTime day) => (day.Year * 100 + day.Month) * 100 + day.Day;
}
