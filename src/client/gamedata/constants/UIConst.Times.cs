namespace Tessary.UI;

/// <summary>Times of schedules and game days, by the server's clock in Japan.</summary>
public static partial class UIConst
{
    static readonly TimeSpan JST = TimeSpan.FromHours(9);

    static DateTime NowJST => ConnectHost.Current.GetNowJST();

    /// <summary>A Unix time as the clocks in Japan show it.</summary>
    public static DateTime ConvertDateTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds) + JST;

    public static string ConvertDateTimeFormat(long seconds) => ConvertDateTimeFormat(ConvertDateTime(seconds));

    /// <inheritdoc cref="ToPlayersTime"/>
    public static string ConvertDateTimeFormat(DateTime japaneseTime) => ToPlayersTime(japaneseTime)
        .ToString(UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000006), CultureInfo.InvariantCulture);

    /// <summary>What is written is what the player's own clock will show.</summary>
    public static DateTime ToPlayersTime(DateTime japaneseTime) => japaneseTime.Ticks < JST.Ticks
        ? japaneseTime
        : CommonUtil.UtcDateTimeToLocal(DateTime.SpecifyKind(japaneseTime - JST, DateTimeKind.Utc));

    /// <param name="time">Such as "2025-04-01 05:00:00".</param>
    public static bool ConvertDateTime(string? time, out DateTime dt) =>
        Parse(time, UtilityConst.DateTimeFormat, out dt);

    /// <param name="time">Such as "20250401".</param>
    public static bool ConvertDateTimeYMD(string? time, out DateTime dt) =>
        Parse(time, UtilityConst.DateTimeFormatYMD, out dt);

    /// <summary>As schedules are: see <see cref="Schedule.IsOpen"/>.</summary>
    public static bool IsInsideTime(DateTime from, DateTime to) => IsInsideTime(SecondsOf(from), SecondsOf(to));

    /// <summary>False where a text is no time.</summary>
    public static bool IsInsideTime(string? start, string? end) =>
        ConvertDateTime(start, out var from) && ConvertDateTime(end, out var to) && IsInsideTime(from, to);

    public static bool IsInsideTime(long startSec, long endSec) =>
        Schedule.IsOpen(startSec, endSec, SecondsOf(NowJST));

    /// <summary>It is past midnight, but the game day hasn't changed yet.</summary>
    public static bool IsSwitchTimeOfTheDay() => NowJST.Hour < SwitchHour;

    /// <summary>To midnight where the player is.</summary>
    public static TimeSpan RemainingDayTime()
    {
        var now = ToPlayersTime(NowJST);
        return now.Date.AddDays(1) - now;
    }

    public static DayOfWeek GetDayOfWeek() => NowJST.DayOfWeek;

    public static TimeSpan RemainingTime(DateTime end) => end - NowJST;

    public static TimeSpan PlayingTime(DateTime end) => NowJST - end;

    /// <summary>Whether a new game day has begun since.</summary>
    public static bool IsPlayTimeRemaining(DateTime last)
    {
        var change = last.Date.AddHours(SwitchHour);
        return NowJST >= (last < change ? change : change.AddDays(1));
    }

    static int SwitchHour => MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_SWITCHING_TIME_OF_THE_DAY) ?? 0;

    /// <summary>0 for a time that was never set.</summary>
    static long SecondsOf(DateTime japaneseTime) =>
        japaneseTime == default ? 0 : (long)(japaneseTime - JST - DateTime.UnixEpoch).TotalSeconds;

    static bool Parse(string? time, string format, out DateTime dt) =>
        DateTime.TryParseExact(time, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out dt);
}
