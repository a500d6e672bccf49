namespace Tessary.Rules;

/// <summary>When something is on offer. Times are seconds since 1970.</summary>
public static class Schedule
{
    /// <summary>
    /// Both ends are included. Without a start (0) it has always been open, without an end (0) it stays so.
    /// </summary>
    public static bool IsOpen(long start, long end, long now) => start <= now && !HasEnded(end, now);

    public static bool HasEnded(long end, long now) => end != 0 && end < now;
}
