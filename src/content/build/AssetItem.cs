namespace Vantrel.Content.Build;

/// <summary>One asset, ready to go into an archive.</summary>
public sealed record AssetItem(string Name, string Kind, byte[] Bytes, params IReadOnlyList<NeededAsset> Needs)
{
    /// <summary>Sets of sprites that are drawn together, so that each must lie on one texture.</summary>
    public List<List<NeededAsset>> Figures { get; init; } = [];

    /// <summary>Names of what lies inside it, which the resource table may speak of, too.</summary>
    public IReadOnlyList<string> Keys { get; init; } = [];
}
