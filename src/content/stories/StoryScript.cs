using System.Globalization;

namespace Vantrel.Content.Stories;

/// <summary>
/// A story as lines. "cast ren 101 レン | Ren" introduces somebody; "ren: おはよう。 | Good morning." lets them speak, a line
/// that begins with ":" tells. Beside that: "bg ID", "music ID", "sound ID", "wait SECONDS", "fade in|out SECONDS",
/// "enter NAME X" (from the middle, in canvas units) and "leave NAME". Behind "|" stands the English text.
/// </summary>
public sealed class StoryScript(string file)
{
    readonly ScenarioWriter writer = new("ja", "en");
    readonly Dictionary<string, (int Id, string Japanese, string English)> cast = [];
    int line;

    /// <exception cref="ContentException">With the line that is wrong.</exception>
    public static byte[] Compile(string text, string file)
    {
        var script = new StoryScript(file);
        foreach (var line in text.Split('\n')) script.Read(line.Trim());
        script.writer.Add(ScenarioCode.End);
        return script.writer.ToFile();
    }

    void Read(string text)
    {
        line++;
        if (text.Length == 0 || text[0] == '#') return;
        var colon = text.IndexOf(':');
        if (colon >= 0 && !text.AsSpan(0, colon).Contains(' '))
        {
            Say(text[..colon], text[(colon + 1)..]);
            return;
        }
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words)
        {
            case ["cast", var name, var id, ..]:
                var (japanese, english) = Languages(string.Join(' ', words[3..]));
                cast[name] = ((int)Number(id), japanese, english);
                break;
            case ["bg", var id]: writer.Add(ScenarioCode.Background, (int)Number(id)); break;
            case ["music", var id]: writer.Add(ScenarioCode.Music, (int)Number(id), 0, 1f); break;
            case ["sound", var id]: writer.Add(ScenarioCode.Sound, (int)Number(id), 0, 1f); break;
            case ["wait", var seconds]: writer.Add(ScenarioCode.Wait, Number(seconds), 1); break;
            case ["fade", "in" or "out", var seconds]:
                writer.Add(ScenarioCode.Fade, words[1] == "in" ? 1 : 2, Number(seconds), "#000000FF");
                writer.Add(ScenarioCode.Run);
                break;
            case ["enter", var name, var x]:
                // Place, direction, face, shown at once, no way to walk, fading in, size.
                writer.Add(ScenarioCode.Figure, Find(name).Id, Number(x), 0f, Number(x) > 0 ? 0 : 1, 0, 1, 0f, 1, 0.3f,
                    1f);
                break;
            case ["leave", var name]: writer.Add(ScenarioCode.FigureLeaves, Find(name).Id, 0.3f); break;
            default: throw Mistake($"expected a command or \"name: text\", found \"{text}\"");
        }
    }

    void Say(string name, string text)
    {
        var speaker = name.Length > 0 ? Find(name) : default;
        var (japanese, english) = Languages(text);
        writer.Add(ScenarioCode.Text, new[] { (speaker.Japanese ?? "", japanese), (speaker.English ?? "", english) }, 0,
            0f, speaker.Id);
        writer.Add(ScenarioCode.Run);
    }

    (string Japanese, string English) Languages(string text) =>
        text.Split('|') is [var japanese, var english]
            ? (japanese.Trim(), english.Trim())
            : throw Mistake("expected a Japanese text, \"|\" and an English one");

    (int Id, string Japanese, string English) Find(string name) =>
        cast.TryGetValue(name, out var found)
            ? found
            : throw Mistake($"nobody is named \"{name}\": write \"cast {name} …\" first");

    float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Mistake($"expected a number, found \"{text}\"");

    ContentException Mistake(string message) => new(file, line, message);
}
