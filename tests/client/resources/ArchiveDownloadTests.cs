/*
 * Runs archive downloads against a fake connection that answers wrongly, slowly or not at all. The
 * tests offer files, open the store and replace the machine's answer or the served bytes before
 * they step the download. An error stays on the download until ResetErrorAndRetry is called, after
 * which the same object carries on. Two small streams at the end play a lost connection and a slow
 * one.
 */
using SharpCompress.Compressors.LZMA;
using Tessary.Resources;
using Vantrel.Platform;

namespace Vantrel.Tests.Resources;

public class ArchiveDownloadTests : ArchiveTest
{
    static readonly byte[] file = Archive("page");

    public static TheoryData<string> Faults =>
        ["truncated", "damaged", "wrong", "longer", "missing", "unreachable", "cut off"];

    [Theory]
    [MemberData(nameof(Faults))]
    public void AFaultyFileIsNeverUsedAndCanBeFetchedAgain(string fault)
    {
        Offer("map", Archive("land"));
        Offer("ui", file);
        OpenStore();
        var answer = Machine.Http.Answer;
        // The fault strikes "ui" alone; the manifest and "map" go on being answered normally.
        Machine.Http.Answer = request => NameOf(request) != "ui" ? answer(request) : fault switch
        {
            "truncated" => FakeHttp.Reply(file[..^1]),
            "damaged" => FakeHttp.Reply([.. file[..^1], 0]),
            "wrong" => FakeHttp.Reply(Archive("land")),
            "longer" => FakeHttp.Reply([.. file, 0]),
            "missing" => FakeHttp.Reply("gone", 404),
            "unreachable" => throw new HttpRequestException("no route"),
            _ => new HttpReply(200, new BrokenStream(file[..20]), file.Length),
        };
        var download = Download()!;
        StepUntil(() => download.Error.Length > 0);
        // A few more steps show that the failure neither turns into success nor into a timeout,
        // and that "map" gets through regardless.
        Step(5);
        Assert.False(download.IsDone || download.IsTimeout);
        Assert.True(Store.IsAssetBundleExist("map"));
        Assert.False(Store.IsAssetBundleExist("ui"));
        Assert.DoesNotContain(CachedFiles, static name => name.EndsWith(".ui", StringComparison.Ordinal));

        Machine.Http.Answer = answer;
        // Cleared so that the list shows the retry alone: it must ask for "ui" and not for "map"
        // again.
        Machine.Http.Sent.Clear();
        download.ResetErrorAndRetry();
        Finish(download);
        Assert.Equal(["ui"], Machine.Http.Sent.Select(NameOf));
        Assert.Equal(file, File.ReadAllBytes(Store.GetFileDetail("ui")!.FullPath));
        Assert.Empty(download.Error);
    }

    [Fact]
    public void ADiskThatTakesNothingIsNoFaultOfTheConnection()
    {
        Offer("ui", file);
        OpenStore();
        // A folder in the place of the target file makes the writing fail while the connection
        // works.
        Directory.CreateDirectory(Store.GetFileDetail("ui")!.FullPath);
        var download = Download()!;
        StepUntil(() => download.Error.Length > 0);
        Assert.True(download.IsDiskFault);
    }

