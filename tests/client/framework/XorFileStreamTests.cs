/*
 * Checks that XorFileStream applies its repeating key however the file is read: into an array or
 * span, byte by byte, after a seek, or by copying. The file holds five zero bytes, so the expected
 * text is simply the key repeated.
 */
using Ovrane.Experimental;

namespace Vantrel.Tests.Framework;

public sealed class XorFileStreamTests : IDisposable
{
    /// <summary>
    /// GetTempFileName creates the file, so it has to be deleted after the test.
    /// </summary>
    readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    [Fact]
    public async Task EveryWayOfReadingUnscrambles()
    {
        byte[] key = [1, 2, 3, 4], plain = [1, 2, 3, 4, 1];
        File.WriteAllBytes(path, new byte[5]);
        using var stream = new XorFileStream(key, path, FileMode.Open, FileAccess.Read);
        // Changing the caller's array must not reach the stream, or the first byte would read as
        // 99.
        key[0] = 99;

        var array = new byte[8];
        Assert.Equal(5, stream.Read(array, 1, 7));
        Assert.Equal([0, .. plain, 0, 0], array);
        Assert.Equal((0, -1), (stream.Read(array, 0, 8), stream.ReadByte()));

        // The key byte follows from the position in the file: byte 3 takes the fourth, byte 4
        // wraps round to the first.
        stream.Position = 3;
        Assert.Equal((4, 1), (stream.ReadByte(), stream.ReadByte()));

        stream.Position = 3;
        var span = new byte[2];
        stream.ReadExactly(span.AsSpan());
        Assert.Equal([4, 1], span);

        stream.Position = 0;
        var copy = new MemoryStream();
        stream.CopyTo(copy);
        stream.Position = 0;
        await stream.CopyToAsync(copy, TestContext.Current.CancellationToken);
        Assert.Equal([.. plain, .. plain], copy.ToArray());
    }
}
