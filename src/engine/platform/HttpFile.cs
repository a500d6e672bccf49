namespace Vantrel.Platform;

/// <summary>Writes the content into a file, and removes the file when the request fails or is aborted.</summary>
public sealed class HttpFile(string path) : HttpReceiver
{
    FileStream? file;

    protected internal override void OnStart(long length) => file = File.Create(path);

    protected internal override bool OnChunk(ReadOnlySpan<byte> chunk)
    {
        file!.Write(chunk);
        return true;
    }

    protected internal override void OnEnd() => file!.Dispose();

    protected internal override void OnFail()
    {
        if (file is null) return;
        file.Dispose();
        File.Delete(path);
    }
}
