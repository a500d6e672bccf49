namespace Vantrel;

/// <summary>What a routine can wait for beside single frames.</summary>
public sealed class Wait
{
    Wait(float length, bool timed)
    {
        Length = length;
        IsTimed = timed;
    }

    public float Length { get; }
    internal bool IsTimed { get; }

    public static Wait EndOfFrame { get; } = new(0, false);

    /// <summary>Seconds of game time: longer while time is slowed, endless while it stands.</summary>
    public static Wait Seconds(float seconds) => new(seconds, true);
}
