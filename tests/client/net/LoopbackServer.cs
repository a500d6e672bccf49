/*
 * Serves HTTP on its own background thread, one connection at a time. Tests queue answers with
 * Then; for each connection Serve records the request, takes the next answer and lets it write to
 * the stream. The lock on `answers` guards the queue between the two threads. Dispose ends the
 * loop by cancelling the token and closing the listener.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantrel.Tests;

/// <summary>A web server on loopback that answers each request with the next of its prepared answers.</summary>
public sealed class LoopbackServer : IDisposable
{
    /// <summary>
    /// Writes the raw response, status line and headers included. The connection closes when it
    /// returns, so an answer that writes nothing is a dropped connection.
    /// </summary>
    public delegate void Answer(NetworkStream stream);

    /// <summary>
    /// Port 0 lets the system pick a free port; Url reads the real one from the started listener.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource stop = new();
    readonly Queue<Answer> answers = new();

    /// <summary>Path and body of each request, in order of arrival.</summary>
    public readonly List<(string Path, byte[] Body)> Requests = [];

    public LoopbackServer()
    {
        listener.Start();
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public string Url => $"http://{listener.LocalEndpoint}";

    public LoopbackServer Then(Answer answer)
    {
        lock (answers) answers.Enqueue(answer);
        return this;
    }

    public LoopbackServer Then(byte[] reply) => Then(stream => Write(stream, reply, reply.Length));

    /// <summary>An answer that announces more or less than it holds.</summary>
    public static void Write(NetworkStream stream, byte[] reply, int length, string status = "200 OK")
    {
        // The length is announced as given. With 5 more than the reply holds, the client waits for
        // bytes that the closing connection never brings.
        stream.Write(
            Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {length}\r\nConnection: close\r\n\r\n"));
        stream.Write(reply);
    }

    /// <summary>Sits until the test is over.</summary>
    public void Sleep(NetworkStream stream) => stop.Token.WaitHandle.WaitOne();

    void Serve()
    {
        // Closing the listener makes the waiting accept throw, and that ends the thread quietly.
        // The cancelled token is required for both kinds of exception, since "is A or B" is one
        // pattern; before Dispose they aren't caught.
        try
        {
            while (!stop.IsCancellationRequested)
            {
                using var client = listener.AcceptTcpClient();
                using var stream = client.GetStream();
                Answer answer;
                lock (answers)
                {
                    Requests.Add(Read(stream));
                    answer = answers.Dequeue();
                }
                answer(stream);
            }
        }
        catch (Exception e) when (e is SocketException or IOException && stop.IsCancellationRequested) { }
    }

    static (string, byte[]) Read(NetworkStream stream)
    {
        // Reads the head byte by byte up to the blank line, so that nothing of the body is
        // swallowed. The body then takes exactly Content-Length bytes, or none without that
        // header.
        var head = new StringBuilder();
        while (!head.ToString().EndsWith("\r\n\r\n")) head.Append((char)stream.ReadByte());
        var lines = head.ToString().Split("\r\n");
        var length =
            lines.FirstOrDefault(line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase));
        var body = new byte[length is null ? 0 : int.Parse(length["Content-Length:".Length..])];
        stream.ReadExactly(body);
        return (lines[0].Split(' ')[1], body);
    }

    public void Dispose()
    {
        // Cancelled before the listener stops, so that Serve can tell the exception that follows
        // from a real failure.
        stop.Cancel();
        listener.Stop();
    }
}
