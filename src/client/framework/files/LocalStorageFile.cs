using System.Text;
using Vantrel.Platform;

namespace Tessary.Common;

/// <summary>One file in the persistent folder, loaded and saved as a whole. Every failure is a false answer.</summary>
public class LocalStorageFile
{
    readonly string _pathFile;

    /// <param name="pathFile">Below the persistent folder.</param>
    public LocalStorageFile(string pathFile, bool noExistCheck)
    {
        _pathFile = Folders.Persistent + "/" + pathFile.Replace('\\', '/');
        if (!noExistCheck) ExistCheck();
    }

    /// <summary>As last looked up: saving doesn't set it, and nothing is loaded or deleted without it.</summary>
    public bool isExisting { get; private set; }

    public bool ExistCheck() => isExisting = File.Exists(_pathFile);

    public void Delete()
    {
        if (isExisting && Try(() => File.Delete(_pathFile))) isExisting = false;
    }

    public bool SaveText(string contents) => SaveBinary(Encoding.UTF8.GetBytes(contents));

    public bool SaveBinary(byte[] contents) => Try(() => WholeFile.Write(_pathFile, contents));

    public bool LoadText(out string contents)
    {
        var loaded = "";
        var isLoaded = isExisting && Try(() => loaded = File.ReadAllText(_pathFile));
        contents = loaded;
        return isLoaded;
    }

    public bool LoadBinary(out byte[] contents)
    {
        byte[] loaded = [];
        var isLoaded = isExisting && Try(() => loaded = File.ReadAllBytes(_pathFile));
        contents = loaded;
        return isLoaded;
    }

    static bool Try(Action access)
    {
        try
        {
            access();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or ArgumentException
            or NotSupportedException)
        {
            return false;
        }
    }
}
