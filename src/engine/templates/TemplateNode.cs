namespace Vantrel.Templates;

/// <summary>One object of a template source, with the words as written.</summary>
public sealed class TemplateNode(string file, int line, string name)
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string Name { get; set; } = name;

    /// <summary>The template that this one starts from; lines here change or add to it.</summary>
    public string? Base { get; set; }

    /// <summary>Placement and switches: "off", "fill", "size=640,420" …</summary>
    public List<TemplateWord> Words { get; } = [];
    public List<TemplatePart> Parts { get; } = [];
    public List<TemplateNode> Children { get; } = [];

    public ContentException Mistake(string message) => new(File, Line, message);
}
