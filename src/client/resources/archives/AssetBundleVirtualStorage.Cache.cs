using System.Security.Cryptography;
using Vantrel.Assets;

namespace Tessary.Resources;

public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>
    /// Takes stock of the cache's folder. Gives the number of archives found, or −1 when the folder can't be read
    /// through.
    /// </summary>
    /// <param name="streamingAssets">The archives delivered with the program.</param>
    /// <param name="strays">Files that the next clean-up deletes.</param>
    public int RefreshFromPhysicalStorage(string[]? streamingAssets, string platformFolder, out int strays)
    {
        fileDetails.Clear();
        var found = 0;
        foreach (var name in streamingAssets ?? [])
            fileDetails.TryAdd(name, new AssetBundleVirtualFileDetail(
                new AssetBundleFileInfo(AssetBundleFileInfo.State.StreamingAssets, "", 0, "", 0),
                Path.Combine(AssetBundleManager.StreamingAssetsPath, platformFolder, name)) { IsExists = true });
        try
        {
            Directory.CreateDirectory(LocalRootDir);
            foreach (var path in Directory.GetFiles(LocalRootDir, "*", SearchOption.AllDirectories))
                if (Register(path)) found++;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The archive cache can't be read: {fault.Message}");
            found = -1;
        }
        strays = fileDetails.Values.Count(static detail => detail.FileInfo == null);
        return found;
    }

    /// <summary>
    /// Deletes what is no longer needed and gives the names; a failure leaves the rest for the next time.
    /// </summary>
    public List<string> DeleteUnnessaryFiles()
    {
        var deleted = new List<string>();
        try
        {
            foreach (var (name, detail) in fileDetails)
            {
                if (!detail.IsUnnessary) continue;
                detail.Dispose();
                if (File.Exists(detail.FullPath)) File.Delete(detail.FullPath);
                deleted.Add(name);
            }
            if (Directory.Exists(LocalRootDir)) DeleteEmptyDirectory(LocalRootDir);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The archive cache can't be cleaned up: {fault.Message}");
        }
        foreach (var name in deleted) fileDetails.Remove(name);
        return deleted;
    }

    /// <summary>Closes every archive and forgets which files are there. Does nothing while something loads.</summary>
    public void UnloadCache()
    {
        if (inProgressOperations.Count > 0) return;
        dependencies.Clear();
        foreach (var detail in fileDetails.Values)
        {
            detail.ForceUnload(unloadAllLoadedObjects: false);
            detail.IsExists = false;
            if (!detail.IsUnnessary) detail.FileInfo?.StateResetForClearCache();
        }
    }

    /// <summary>True for an archive that wasn't known yet.</summary>
    bool Register(string path)
    {
        if (CreateFileInfo(path, null, "", "", out var info) is not { } name)
        {
            RegisterStray(path);
            return false;
        }
        if (!File.Exists(path) || !IsIntact(path, info!)) return false;
        var detail = new AssetBundleVirtualFileDetail(info, path) { IsExists = true };
        if (fileDetails.TryAdd(name, detail)) return true;
        var held = fileDetails[name];
        if (!IsReplacing(detail, held))
        {
            RegisterStray(path);
            return false;
        }
        fileDetails[name] = detail;
        RegisterStray(held.FullPath);
        return false;
    }

    /// <summary>A file that can't be what its name says is deleted.</summary>
    bool IsIntact(string path, AssetBundleFileInfo info)
    {
        if (new FileInfo(path).Length == info.Size)
        {
            if (info is { HasHash: true, Hash.Length: MD5.HashSizeInBytes * 2 }
                ? HasHash(path, info.Hash) : info.CipherMode != 0 || CanOpen(path))
                return true;
        }
        else if (!HasVersion)
        {
            return true;
        }
        File.Delete(path);
        return false;
    }

    static bool HasHash(string path, string hash)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file)).Equals(hash, StringComparison.OrdinalIgnoreCase);
    }

    static bool CanOpen(string path)
    {
        if (!IsAssetBundleFile(path)) return true;
        var archive = Archives.TryOpen(path);
        archive?.Unload(withAssets: false);
        return archive is not null;
    }

    /// <summary>Whether the file found later is the one to keep.</summary>
    bool IsReplacing(AssetBundleVirtualFileDetail found, AssetBundleVirtualFileDetail held)
    {
        if (held.IsStreamingAssets) return false;
        if (HasVersion) return !held.FileInfo!.IsSameFile(found.FileInfo!);
        return File.GetLastWriteTimeUtc(held.FullPath) < File.GetLastWriteTimeUtc(found.FullPath);
    }

    void RegisterStray(string path) =>
        fileDetails[path] = new AssetBundleVirtualFileDetail(null, path) { IsExists = true, IsUnnessary = true };

    static void DeleteEmptyDirectory(string folder)
    {
        foreach (var inner in Directory.GetDirectories(folder)) DeleteEmptyDirectory(inner);
        if (!Directory.EnumerateFileSystemEntries(folder).Any()) Directory.Delete(folder);
    }
}
