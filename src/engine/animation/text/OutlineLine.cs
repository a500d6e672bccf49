using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>A line of words with the lines that stand deeper below it.</summary>
sealed class OutlineLine(string file, int number)
{
    public List<TemplateWord> Words { get; } = [];
    public List<OutlineLine> Lines { get; } = [];

    /// <summary>The first word says what the line is about.</summary>
    public string Head => Words[0].Name;

    /// <summary>The second word, when it has no value.</summary>
    public string Name => Words.Count > 1 && Words[1].Value.Length == 0
        ? Words[1].Name
        : throw Mistake($"expected a name after \"{Head}\"");

    public ContentException Mistake(string message) => new(file, number, message);
}
