namespace Vantrel.Assets;

/// <summary>One line of an archive's directory.</summary>
/// <param name="Name">Without folder in archives, with it in the built-in resources; case doesn't matter.</param>
/// <param name="Kind">One of <see cref="AssetKinds"/>. Two entries may share a name when their kinds differ.</param>
/// <param name="Offset">From the end of the directory.</param>
public sealed record ArchiveEntry(
    string Name, string Kind, long Offset, int Length, uint Checksum, IReadOnlyList<ArchiveNeed> Needs);
