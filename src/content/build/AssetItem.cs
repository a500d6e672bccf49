namespace Vantrel.Content.Build;

/// <summary>One asset, ready to go into an archive.</summary>
public sealed record AssetItem(string Name, string Kind, byte[] Bytes, params IReadOnlyList<NeededAsset> Needs);
