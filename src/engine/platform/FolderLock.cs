namespace Vantrel.Platform;

/// <summary>Two programs that write into one folder would overwrite each other's files.</summary>
public static class FolderLock
{
    /// <summary>Holds the folder until the result is disposed, or the program ends in any way.</summary>
    /// <returns>Null while somebody else holds it.</returns>
    /// <exception cref="IOException">Nothing can be written there.</exception>
    public static IDisposable? TryTake(string folder)
    {
        var path = Path.Combine(Directory.CreateDirectory(folder).FullName, "lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(path) && WholeFile.CanWriteIn(folder))
        {
            return null;
        }
    }
}
