namespace Tessary.Connect;

/// <summary>A post under way, asked once a frame. Disposing it breaks it off.</summary>
public interface IHttpTransfer : IDisposable
{
    bool IsDone { get; }

    long DownloadedBytes { get; }

    /// <summary>The server's answer; 0 while there is none, and when the connection failed.</summary>
    int Status { get; }

    /// <summary>The whole reply, once done.</summary>
    ReadOnlyMemory<byte> Data { get; }
}
