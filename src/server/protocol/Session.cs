using System.Security.Cryptography;

namespace Vantrel.Server.Protocol;

/// <summary>
/// One device from its boot request on. Every reply brings the key for the next request, so a request that comes again
/// because its reply got lost is known, and isn't carried out twice.
/// </summary>
public sealed class Session(string deviceId)
{
    static readonly TimeSpan longestPause = TimeSpan.FromHours(1);

    byte[] lastRequest = [], lastReply = [];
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
        return passed > longestPause ? TimeSpan.Zero : passed;
    }

    public string MakeKey() => Key = RandomNumberGenerator.GetHexString(32);

    public void Remember(byte[] request, byte[] reply) => (lastRequest, lastReply) = (request, reply);

    public byte[]? FindReply(ReadOnlySpan<byte> request) => request.SequenceEqual(lastRequest) ? lastReply : null;
}
