/*
 * Writes small manifests with ManifestWriter and checks what AssetBundleSingleManifest reads back
 * from them, and which bytes it refuses.
 */
using Tessary.Resources;
using Vantrel.Content.Build;

namespace Vantrel.Tests.Resources;

public class ManifestTests
{
    /// <summary>
    /// The first name has a colon that is read back as a dot without counting as a variant, while
    /// the colon in a need stays. A leading dot makes no variant either. The hash is hexadecimal,
    /// so "0F" is 15.
    /// </summary>
    static readonly byte[] file = ManifestWriter.Write(
    [
        new BuiltArchive("ui:hd", "0F", 1, ["font", "common:x"]),
        new BuiltArchive("map.sd", "", 1, []),
        new BuiltArchive(".hidden", "zz", 1, []),
    ]);

    [Fact]
    public void RowsGiveNamesVariantsAndNeeds()
    {
        var manifest = new AssetBundleSingleManifest(file);
        Assert.Equal(["ui.hd", "map.sd", ".hidden"], manifest.GetAllAssetBundles());
        Assert.Equal(["map.sd"], manifest.GetAllAssetBundlesWithVariant());
        Assert.Equal(["font", "common:x"], manifest.GetAllDependencies("ui.hd")!);
        Assert.Null(manifest.GetAllDependencies("map.sd"));
        Assert.Null(manifest.GetAllDependencies("unknown"));
        Assert.Equal(15u, manifest.GetAssetBundleHash("ui.hd"));
        Assert.Empty(new AssetBundleSingleManifest(ManifestWriter.Write([])).GetAllAssetBundles());
    }

    [Fact]
    public void DamagedFilesAreRefused()
    {
        // Cuts within the last 11 bytes, the length of that text, aren't tried; each shorter
        // beginning must throw.
        for (var length = 0; length < file.Length - ".hidden0zz0".Length; length++)
            Assert.Throws<InvalidDataException>(() => new AssetBundleSingleManifest(file[..length]));
        // Sixty more bytes keep the page from being refused merely for its shortness.
        Assert.Throws<InvalidDataException>(
            () => new AssetBundleSingleManifest([.. "<html>"u8, .. new byte[60].Select(static _ => (byte)'x')]));
        Assert.Throws<InvalidDataException>(() =>
            new AssetBundleSingleManifest(ManifestWriter.Write([new("ui", "", 1, []), new("ui", "", 1, [])])));
    }
}
