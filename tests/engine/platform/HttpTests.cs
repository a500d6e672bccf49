/*
 * Checks the life of an HttpRequest from Send to IsDone. Most tests set Machine.Http.Answer, which
 * makes the fake server's reply, send a request and step the engine, since a request moves on only
 * as steps are taken. The nested streams and receivers play the awkward cases: a body without an
 * end, one that stalls, a disk that is full. The last test swaps in SystemHttp and talks to a real
 * socket on the loopback address and to a local file.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using SkiaSharp;
using Vantrel.Platform;

namespace Vantrel.Tests.Platform;

public class HttpTests : EngineTest
{
    string FilePath => Path.Combine(Folders.Temporary, "download");

    [Fact]
    public void ARequestIsPolledUntilItsReplyHasCome()
    {
        // The reply repeats the body's first byte and the Token header, so "7 abc", five bytes
        // long, shows that both were sent.
        Machine.Http.Answer = static request => FakeHttp.Reply($"{request.Body![0]} {request.Headers["Token"]}");
        var request = new HttpRequest("http://server/", [7]) { Headers = { ["Token"] = "abc" } }.Send();
        Assert.False(request.IsDone);
        Step();
        Assert.True(request is { IsDone: true, Status: 200, IsNetworkError: false, IsHttpError: false, ReceivedBytes: 5,
            Error: "" });
        Assert.Equal("7 abc", request.Text);
    }

    [Fact]
    public void RefusalsAndBrokenConnectionsDiffer()
    {
        // A 404 is an answer from the server, so it keeps its status and counts as an HTTP error;
        // its body must not end up as the downloaded file.
        Machine.Http.Answer = static _ => FakeHttp.Reply("gone", 404);
        var refused = new HttpRequest("http://server/") { Receiver = new HttpFile(FilePath) }.Send();
        Step();
        Assert.True(refused is { IsDone: true, Status: 404, IsHttpError: true, IsNetworkError: false });
        Assert.False(File.Exists(FilePath));

        // Without any answer the status stays 0, and the exception's message becomes Error.
        Machine.Http.Answer = static _ => throw new HttpRequestException("no route");
        var broken = new HttpRequest("http://server/").Send();
        Step();
        Assert.True(broken is { IsDone: true, Status: 0, IsHttpError: false, IsNetworkError: true, Error: "no route" });
    }

    [Fact]
    public void AReplyWithoutAnEndIsRefused()
    {
        Machine.Http.Answer = static _ => new HttpReply(200, new Endless());
        var request = new HttpRequest("http://server/").Send();
        // The number of steps is not fixed here, because the request ends only once it gives up on
        // the body. What it had read by then is dropped.
        StepUntil(() => request.IsDone);
        Assert.True(request is { IsNetworkError: true, Data: [] });
    }

    /// <summary>
    /// Claims to fill the whole buffer on each read and never returns 0, which is how a stream
    /// tells its end.
    /// </summary>
    sealed class Endless : MemoryStream
    {
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            new(buffer.Length);
    }

    [Fact]
    public void ATimeLimitCountsForTheWholeExchange()
    {
        // A null answer leaves the request waiting, so only the time limit can end it: 1.9 seconds
        // are within the limit of 2, 1.9 + 0.2 are past it.
        Machine.Http.Answer = static _ => null;
        var request = new HttpRequest("http://server/") { Timeout = 2 }.Send();
        Step(1, 1.9f);
        Assert.False(request.IsDone);
        Step(1, 0.2f);
        Assert.True(request is { IsDone: true, IsNetworkError: true, Error: "timed out" });
    }

    [Fact]
    public void AnAbortedDownloadLeavesNoFileAndNoLateWriter()
    {
        using var content = new SlowStream("first"u8.ToArray());
        // Ten bytes are announced and five arrive, which gives a progress of 0.5 while the second
        // read hangs.
        Machine.Http.Answer = _ => new HttpReply(200, content, 10);
        var request = new HttpRequest("http://server/") { Receiver = new HttpFile(FilePath) }.Send();
        Step();
        Assert.Equal((5, 0.5f), (request.ReceivedBytes, request.Progress));
        Assert.True(File.Exists(FilePath));
        request.Abort();
        Assert.True(request is { IsDone: true, IsNetworkError: true, Status: 0 });
        Assert.False(File.Exists(FilePath));
        // Another download could now use the same path. The old read completes only after this,
        // and it must neither write to the new file nor delete it.
        File.WriteAllText(FilePath, "next");
        content.Release();
        Assert.Equal("next", File.ReadAllText(FilePath));
    }

    [Fact]
    public void ADownloadOnAFullDiskEnds()
    {
        Machine.Http.Answer = static _ => FakeHttp.Reply("content");
        var request = new HttpRequest("http://server/") { Receiver = new FullDisk() }.Send();
        Step();
        Assert.True(request is { IsDone: true, IsNetworkError: true, Error: "no space left" });
    }

    /// <summary>
    /// Fails on the first chunk and again while cleaning up. The request must still end, and Error
    /// keeps the first message, not the second.
    /// </summary>
    sealed class FullDisk : HttpReceiver
    {
        protected internal override bool OnChunk(ReadOnlySpan<byte> chunk) => throw new IOException("no space left");

        protected internal override void OnFail() => throw new IOException("not even for this");
    }

    [Fact]
    public void ImagesArriveAsTextures()
    {
        using var bitmap = new SKBitmap(3, 2);
        var image = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        // Both requests get a reply, but only the .png address gets a real image; a body that
        // can't be decoded leaves Texture null.
        Machine.Http.Answer = request => request.Url.EndsWith("png") ? FakeHttp.Reply(image) : FakeHttp.Reply("<html>");
        var good = new HttpTexture();
        var bad = new HttpTexture();
        new HttpRequest("http://server/a.png") { Receiver = good }.Send();
        new HttpRequest("http://server/a") { Receiver = bad }.Send();
        Step();
        Assert.Equal((3, 2), (good.Texture!.Width, good.Texture.Height));
        Assert.True(bad.Texture == null);
    }

    [Fact]
    public void RequestsReachRealServersAndFiles()
    {
        HttpRequest.Carrier = new SystemHttp();
        // Port 0 lets the system pick a free port, which LocalEndpoint then tells.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        string? seen = null;
        _ = Task.Run(() => seen = ServeOnce(server));
        var request = new HttpRequest($"http://{server.LocalEndpoint}/x?y=1", "hello"u8.ToArray())
        {
            Headers = { ["Content-type"] = "application/x-test", ["Token"] = "t" },
        }.Send();
        // Waits for both sides: the reply can be complete before the server task has stored the
        // text it returns.
        StepUntil(() => request.IsDone && seen is not null);
        Assert.Equal(("done", 201), (request.Text, request.Status));
        // No method was set, so the body alone makes this a POST.
        Assert.StartsWith("POST /x?y=1 ", seen);
        Assert.Contains("Content-type: application/x-test", seen, StringComparison.OrdinalIgnoreCase);
        Assert.Contains("Token: t", seen);
        Assert.EndsWith("hello", seen);

        File.WriteAllText(FilePath, "local");
        // A plain path instead of an address reads the file from disk.
        var local = new HttpRequest(FilePath).Send();
        StepUntil(() => local.IsDone);
        Assert.Equal("local", local.Text);
    }

    /// <summary>
    /// Answers a single connection. The request may come in several pieces, so it reads until the
    /// known body "hello" has arrived and only then replies; a test with another body would have to
    /// change this condition.
    /// </summary>
    static string ServeOnce(TcpListener server)
    {
        using var client = server.AcceptTcpClient();
        var stream = client.GetStream();
        var text = new StringBuilder();
        var buffer = new byte[4096];
        while (!text.ToString().EndsWith("hello"))
            text.Append(Encoding.ASCII.GetString(buffer, 0, stream.Read(buffer)));
        stream.Write("HTTP/1.1 201 Created\r\nContent-Length: 4\r\nConnection: close\r\n\r\ndone"u8);
        return text.ToString();
    }

    /// <summary>Gives its bytes at once, and more only when released.</summary>
    sealed class SlowStream(byte[] first) : MemoryStream
    {
        readonly TaskCompletionSource<int> rest = new();
        bool isStarted;

        /// <summary>
        /// The first read hands out all of the given bytes, so the buffer must be at least that
        /// long. Later reads share one task that stays open until Release and ignore the abort
        /// token, like a connection that reacts too late.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken aborted = default)
        {
            if (isStarted) return new ValueTask<int>(rest.Task);
            isStarted = true;
            first.CopyTo(buffer);
            return new ValueTask<int>(first.Length);
        }

        /// <summary>
        /// Ends the hanging read as if three more bytes had come. TrySetResult makes a second call
        /// harmless.
        /// </summary>
        public void Release() => rest.TrySetResult(3);
    }
}
