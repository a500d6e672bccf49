/*
 * Builds a dictionary of records keyed by archive name, starting from one fixed record for the
 * manifest. Rows then join it by group, and the group decides both the directory and which of the
 * two version numbers the record carries.
 */
using State = Tessary.Resources.AssetBundleFileInfo.State;

namespace Tessary.Resources;

/// <summary>Turns the server's table of archives into file records.</summary>
public static class ArchiveVersions
{
    const int MasterGroup = 1, StandardGroup = 2;
    const string MasterDirectory = "Master", StandardDirectory = "Standard";

    /// <param name="excludeBundles">Archives that get no record.</param>
    public static Dictionary<string, AssetBundleFileInfo> CreateVersionFileInfos(int mstVersion, int rscVersion,
        ABVersionDataMst[] abData, string[]? excludeBundles)
    {
        var files = new Dictionary<string, AssetBundleFileInfo>
        {
            [AssetBundleManager.ManifestName] = new(State.StoreLocalStorage, StandardDirectory, rscVersion, "", 0),
        };
        foreach (var row in abData)
        {
            // A manifest row from the server would replace the record set above, which has an
            // empty hash and StoreLocalStorage instead of RegisterOnly.
            if (row.Name == AssetBundleManager.ManifestName || excludeBundles?.Contains(row.Name) == true) continue;
            // Rows of any other group get no record. When a name comes twice, the later row wins.
            if (row.GroupID == StandardGroup) files[row.Name] = Create(row, StandardDirectory, rscVersion);
            else if (row.GroupID == MasterGroup) files[row.Name] = Create(row, MasterDirectory, mstVersion);
        }
        return files;
    }

    static AssetBundleFileInfo Create(in ABVersionDataMst row, string directory, int version) =>
        new(State.RegisterOnly, directory, version, row.Hash, (uint)row.Size, null, row.CipherMode, row.CipherSalt,
            row.CipherIV, row.Compression);
}
