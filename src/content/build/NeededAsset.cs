using Vantrel.Assets;

namespace Vantrel.Content.Build;

/// <summary>An asset that another one asks for, and where the source says so.</summary>
public sealed record NeededAsset(string Kind, string Name, string File, int Line)
{
    /// <summary>
    /// Where the game loads it from by itself; then it must be there, but nothing opens that archive for it. Any kind
    /// will do.
    /// </summary>
    public string? Archive { get; init; }

    public ArchiveNeed ToNeed() => new(Kind, Name);
}
