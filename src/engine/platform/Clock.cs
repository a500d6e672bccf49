namespace Vantrel.Platform;

/// <summary>The time of day. Frames go by <see cref="Time"/>.</summary>
public static class Clock
{
    /// <summary>Tests put one in that goes with the frames.</summary>
    public static TimeProvider Source { get; set; } = TimeProvider.System;

    public static DateTime Now => Source.GetLocalNow().DateTime;

    public static DateTime UtcNow => Source.GetUtcNow().UtcDateTime;
}
