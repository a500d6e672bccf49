/*
 * Parses one written line into words, settings and texts, and gives typed access to them. ReadAll
 * creates the lines and hands each to a callback, which must ask for its settings before it
 * returns: each query notes the name, and what was not asked for is then an error. Mistake puts
 * file and line number on every complaint, so readers of stories and of the book throw through it.
 */
using System.Globalization;
using System.Numerics;

namespace Vantrel.Content.Stories;

/// <summary>
/// A line of a story or of the book: words, settings such as "time=0.4", and behind a colon its texts.
/// </summary>
sealed class StoryLine
{
    readonly string file;
    readonly int number;
    readonly Dictionary<string, string> settings = [];
    readonly HashSet<string> asked = [];
    readonly string? texts;

    StoryLine(string text, string file, int number)
    {
        this.file = file;
        this.number = number;
        GoesOn = text.EndsWith('&');
        // Only the first colon parts words from texts, so texts may hold colons themselves. "hero
        // stay=2: A | B" gives the word "hero", the setting stay as "2" and the text " A | B".
        var parts = text.TrimEnd('&').Split(':', 2);
        texts = parts.ElementAtOrDefault(1);
        var words = parts[0].Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .ToLookup(static word => word.Contains('='));
        Words = [.. words[false]];
        foreach (var setting in words[true].Select(static word => word.Split('=', 2)))
            settings[setting[0]] = setting[1];
    }

    public string[] Words { get; }
    public bool HasText => texts is not null;

    /// <summary>It ends in "&amp;": the next line begins along with it.</summary>
    public bool GoesOn { get; }

    /// <summary>Hands out the lines that say something, and refuses settings that nobody asked for.</summary>
    public static void ReadAll(string text, string file, Action<StoryLine> read)
    {
        // Empty lines and remarks are counted before they are skipped, so numbers in mistakes
        // match the file.
        foreach (var (index, written) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            if (written is "" or ['#', ..]) continue;
            var line = new StoryLine(written, file, index + 1);
            read(line);
            // Catches misspelt settings: "tme=1" would otherwise silently leave the usual time in
            // force.
            if (line.settings.Keys.Except(line.asked).FirstOrDefault() is { } odd)
                throw line.Mistake($"\"{odd}\" means nothing here");
        }
    }

    /// <summary>
    /// Doesn't count as asking. Whoever tests with this must still read the setting, or ReadAll
    /// refuses the line.
    /// </summary>
    public bool Has(string name) => settings.ContainsKey(name);

    public string Word(string name, string usual)
    {
        asked.Add(name);
        return settings.GetValueOrDefault(name, usual);
    }

    public float Number(string name, float usual) => Has(name) ? Parse(Word(name, "")) : usual;

    /// <summary>Missing numbers are 0.</summary>
    public Vector3 Point(string name)
    {
        // "at=1,2" gives (1, 2, 0). Numbers behind the third must parse too, but are dropped.
        var numbers = Word(name, "0").Split(',').Select(Parse).ToList();
        return new(numbers[0], numbers.ElementAtOrDefault(1), numbers.ElementAtOrDefault(2));
    }

    /// <summary>
    /// Ignores case. The usual value takes the same way through its name, so a missing setting
    /// parses back to it.
    /// </summary>
    public T Choice<T>(string name, T usual) where T : struct, Enum =>
        Enum.TryParse<T>(Word(name, usual.ToString()), ignoreCase: true, out var choice)
            ? choice
            : throw Mistake($"expected one of {string.Join(", ", Enum.GetNames<T>())} for \"{name}\"");

    /// <summary>As scenarios hold it: with its alpha.</summary>
    public string Color(string usual) => Word("color", usual).PadRight("#RRGGBBAA".Length, 'F');

    public float Parse(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var value)
        ? value
        : throw Mistake($"expected a number, found \"{text}\"");

    /// <summary>So many texts, parted by "||", each as "Japanese | English".</summary>
    public (string Japanese, string English)[] Texts(int count)
    {
        // Without a colon there is one empty part, which then fails for want of a "|". The pairs
        // are parted first, since "||" also contains the "|" within a pair.
        var all = (texts ?? "").Replace(@"\n", "\n").Split("||");
        if (all.Length != count) throw Mistake($"expected {count} texts, parted by \"||\"");
        return Array.ConvertAll(all,
            text => text.Split('|', StringSplitOptions.TrimEntries) is [var japanese, var english]
            ? (Checked(japanese), english)
            : throw Mistake("expected a Japanese text, \"|\" and an English one"));

        string Checked(string japanese) => japanese.Contains("！ ") || japanese.Contains("？ ")
            ? throw Mistake("a wide space stands after ！ and ？")
            : japanese;
    }

    public ContentException Mistake(string message) => new(file, number, message);
}
