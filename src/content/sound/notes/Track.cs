using Vantrel.Templates;

namespace Vantrel.Content.Sound;

/// <summary>
/// What one instrument plays, line after line. "notes play="c4 d#4/2 r c4+e4"": "r" rests, "+" joins, "!" is loud and
/// "?" soft. "chords play="D/3 A:c#" low=c3 every=0.5 steps="0 2 3 . 2 -"" plays the chords' tones by number, 0 for the
/// bass, "." for a rest, "-" to hold on; without steps all tones sound at once.
/// </summary>
public sealed class Track
{
    readonly Phrases phrases;
    float at;

    internal Track(TemplateNode node, Phrases phrases)
    {
        this.phrases = phrases;
        Instrument = Instrument.Read(node);
        foreach (var line in node.Children)
        {
            try
            {
                if (line.Name == "notes") AddNotes(line.Text("play"));
                else if (line.Name == "chords") AddChords(line);
                else throw line.Mistake("expected notes or chords");
            }
            catch (FormatException fault)
            {
                throw line.Mistake(fault.Message);
            }
        }
    }

    public Instrument Instrument { get; }

    public List<Note> Notes { get; } = [];

    void AddNotes(string text)
    {
        foreach (var (word, length) in phrases.Read(text))
        {
            foreach (var name in word.Trim('!', '?').Split('+'))
                if (name != "r") Notes.Add(new Note(at, length, Pitch.Read(name), LoudnessOf(word)));
            at += length;
        }
    }

    void AddChords(TemplateNode line)
    {
        var lowest = (int)Pitch.Read(line.Text("low", "c3"));
        var every = TextValue.Numbers(line.Text("every", "1"), 1, 1)[0];
        var steps = line.Text("steps", "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var step = 0;
        var next = at;
        foreach (var (name, length) in phrases.Read(line.Text("play")))
        {
            var chord = Chord.Read(name);
            if (steps.Length == 0)
                for (var i = 1; i <= chord.ToneCount; i++) Notes.Add(new Note(at, length, chord.Tone(i, lowest), 1));
            at += length;
            for (; steps.Length > 0 && next < at - 0.001f; next += every)
                AddStep(steps[step++ % steps.Length], chord, lowest, next, every);
        }
    }

    void AddStep(string step, Chord chord, int lowest, float start, float length)
    {
        if (step == ".") return;
        if (step == "-")
        {
            // Whatever began last goes on.
            for (var i = Notes.Count - 1; i >= 0 && Notes[i].Start == Notes[^1].Start; i--)
                Notes[i] = Notes[i] with { Length = start + length - Notes[i].Start };
            return;
        }
        foreach (var tone in step.Trim('!', '?').Split('+'))
            Notes.Add(new Note(start, length, chord.Tone(int.Parse(tone), lowest), LoudnessOf(step)));
    }

    static float LoudnessOf(string word) => word.Contains('!') ? 1.25f : word.Contains('?') ? 0.65f : 1;
}

/// <summary>Start and length in beats, pitch in half tones with 69 = 440 Hz.</summary>
public record struct Note(float Start, float Length, float Pitch, float Loudness);
