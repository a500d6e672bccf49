using Ovrane.Experimental;
using Vantrel.Assets;

namespace Tessary.Resources;

/// <summary>One archive file of the store: whether it is there, and how many loads hold it open.</summary>
/// <param name="fileInfo">None for a stray file, which only waits for its deletion.</param>
public sealed class AssetBundleVirtualFileDetail(AssetBundleFileInfo? fileInfo, string fullPath) : IDisposable
{
    ArchiveOpening? request;

    public AssetBundleFileInfo? FileInfo { get; } = fileInfo;
    public string FullPath { get; } = fullPath;

    /// <summary>The file is there, and whole.</summary>
    public bool IsExists { get; set; }

    /// <summary>The next clean-up deletes the file.</summary>
    public bool IsUnnessary { get; set; }

    /// <summary>Also while it waits for its turn.</summary>
    public bool IsDownloading { get; set; }

    /// <summary>Loads that were not released yet.</summary>
    public int ReferencedCounter { get; private set; }

    public bool IsStreamingAssets => FileInfo?.StateValue == AssetBundleFileInfo.State.StreamingAssets;

    public bool IsDownloadRequired =>
        FileInfo?.StateValue == AssetBundleFileInfo.State.StoreLocalStorage && !IsUnnessary && !IsExists
            && !IsDownloading;

    public bool IsAlreadyRequested => request != null;

    public bool IsOpening => request is { IsDone: false };

    public bool IsDownloadingOrLoading => IsDownloading || IsOpening;

    public float Progress => request?.Progress ?? 0;

    /// <summary>None while it opens, and when it can't be read.</summary>
    public Archive? AssetBundleValue => request?.Archive;

    /// <summary>False when the archive is open or on its way already.</summary>
    public bool LoadAsync()
    {
        if (IsAlreadyRequested) return false;
        request = FileInfo is { CipherMode: not 0 }
            ? Archives.OpenAsync(Path.GetFileName(FullPath), OpenScrambled)
            : Archives.OpenAsync(FullPath);
        return true;
    }

    public int AddRef() => ++ReferencedCounter;

    /// <summary>The last release closes the archive.</summary>
    public int Release(bool unloadAllLoadedObjects)
    {
        if (ReferencedCounter == 1) Unload(unloadAllLoadedObjects);
        return ReferencedCounter = Math.Max(0, ReferencedCounter - 1);
    }

    /// <summary>Leaves one reference of many.</summary>
    public int ResetRef() => ReferencedCounter = Math.Min(1, ReferencedCounter);

    /// <summary>Closes the archive; the references stay counted.</summary>
    public void Unload(bool unloadAllLoadedObjects)
    {
        request?.Close(unloadAllLoadedObjects);
        request = null;
    }

    public int ForceUnload(bool unloadAllLoadedObjects)
    {
        Unload(unloadAllLoadedObjects);
        return ReferencedCounter = 0;
    }

    public void Dispose() => Unload(unloadAllLoadedObjects: false);

    XorFileStream OpenScrambled()
    {
        var key = StringToByte(FileInfo!.CipherSalt);
        if (key.Length == 0) throw new InvalidDataException("its key isn't known");
        return new XorFileStream(key, FullPath, FileMode.Open, FileAccess.Read);
    }

    /// <exception cref="InvalidDataException">The text isn't made of pairs of hexadecimal digits.</exception>
    static byte[] StringToByte(string? text)
    {
        try
        {
            return Convert.FromHexString(text ?? "");
        }
        catch (FormatException)
        {
            throw new InvalidDataException("its key can't be read");
        }
    }
}
