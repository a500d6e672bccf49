using Vantrel.Templates;

namespace Vantrel.Content.Sound;

/// <summary>
/// A sound or a piece of music as text: "name tempo=120 length=64 loop=16", below it "phrases" with their
/// names, and instruments with what they play.
/// </summary>
public sealed class Score
{
    readonly TemplateNode node;
    float? level;

    Score(TemplateNode node)
    {
        this.node = node;
        Name = node.Name;
        foreach (var word in node.Words)
        {
            try
            {
                Set(word.Name, TextValue.Numbers(word.Value, 1, 1)[0]);
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        if (Loops && Length <= LoopStart) throw node.Mistake("a looping piece needs length=… in beats, after its loop");
        var phrases = new Phrases();
        foreach (var line in node.Children)
        {
            if (line.Name != "phrases") Tracks.Add(new Track(line, phrases));
            else foreach (var phrase in line.Children) phrases.Add(phrase.Name, phrase.Text("play"));
        }
    }

    public string Name { get; }
    /// <summary>Beats a minute.</summary>
    public float Tempo { get; private set; } = 120;
    /// <summary>In beats; 0 ends when everything has died away.</summary>
    public float Length { get; private set; }
    /// <summary>In beats: where a looping piece goes back to. Negative: it doesn't loop.</summary>
    public float LoopStart { get; private set; } = -1;
    /// <summary>In LUFS: of its loudest moment or, for what goes on and on, of the whole.</summary>
    public float Level => level ?? (Loops ? -22 : -19);
    /// <summary>Seconds by which players miss the beat.</summary>
    public float Ease { get; private set; }
    /// <summary>Seconds until the room is silent again.</summary>
    public float Room { get; private set; } = 1.6f;

    public bool Loops => LoopStart >= 0;

    public List<Track> Tracks { get; } = [];

    /// <param name="flatten">Writes out what a line starts from.</param>
    public static List<Score> Read(string text, string file, Func<TemplateNode, TemplateNode> flatten) =>
        TemplateText.Read(text, file).ConvertAll(node => new Score(flatten(node)));

    public ContentException Mistake(string text) => node.Mistake(text);

    void Set(string name, float value)
    {
        switch (name)
        {
            case "tempo": Tempo = value > 0 ? value : throw new FormatException("must be more than 0"); break;
            case "length": Length = value; break;
            case "loop": LoopStart = value; break;
            case "level": level = value; break;
            case "ease": Ease = value; break;
            case "room": Room = value; break;
            default: throw new FormatException("unknown word for a score");
        }
    }
}
