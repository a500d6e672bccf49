namespace Vantrel.Templates;

/// <summary>One component as written: its type's name and the members it sets.</summary>
public sealed class TemplatePart(string file, int line, string type)
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string Type { get; } = type;
    public List<TemplateWord> Members { get; } = [];

    public ContentException Mistake(string message) => new(File, Line, message);
}
