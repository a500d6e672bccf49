namespace Tessary.Resources;

public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>Characters of one variant code.</summary>
    const int VariantLength = 2;

    /// <summary>The preferred ones first.</summary>
    public string[] ActiveVariants { get; set; } = [];

    /// <summary>Archives that are passed over: neither fetched nor opened with others.</summary>
    public string[]? ExcludeBundles { get; set; }

    /// <summary>None without a manifest, or when it lists nothing.</summary>
    public string[]? GetAllAssetBundles()
    {
        var names = AssetBundleManifestObject?.GetAllAssetBundles();
        return names is { Length: > 0 } ? Without(ExcludeBundles, names) : null;
    }

    public string[]? GetAllAssetBundleNames(bool includeVariant)
    {
        var names = GetAllAssetBundles();
        if (names is null or { Length: 0 }) return null;
        return includeVariant ? names : Array.FindAll(names, static name => !name.Contains('.'));
    }

    /// <summary>The archive that stands for a name which exists in several variants.</summary>
    public string RemapVariantName(string assetBundleName)
    {
        var variants = AssetBundleManifestObject?.GetAllAssetBundlesWithVariant();
        if (variants is null or { Length: 0 }) return assetBundleName;
        var stem = StemOf(assetBundleName);
        var best = assetBundleName;
        var bestRank = int.MaxValue;
        foreach (var variant in variants)
        {
            if (!StemOf(variant).SequenceEqual(stem) || IsExcluded(variant)) continue;
            var rank = Array.IndexOf(ActiveVariants, variant.Split('.')[1]);
            if (rank < 0) rank = int.MaxValue - 1;
            if (rank < bestRank)
            {
                best = variant;
                bestRank = rank;
            }
        }
        return best;
    }

    /// <summary>
    /// Whether the archive's variants include that one: their codes follow the name's first dot without a gap.
    /// </summary>
    public static bool IsVariantName(string assetBundleName, string code) =>
        MakeVariantNames(assetBundleName)?.Contains(code) == true;

    public static string[]? MakeVariantNames(string assetBundleName)
    {
        var parts = assetBundleName.Split('.');
        return parts is [_, { Length: > 0 } codes, ..]
            ? Array.ConvertAll(codes.Chunk(VariantLength).ToArray(), static code => new string(code))
            : null;
    }

    bool IsExcluded(string name) => ExcludeBundles is { } excluded && Array.IndexOf(excluded, name) >= 0;

    static string[] Without(string[]? excluded, string[] names) =>
        excluded is { Length: > 0 } ? Array.FindAll(names, name => Array.IndexOf(excluded, name) < 0) : names;

    static ReadOnlySpan<char> StemOf(string name)
    {
        var dot = name.IndexOf('.');
        return dot < 0 ? name : name.AsSpan(0, dot);
    }
}
