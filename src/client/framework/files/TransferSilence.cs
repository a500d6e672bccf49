namespace Tessary.Common;

/// <summary>
/// How long a transfer has brought nothing. While the game stands nobody listens, and that time doesn't count.
/// </summary>
public struct TransferSilence
{
    long received;
    float seconds;

    /// <summary>Once a frame.</summary>
    /// <param name="limit">In seconds; a silence has to last a whole second more.</param>
    public bool IsLongerThan(int limit, long received)
    {
        seconds = received == this.received ? seconds + Time.UnscaledDelta : 0;
        this.received = received;
        return (int)seconds > limit;
    }
}
