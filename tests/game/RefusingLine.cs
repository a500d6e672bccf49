/*
 * Passes requests on to the machine's connection, except the first whose address ends with the
 * given text, which never reaches it and gets a refusal with the given command.
 */
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

/// <summary>A connection that refuses one request.</summary>
public sealed class RefusingLine(FakeMachine machine, string url, MSG_CMD command = MSG_CMD.CMD_RETURN) : IHttp
{
    bool hasRefused;

    /// <summary>The addresses that got through after it.</summary>
    public List<string> Later { get; } = [];

    public Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
    {
        // Keeps the last slash and what follows it.
        if (hasRefused) Later.Add(request.Url[request.Url.LastIndexOf('/')..]);
        if (hasRefused || !request.Url.EndsWith(url, StringComparison.Ordinal))
            return machine.Http.Send(request, aborted);
        // From here on a retry gets through.
        hasRefused = true;
        return Task.FromResult(FakeHttp.Reply(BadLine.Refusal(machine, command)));
    }
}
