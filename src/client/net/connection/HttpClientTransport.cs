/*
 * Posts request bodies over one shared HttpClient and lets the caller poll the outcome. Each
 * transfer starts on the thread pool when it is constructed; the polling side reads only the
 * task's state and an atomic byte counter, so it doesn't block. The failures that Exchange catches
 * end as status 0 with empty data, not as exceptions.
 */
using System.Net.Http.Headers;

namespace Tessary.Connect;

public sealed class HttpClientTransport : IHttpTransport
{
    // The connection manager watches for stalls itself: a slow reply that moves may take any time.
    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public IHttpTransfer Post(string url, string contentType, byte[] body) => new Transfer(url, contentType, body);

    sealed class Transfer : IHttpTransfer
    {
        readonly CancellationTokenSource abort = new();
        readonly Task<(int Status, byte[] Data)> exchange;
        long downloadedBytes;

        /// <summary>
        /// Task.Run keeps the synchronous start of Exchange, such as parsing the address, off the
        /// caller's thread.
        /// </summary>
        public Transfer(string url, string contentType, byte[] body) =>
            exchange = Task.Run(() => Exchange(url, contentType, body, abort.Token));

        public bool IsDone => exchange.IsCompleted;

        public long DownloadedBytes => Interlocked.Read(ref downloadedBytes);

        /// <summary>
        /// The state is tested first because Result would block on a running task and throw on a
        /// faulted one.
        /// </summary>
        public int Status => exchange.IsCompletedSuccessfully ? exchange.Result.Status : 0;

        public ReadOnlyMemory<byte> Data => exchange.IsCompletedSuccessfully ? exchange.Result.Data : default;

        /// <summary>
        /// This only signals. A running exchange notices it in a cancellable call and ends as
        /// status 0; a finished result stays readable.
        /// </summary>
        public void Dispose() => abort.Cancel();

        async Task<(int, byte[])> Exchange(string url, string contentType, byte[] body, CancellationToken aborted)
        {
            try
            {
                using var content = new ByteArrayContent(body);
                content.Headers.ContentType = new MediaTypeHeaderValue(contentType);
                using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = content };
                // Returning at the headers lets the loop below count the body as it arrives. With
                // the default option the body would be buffered first, and the count would stand
                // at 0 meanwhile.
                using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, aborted);
                using var data = new MemoryStream();
                using var stream = await response.Content.ReadAsStreamAsync(aborted);
                var buffer = new byte[16384];
                for (int read; (read = await stream.ReadAsync(buffer, aborted)) > 0;)
                {
                    data.Write(buffer, 0, read);
                    Interlocked.Add(ref downloadedBytes, read);
                }
                return ((int)response.StatusCode, data.ToArray());
            }
            catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException
                or InvalidOperationException or UriFormatException)
            {
                // This is status 0 and null data. A reply that breaks off halfway ends here too,
                // and loses the status and bytes it already had.
                return default;
            }
        }
    }
}
