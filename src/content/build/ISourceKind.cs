namespace Vantrel.Content.Build;

/// <summary>Turns all sources of one extension that lie in one archive's folder into assets.</summary>
public interface ISourceKind
{
    string Extension { get; }

    /// <exception cref="ContentException">A source is wrong.</exception>
    IEnumerable<AssetItem> Compile(World world, IReadOnlyList<SourceFile> files);
}