    [Fact]
    public void ATransferThatStandsStillIsATimeout()
    {
        Offer("ui", file);
        OpenStore();
        Machine.Http.Answer = static _ => null;
        var download = Download(connectingTimeout: 5)!;
        // These steps bring the wait just up to the limit of 5 seconds.
        Step(50, 0.1f);
        // The window was away.
        Step(seconds: 20);
        Assert.False(download.IsTimeout);
        Step(20, 0.1f);
        Assert.True(download is { IsTimeout: true, Error.Length: > 0, IsDone: false });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PackedFilesAreUnpackedAndChecked(bool noThreads)
    {
        Offer("ui", file);
        var plain = Listed["ui"];
        // Hash and length stay those of the unpacked file, so what comes out of the unpacking is
        // what gets checked.
        Listed["ui"] = new(plain.StateValue, plain.Directory, 7, plain.Hash, plain.Size, compression: 1);
        var packed = Pack(file);
        Served["ui"] = packed[..^8];
        OpenStore(noThreads);
        var download = Download()!;
        // In turn: packed data without its end, the bare properties, a file that was never packed,
        // and a sound package with the wrong content.
        foreach (var broken in new[] { packed[..^8], packed[..5], file, Pack(Archive("land")) })
        {
            Served["ui"] = broken;
            download.ResetErrorAndRetry();
            StepUntil(() => download.Error.Length > 0);
            Assert.False(Store.IsAssetBundleExist("ui"));
        }
        Served["ui"] = packed;
        download.ResetErrorAndRetry();
        Finish(download);
        Assert.Equal(file, File.ReadAllBytes(Store.GetFileDetail("ui")!.FullPath));
        // The manifest and "ui" remain, so the failed attempts have left nothing behind.
        Assert.Equal(2, CachedFiles.Count());
    }

    [Fact]
    public void ProgressCountsTheBytesOfAllFiles()
    {
        Offer("map", new byte[300]);
        Offer("ui", new byte[100]);
        OpenStore();
        var content = new SlowStream(new byte[300]);
        var answer = Machine.Http.Answer;
        Machine.Http.Answer = request => NameOf(request) == "map" ? new HttpReply(200, content, 300) : answer(request);
        var download = Download()!;
        // Half of "map" arrives. The status then tells 150 of 400 bytes, none of 2 files done, and
        // 150 of the current file's 300. "ui" waits its turn, which is why its 100 bytes are not
        // counted yet.
        content.Release(150);
        StepUntil(() => download.GetDownloadStatus().DownloadedSize > 0);
        Assert.Equal(new DownloadStatus(400, 150, 2, 0, 300, 150), download.GetDownloadStatus());
        content.Release(150);
        Finish(download);
        // The last two numbers now belong to "ui", the file fetched last.
        Assert.Equal(new DownloadStatus(400, 400, 2, 2, 100, 100), download.GetDownloadStatus());
        Assert.Equal(1, download.Progress);
    }

    /// <summary>
    /// Builds an LZMA file: the encoder's properties, the unpacked length in eight bytes, then the
    /// packed data.
    /// </summary>
    static byte[] Pack(byte[] content)
    {
        var data = new MemoryStream();
        byte[] properties;
        // The encoder must be closed before the data is read, because closing it writes out the
        // last bytes.
        using (var encoder = LzmaStream.Create(LzmaEncoderProperties.Default, false, data))
        {
            encoder.Write(content, 0, content.Length);
            properties = encoder.Properties;
        }
        return [.. properties, .. BitConverter.GetBytes((long)content.Length), .. data.ToArray()];
    }

    /// <summary>A connection that is lost after a few bytes.</summary>
    sealed class BrokenStream(byte[] start) : MemoryStream(start)
    {
        /// <summary>
        /// Throws where a plain stream would return 0, which a reader would take for a regular end.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            Position < Length ? base.ReadAsync(buffer, cancellationToken) : throw new IOException("connection lost");
    }

    /// <summary>Gives as much as it is told to.</summary>
    sealed class SlowStream(byte[] content) : MemoryStream(content)
    {
        readonly SemaphoreSlim released = new(0);
        int allowed;

        public void Release(int count)
        {
            // Set before the release, so that the waiting read finds the new amount when it wakes.
            allowed = count;
            released.Release();
        }

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer,
            CancellationToken cancellationToken = default)
        {
            // The end is reported without waiting, since no release would follow and the reader
            // would hang.
            if (Position == Length) return 0;
            await released.WaitAsync(cancellationToken);
            return Read(buffer.Span[..allowed]);
        }
    }
}
