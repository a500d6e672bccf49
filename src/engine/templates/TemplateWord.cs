namespace Vantrel.Templates;

/// <summary>"name" or "name=value", the value with its quotes and brackets.</summary>
public readonly record struct TemplateWord(string Name, string Value, string File, int Line)
{
    public ContentException Mistake(string message) => new(File, Line, message);
}
