using System.Text;
using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>Answers requests at the start of the next frame.</summary>
public sealed class FakeHttp : IHttp
{
    readonly List<(HttpRequest Request, TaskCompletionSource<HttpReply> Reply)> open = [];

    public List<HttpRequest> Sent { get; } = [];

    /// <summary>
    /// None leaves the request unanswered; an exception breaks the connection. Without this, nothing is connected.
    /// </summary>
    public Func<HttpRequest, HttpReply?> Answer { get; set; } = static _ =>
        throw new HttpRequestException("no network in tests");

    public static HttpReply Reply(byte[] content, int status = 200) =>
        new(status, new MemoryStream(content), content.Length);

    public static HttpReply Reply(string text, int status = 200) => Reply(Encoding.UTF8.GetBytes(text), status);

    /// <summary>The real server's answer. The frame waits for it, so a slow machine changes nothing.</summary>
    public static HttpReply Fetch(HttpRequest request)
    {
        using var reply = new SystemHttp().Send(request, CancellationToken.None).GetAwaiter().GetResult();
        var content = new MemoryStream((int)(reply.Length ?? 0));
        reply.Content.CopyTo(content);
        content.Position = 0;
        return new HttpReply(reply.Status, content, reply.Length);
    }

    public Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
    {
        Sent.Add(request);
        var reply = new TaskCompletionSource<HttpReply>();
        aborted.Register(() => reply.TrySetCanceled());
        open.Add((request, reply));
        return reply.Task;
    }

    public void Deliver()
    {
        var due = open.ToArray();
        open.Clear();
        foreach (var (request, reply) in due)
        {
            try
            {
                if (Answer(request) is { } answer) reply.TrySetResult(answer);
            }
            catch (Exception fault)
            {
                reply.TrySetException(fault);
            }
        }
    }
}
