namespace Vantrel;

/// <summary>The clock of the running frame, in seconds.</summary>
public static class Time
{
    /// <summary>A longer frame counts as this long, so that a hitch doesn't become a jump.</summary>
    public const float MaxDelta = 0.1f;

    /// <summary>Summed in single precision, it would be off by a second within minutes.</summary>
    static double now;

    /// <summary>Length of this frame in game time; 0 while the game stands.</summary>
    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }
    /// <summary>Game time since the start.</summary>
    public static float Now => (float)now;
    /// <summary>Real time since the start.</summary>
    public static double Real { get; private set; }
    public static int Frame { get; private set; }
    public static float Scale { get; set; } = 1;
    public static int TargetFrameRate { get; set; } = 60;

    internal static void Advance(float seconds)
    {
        Frame++;
        Real += seconds;
        UnscaledDelta = Math.Clamp(seconds, 0, MaxDelta);
        Delta = UnscaledDelta * Scale;
        now += Delta;
    }

    internal static void Reset()
    {
        Delta = 0;
        UnscaledDelta = 0;
        now = 0;
        Real = 0;
        Frame = 0;
        Scale = 1;
        TargetFrameRate = 60;
    }
}
