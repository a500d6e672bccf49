namespace Vantrel.Platform;

/// <summary>Carries requests to their servers.</summary>
public interface IHttp
{
    /// <exception cref="IOException">No reply came; <see cref="HttpRequestException"/> says the same.</exception>
    Task<HttpReply> Send(HttpRequest request, CancellationToken aborted);
}
