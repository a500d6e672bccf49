/*
 * Hands one archive's build the drawings, figures, templates, palette and fonts of the shared
 * world. Lookups go through Use, which notes the file behind a value and returns the value
 * unchanged, so asking for something is what makes it a dependency. Painter receives the same
 * lookups as callbacks, so what it fetches through them while painting is noted as well. Both
 * dictionaries are concurrent because drawings are painted on several threads at once.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Content.Figures;
using Vantrel.Content.Sheets;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>
/// What one archive takes from the world. It keeps account, so that a change rebuilds just whom it concerns.
/// </summary>
public sealed class BuildScope
{
    readonly World world;
    readonly ConcurrentDictionary<string, SKTypeface> fonts = new();
    /// <summary>
    /// Serves as a set: only the keys count, and the value is always true.
    /// </summary>
    readonly ConcurrentDictionary<SourceFile, bool> used = new();

    public BuildScope(World world)
    {
        this.world = world;
        Painter = new Painter(world.Palette, FindDrawing, name => FindFigure(name)?.Data, FindFont);
    }

    public CompiledSheets Master => world.Master;

    public Painter Painter { get; }

    public Palette Palette => Use(world.PaletteFile, world.Palette);

    /// <summary>Beyond the archive's own files.</summary>
    public IEnumerable<SourceFile> Used => used.Keys;

    /// <summary>With everything written out that it starts from.</summary>
    public TemplateNode Flatten(TemplateNode node) => TemplateMerge.Flatten(node, name =>
        world.FindTemplate(Path.GetExtension(node.File), name) is { } found ? Use(found.File, found.Node) : null);

    public FigureSource FigureOf(SourceFile file) => Use(world.Figures.Of(file));

    public FigureSource? FindFigure(string name) => world.Figures.Find(name) is { } found ? Use(found) : null;

    FigureSource Use(FigureSource figure)
    {
        // A figure can come from several files, and a change to one of them must count, so all are
        // noted.
        foreach (var file in figure.Sources) Use(file, file);
        return figure;
    }

    Drawing? FindDrawing(string name) => world.FindDrawing(name) is { } found ? Use(found.File, found.Drawing) : null;

    public T Use<T>(SourceFile file, T what)
    {
        used.TryAdd(file, true);
        return what;
    }

    /// <summary>
    /// Two threads that ask for a new name together may both run LoadFont; one result is kept and
    /// given to both.
    /// </summary>
    public SKTypeface FindFont(string name) => fonts.GetOrAdd(name, LoadFont);

    SKTypeface LoadFont(string name)
    {
        var file = world.Files.FirstOrDefault(file => file.Place == $"fonts/{name}.otf")
            ?? throw new ContentException($"fonts/{name}.otf", 0, "no such font");
        return SKTypeface.FromFile(Use(file, file.FullPath));
    }
}
