using Vantrel.Assets;

namespace Vantrel.Content.Build;

/// <summary>An asset that another one asks for, and where the source says so.</summary>
public sealed record NeededAsset(string Kind, string Name, string File, int Line)
{
    public ArchiveNeed ToNeed() => new(Kind, Name);
}
