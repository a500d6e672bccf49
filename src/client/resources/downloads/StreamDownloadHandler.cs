using Vantrel.Platform;

namespace Tessary.Resources;

/// <summary>
/// Receives an archive file. One that isn't what was expected breaks the request, and leaves nothing.
/// </summary>
sealed class StreamDownloadHandler(string path, AssetBundleFileInfo expected, byte[]? buffer) : HttpReceiver(buffer)
{
    HashedFile? file;

    // The text of a refusal isn't the file.
    protected override void OnStart(int status, long length) =>
        file = status < 400 ? new HashedFile(path, expected) : null;

    protected override bool OnChunk(ReadOnlySpan<byte> chunk)
    {
        file?.Write(chunk);
        return true;
    }

    protected override void OnEnd()
    {
        file?.Complete();
        file?.Dispose();
    }

    protected override void OnFail()
    {
        if (file == null) return;
        file.Dispose();
        File.Delete(path);
    }
}
