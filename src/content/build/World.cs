using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>The text sources as a whole: what one file may take from another.</summary>
public sealed class World
{
    readonly Dictionary<string, Drawing> drawings = [];
    readonly Dictionary<string, TemplateNode> templates = [];
    readonly Dictionary<string, SKTypeface> fonts = [];

    World(string folder, List<SourceFile> files, Palette palette)
    {
        (Folder, Files) = (folder, files);
        Painter = new Painter(palette, drawings.GetValueOrDefault, FindFont);
    }

    public string Folder { get; }
    public IReadOnlyList<SourceFile> Files { get; }
    public Painter Painter { get; }

    /// <exception cref="ContentException">A drawing or template can't be read, or two share a name.</exception>
    public static World Open(string folder)
    {
        var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).Select(path => new SourceFile(folder, path)).ToList();
        var palette = files.Find(file => file.Place == "palette.txt") ?? throw new ContentException("palette.txt", 0, "the world has no palette");
        var world = new World(folder, files, Palette.Read(palette.Text, palette.Place));
        foreach (var file in files)
        {
            if (file.Extension == DrawingKind.FileExtension)
                foreach (var drawing in Drawing.Read(file.Text, file.Place))
                    if (!world.drawings.TryAdd(drawing.Name, drawing)) throw drawing.Source.Mistake($"two drawings are named {drawing.Name}");
            if (file.Extension == TemplateKind.FileExtension)
                foreach (var node in TemplateText.Read(file.Text, file.Place))
                    if (!world.templates.TryAdd(node.Name, node)) throw node.Mistake($"two templates are named {node.Name}");
        }
        return world;
    }

    /// <summary>With everything written out that it starts from.</summary>
    public TemplateNode Flatten(TemplateNode node) => TemplateMerge.Flatten(node, templates.GetValueOrDefault);

    SKTypeface FindFont(string name)
    {
        if (fonts.TryGetValue(name, out var known)) return known;
        var path = Path.Combine(Folder, "fonts", name + ".otf");
        return fonts[name] = SKTypeface.FromFile(path) ?? throw new ContentException(path, 0, "no such font");
    }
}
