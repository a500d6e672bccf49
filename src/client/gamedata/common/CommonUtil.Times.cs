namespace Tessary.Util;

public static partial class CommonUtil
{
    /// <param name="ResetDate">The first reset after the last time.</param>
    public readonly record struct ResetResult(bool IsReset, DateTime ResetDate);

    public static DateTime GetUnixEpochTime() => DateTime.UnixEpoch;

    /// <summary>Whole seconds since 1970. The time counts as universal, whatever its kind.</summary>
    public static long DateTimeToUnixTime(DateTime targetDateTime) =>
        (long)(targetDateTime - DateTime.UnixEpoch).TotalSeconds;

    public static DateTime UnixTimeToDateTime(long targetUnixTime) => DateTime.UnixEpoch.AddSeconds(targetUnixTime);

    /// <summary>0 for a text that is no time.</summary>
    public static long DateTimeStringToUnixTime(string? targetDateTimeString) =>
        DateTime.TryParse(targetDateTimeString, CultureInfo.CurrentCulture, out var time)
            ? DateTimeToUnixTime(time)
            : 0;

    public static string UnixTimeToDateTimeString(long targetUnixTime, string? format = null) =>
        UnixTimeToDateTime(targetUnixTime).ToString(
            string.IsNullOrEmpty(format) ? "yyyy/MM/dd HH:mm:ss" : format, CultureInfo.CurrentCulture);

    public static DateTime UtcDateTimeToLocal(DateTime utcDateTime) => utcDateTime.ToLocalTime();

    /// <summary>A duration below a day, without the parts that are 0; null when nothing is left of it.</summary>
    public static string? TimeSpanString(int hours, int minutes, int seconds)
    {
        if (hours < 1 && minutes < 1 && seconds < 1) return null;
        var span = new TimeSpan(hours, minutes, seconds);
        return Part(span.Hours, "時間") + Part(span.Minutes, "分") + Part(span.Seconds, "秒");

        static string Part(int value, string unit) => value > 0 ? $"{value}{unit}" : "";
    }

    /// <summary>
    /// Whether one of the day's reset hours, given in ascending order, has passed since the last time.
    /// </summary>
    public static ResetResult IsReset(DateTime nowDate, DateTime lastDate, int[] cycleHours)
    {
        var next = Array.Find(cycleHours, hour => hour > lastDate.Hour);
        var resetDate = next > 0 ? lastDate.Date.AddHours(next) : lastDate.Date.AddDays(1).AddHours(cycleHours[0]);
        return new(nowDate >= resetDate, resetDate);
    }
}
