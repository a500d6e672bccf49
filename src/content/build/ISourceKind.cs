namespace Vantrel.Content.Build;

/// <summary>Turns all sources of one extension that lie in one archive's folder into assets.</summary>
public interface ISourceKind
{
    string Extension { get; }

    /// <summary>Built-in resources of this kind are asked for by their path in "app", not by name alone.</summary>
    bool IsNamedByPath { get; }

    /// <exception cref="ContentException">A source is wrong.</exception>
    IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files);
}
