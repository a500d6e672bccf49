using Vantrel.Platform;

namespace Vantrel.Program;

/// <summary>Two programs on one data folder would overwrite each other's players.</summary>
static class FolderLock
{
    /// <summary>Holds the folder until it is disposed, or the program ends in any way.</summary>
    /// <exception cref="IOException">Somebody else holds it, or nothing can be written there.</exception>
    public static IDisposable Take()
    {
        var path = Path.Combine(Directory.CreateDirectory(Folders.Persistent).FullName, "lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(path) && WholeFile.CanWriteIn(Folders.Persistent))
        {
            throw new IOException($"Vantrel is running on {Folders.Persistent} already. A second player needs --data.");
        }
    }
}
