/*
 * Reads the whole manifest in the constructor and answers later queries from arrays and
 * dictionaries. Each row holds a skipped number, the name, the hash, a count and that many
 * dependencies. A count larger than the file ends in the reader's exception.
 */
namespace Tessary.Resources;

/// <summary>The manifest as one file: a row for each archive, their texts in a pool behind.</summary>
public sealed class AssetBundleSingleManifest : IAssetBundleManifest
{
    readonly string[] allAssetBundleNames;
    readonly string[] allAssetBundlesWithVariantNames;
    readonly Dictionary<string, string> bundleHashesmap = [];
    readonly Dictionary<string, string[]> dependenciesMapByBundleName = [];

    /// <exception cref="InvalidDataException">The file is cut off, damaged or something else.</exception>
    public AssetBundleSingleManifest(byte[] bytes)
    {
        var rows = new AssetBundleManifestReader(bytes);
        var names = new List<string>();
        var variants = new List<string>();
        for (var left = rows.Count; left > 0; left--)
        {
            rows.SkipNumber();
            var text = rows.ReadText() ?? throw new InvalidDataException("an archive has no name");
            var name = text.Replace(':', '.');
            if (!bundleHashesmap.TryAdd(name, rows.ReadText() ?? ""))
                throw new InvalidDataException($"two archives are named {name}");
            names.Add(name);
            // Tests the text before the replacement: "ui.hd" counts as a variant, "ui:hd" is
            // stored as "ui.hd" but doesn't, nor does a name whose only dot comes first.
            if (text.IndexOf('.') > 0) variants.Add(name);
            var dependencies = ReadDependencies(ref rows);
            if (dependencies.Count > 0) dependenciesMapByBundleName.Add(name, [.. dependencies]);
        }
        allAssetBundleNames = [.. names];
        allAssetBundlesWithVariantNames = [.. variants];
    }

    public string[] GetAllAssetBundles() => allAssetBundleNames;

    public string[] GetAllAssetBundlesWithVariant() => allAssetBundlesWithVariantNames;

    /// <summary>
    /// Null both for an unknown archive and for one without dependencies.
    /// </summary>
    public string[]? GetAllDependencies(string assetBundleName) =>
        dependenciesMapByBundleName.GetValueOrDefault(assetBundleName);

    /// <summary>
    /// An empty or unreadable hash gives 0, but an unknown name throws KeyNotFoundException.
    /// </summary>
    public UInt128 GetAssetBundleHash(string assetBundleName) =>
        UInt128.TryParse(bundleHashesmap[assetBundleName], NumberStyles.AllowHexSpecifier, null, out var hash)
            ? hash
            : 0;

    /// <summary>
    /// Takes the reader by reference; with a copy, the caller's position would stay before the
    /// dependencies and the next row would be misread.
    /// </summary>
    static List<string> ReadDependencies(ref AssetBundleManifestReader rows)
    {
        var names = new List<string>();
        for (var left = rows.ReadNumber(); left > 0; left--)
            if (rows.ReadText() is { } name) names.Add(name);
        return names;
    }
}
