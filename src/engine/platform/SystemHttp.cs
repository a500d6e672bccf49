namespace Vantrel.Platform;

/// <summary>Requests over the network, and to files by their path or "file:" address.</summary>
public sealed class SystemHttp : IHttp
{
    static readonly HttpClient reader = Open(followsRedirects: true);

    /// <summary>What is sent is meant for that server alone, whomever it or the network between points to.</summary>
    static readonly HttpClient sender = Open(followsRedirects: false);

    public Task<HttpReply> Send(HttpRequest request, CancellationToken aborted) => Task.Run(async () =>
    {
        var address = new Uri(request.Url, UriKind.Absolute);
        if (address.IsFile)
        {
            var file = File.OpenRead(address.LocalPath);
            return new HttpReply(200, file, file.Length);
        }
        using var message = new HttpRequestMessage(request.Body is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
        foreach (var (name, value) in request.Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        var client = request.Body is null ? reader : sender;
        var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, aborted);
        return new HttpReply((int)response.StatusCode, await response.Content.ReadAsStreamAsync(aborted),
            response.Content.Headers.ContentLength);
    }, aborted);

    static HttpClient Open(bool followsRedirects) =>
        new(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = followsRedirects })
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
}
