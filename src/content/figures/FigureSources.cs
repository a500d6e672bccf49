using System.Collections.Concurrent;
using Vantrel.Content.Build;
using Vantrel.Skeletal;
using Vantrel.Templates;

namespace Vantrel.Content.Figures;

/// <summary>The skeletons of the world, each worked out once.</summary>
/// <param name="byName">None for a name that several archives give to skeletons of their own.</param>
public sealed class FigureSources(IReadOnlyDictionary<string, SourceFile?> byName, Func<string, bool> hasDrawing)
{
    readonly ConcurrentDictionary<SourceFile, Lazy<FigureSource>> known = new();

    /// <exception cref="ContentException">It can't be read.</exception>
    public FigureSource? Find(string name) => byName.GetValueOrDefault(name) is { } file ? Of(file) : null;

    /// <inheritdoc cref="Find"/>
    public FigureSource Of(SourceFile file) =>
        known.GetOrAdd(file, _ => new Lazy<FigureSource>(() => Make(file))).Value;

    FigureSource Make(SourceFile own)
    {
        var sources = new List<SourceFile>();
        var (text, data) = FigureBuilder.Build(Read(own),
            name => byName.GetValueOrDefault(name) is { } file ? Read(file) : null, hasDrawing);
        return new FigureSource(text, data, sources);

        List<TemplateNode> Read(SourceFile file)
        {
            sources.Add(file);
            return TemplateText.Read(file.Text, file.Place);
        }
    }
}

/// <summary>A skeleton in the form that the game reads.</summary>
/// <param name="Sources">Its own file first, then those that it starts from.</param>
public sealed record FigureSource(string Text, SkeletonData Data, IReadOnlyList<SourceFile> Sources);
