/*
 * Copies each archive of a built world to the cache path that the game's asset bundle classes name
 * for it. Place asks ServedWorld for the list once per world folder and keeps it, while the files
 * are written on every call. PathOf needs the finished info, since the file name is made from it.
 */
using Tessary.Resources;
using Vantrel.Server.Rules;

namespace Vantrel.Tests;

/// <summary>Lays the archives into the cache as an earlier run would have left them, in place of a download.</summary>
static class KeptArchives
{
    static readonly Dictionary<string, ServedArchive[]> lists = [];

    /// <param name="world">The folder of the built world.</param>
    public static void Place(string world)
    {
        if (!lists.TryGetValue(world, out var list))
            lists[world] = list = new ServedWorld(world, TimeProvider.System).Archives;
        foreach (var archive in list)
        {
            var packed = archive.IsPacked ? 1u : 0;
            var info = new AssetBundleFileInfo(AssetBundleFileInfo.State.StoreLocalStorage,
                archive.IsMaster ? "Master" : "Standard", 0, archive.Hash, (uint)archive.Size, cipherMode: packed,
                compression: packed);
            var source = Path.Combine(world, "archives", archive.Name);
            var target = PathOf(archive.Name, info);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            // An unpacked archive must not be in the cache yet: File.Copy throws when the target
            // exists, while WriteAllBytes replaces it.
            if (archive.IsPacked) File.WriteAllBytes(target, Scramble(File.ReadAllBytes(source), archive.Salt));
            else File.Copy(source, target);
        }
    }

    static string PathOf(string archive, AssetBundleFileInfo info) => Path.Combine(
        ArchiveSetup.GetAssetBundleCachePath(), AssetBundleManager.Utility.GetPlatformWithDetailName(), info.Directory,
        AssetBundleVirtualStorage.MakeFilename(archive, info));

    static byte[] Scramble(byte[] content, string salt)
    {
        var key = Convert.FromHexString(salt);
        // The key repeats over the content, which is changed in place: with a salt of 8 hex digits
        // the key has 4 bytes, and byte 5 meets key[1].
        for (var i = 0; i < content.Length; i++) content[i] ^= key[i % key.Length];
        return content;
    }
}
