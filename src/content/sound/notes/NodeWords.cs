using Vantrel.Templates;

namespace Vantrel.Content.Sound;

static class NodeWords
{
    /// <summary>A word's text without its quotes.</summary>
    /// <param name="otherwise">None for a word that has to be there.</param>
    public static string Text(this TemplateNode line, string name, string? otherwise = null)
    {
        var word = line.Words.Find(word => word.Name == name);
        return word.Name is null
            ? otherwise ?? throw line.Mistake($"{name}=… is missing")
            : TextValue.Unquote(word.Value);
    }
}
