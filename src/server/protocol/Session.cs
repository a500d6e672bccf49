using System.Security.Cryptography;

namespace Vantrel.Server.Protocol;

/// <summary>
/// One device from its boot request on. Every reply brings the key for the next request, so a request that comes again
/// because its reply got lost is known, and isn't carried out twice.
/// </summary>
public sealed class Session(string deviceId, DateTime begin = default)
{
    static readonly TimeSpan longestPause = TimeSpan.FromHours(1), longestSilence = TimeSpan.FromDays(1);

    /// <summary>The request as a hash: it can be large, and there can be many devices.</summary>
    byte[] lastRequest = [], lastReply = [];
    DateTime lastHeard = begin;
    DateTime lastPlayed;

    public string DeviceId { get; } = deviceId;

    public string Key { get; private set; } = "";

    /// <summary>0 until a player has signed on.</summary>
    public int PlayerId { get; set; }

    /// <summary>Time since the last call; long silence doesn't count as playing.</summary>
    public TimeSpan TakePlayTime(DateTime now)
    {
        var passed = now - lastPlayed;
        lastPlayed = now;
        return passed < TimeSpan.Zero || passed > longestPause ? TimeSpan.Zero : passed;
    }

    public string MakeKey() => Key = RandomNumberGenerator.GetHexString(32);

    public bool IsGone(DateTime now) => now - lastHeard > longestSilence;

    public void Remember(byte[] requestHash, byte[] reply, DateTime now)
    {
        lastRequest = requestHash;
        lastReply = reply;
        lastHeard = now;
    }

    public byte[]? FindReply(ReadOnlySpan<byte> requestHash) =>
        requestHash.SequenceEqual(lastRequest) ? lastReply : null;
}
