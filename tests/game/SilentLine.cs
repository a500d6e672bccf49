using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>A connection on which one request arrives and its answer doesn't, nor anything after it.</summary>
public sealed class SilentLine(FakeMachine machine, string url) : IHttp
{
    public bool IsSilent { get; private set; }

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
    {
        if (IsSilent) throw new HttpRequestException("cut off on the way there");
        var reply = await machine.Http.Send(request, aborted);
        if (!request.Url.EndsWith(url, StringComparison.Ordinal)) return reply;
        reply.Dispose();
        IsSilent = true;
        throw new HttpRequestException("cut off on the way back");
    }
}
