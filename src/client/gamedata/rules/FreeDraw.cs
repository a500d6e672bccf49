namespace Tessary.Rules;

/// <summary>A draw that comes back at set hours of the day, in Japan.</summary>
public static class FreeDraw
{
    static readonly TimeSpan japan = TimeSpan.FromHours(9);

    /// <param name="hours">In ascending order; a draw without any is always there.</param>
    /// <param name="last">When it was drawn last, in seconds since 1970; 0 for never.</param>
    /// <param name="now">In Japan.</param>
    /// <returns>How long until it is there; null when it is.</returns>
    public static TimeSpan? TimeLeft(int[]? hours, long last, DateTime now)
    {
        if (hours is not [_, ..] || last == 0) return null;
        var (isBack, next) = CommonUtil.IsReset(now, DateTime.UnixEpoch.AddSeconds(last) + japan, hours);
        return isBack ? null : next - now;
    }
}
