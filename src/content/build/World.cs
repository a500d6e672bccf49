using Vantrel.Content.Art;
using Vantrel.Content.Figures;
using Vantrel.Content.Sheets;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>The text sources as a whole: what one file may take from another.</summary>
public sealed class World
{
    readonly Dictionary<string, SourceFile> byPlace;
    readonly Dictionary<string, (Drawing Drawing, SourceFile File)> drawings = [];
    readonly Lazy<CompiledSheets> master;
    /// <summary>By extension and name: none for a name that several archives give to templates of their own.</summary>
    readonly Dictionary<(string, string), (TemplateNode Node, SourceFile File)?> templates = [];

    World(string folder, List<SourceFile> files, SourceFile palette)
    {
        Folder = folder;
        Files = files;
        PaletteFile = palette;
        Palette = Palette.Read(palette.Text, palette.Place);
        master = new(() => SheetCompiler.Read(Path.Combine(folder, "master")));
        byPlace = files.ToDictionary(static file => file.Place);
        Figures = new FigureSources(FindSkeletons(files), drawings.ContainsKey);
    }

    public string Folder { get; }
    public IReadOnlyList<SourceFile> Files { get; }
    public SourceFile PaletteFile { get; }
    public Palette Palette { get; }
    public FigureSources Figures { get; }

    /// <inheritdoc cref="SheetCompiler.Read"/>
    public CompiledSheets Master => master.Value;

    /// <exception cref="ContentException">A drawing or template can't be read, or two share a name.</exception>
    public static World Open(string folder)
    {
        var files = SourceFile.PathsIn(folder)
            .Where(static path => !path.EndsWith(".md", StringComparison.Ordinal)).Order(StringComparer.Ordinal)
            .Select(path => new SourceFile(folder, path)).ToList();
        var palette = files.Find(static file => file.Place == "palette.txt")
            ?? throw new ContentException("palette.txt", 0, "the world has no palette");
        var world = new World(folder, files, palette);
        foreach (var file in files)
        {
            if (file.Extension == DrawingKind.FileExtension)
                foreach (var drawing in Drawing.Read(file.Text, file.Place))
                    if (!world.drawings.TryAdd(drawing.Name, (drawing, file)))
                        throw drawing.Source.Mistake($"two drawings are named {drawing.Name}");
            if (file.Extension is TemplateKind.FileExtension or SoundKind.FileExtension)
                foreach (var node in TemplateText.Read(file.Text, file.Place)) world.Add(node, file);
        }
        return world;
    }

    static Dictionary<string, SourceFile?> FindSkeletons(List<SourceFile> files) =>
        files.Where(static file => file.Extension == SkeletonKind.FileExtension).GroupBy(static file => file.Stem)
            .ToDictionary(static group => group.Key, static group => group.Count() == 1 ? group.First() : null);

    void Add(TemplateNode node, SourceFile file)
    {
        var key = (file.Extension, node.Name);
        if (templates.TryAdd(key, (node, file))) return;
        if (templates[key] is { } other && other.File.Archive == file.Archive)
            throw node.Mistake($"two templates are named {node.Name}");
        templates[key] = null;
    }

    /// <summary>All master and served tables, or those of a name, in whatever folders they lie.</summary>
    public IEnumerable<TableSource> Tables(string? name = null) =>
        from file in Files
        where file.Extension == ".tsv" && (name is null || file.Stem == name)
        select new TableSource(file.FullPath);

    /// <summary>By its place relative to the world's folder.</summary>
    public SourceFile? Find(string place) => byPlace.GetValueOrDefault(place);

    public (Drawing Drawing, SourceFile File)? FindDrawing(string name) =>
        drawings.TryGetValue(name, out var found) ? found : null;

    /// <summary>Scores start from scores, templates and scenes from templates.</summary>
    public (TemplateNode Node, SourceFile File)? FindTemplate(string extension, string name) =>
        templates.GetValueOrDefault(
            (extension == SoundKind.FileExtension ? extension : TemplateKind.FileExtension, name));
}
