namespace Vantrel.Platform;

/// <summary>
/// Writes the content into a file, and removes the file when the request breaks or is aborted. A refusal writes none.
/// </summary>
public sealed class HttpFile(string path) : HttpReceiver
{
    FileStream? file;

    // Without a buffer, nothing is left to be written when the disk is full and the file is to go.
    protected internal override void OnStart(int status, long length) =>
        file = status < 400 ? File.Create(path, bufferSize: 0) : null;

    protected internal override bool OnChunk(ReadOnlySpan<byte> chunk)
    {
        file?.Write(chunk);
        return true;
    }

    protected internal override void OnEnd() => file?.Dispose();

    protected internal override void OnFail()
    {
        if (file is null) return;
        file.Dispose();
        File.Delete(path);
    }
}
