using System.Globalization;
using Vantrel.Templates;

namespace Vantrel.Content.Sound;

/// <summary>A note: start and length in beats, pitch in half tones with 69 = 440 Hz.</summary>
public readonly record struct Note(float Start, float Length, float Pitch, float Loudness);

/// <summary>
/// A sound or a piece of music as text. Below "name tempo=120 …" lie instruments, each with lines of notes:
/// "c4 d#4/2 r c4+e4+g4/4": pitch, octave, length in beats after "/" (the last one given goes on), "r" for a rest,
/// "+" joins a chord ("c4+e4+g4"), "!" for loud, "?" for soft; "x4 (…)" repeats.
/// </summary>
public sealed class Score
{
    const string Steps = "c d ef g a b"; // a place for each half tone

    public string Name { get; private init; } = "";
    public float Tempo { get; private init; } = 120;
    /// <summary>In beats; 0 ends after the last note.</summary>
    public float Length { get; private init; }
    /// <summary>In beats: where a looping piece goes back to. Negative: it doesn't loop.</summary>
    public float LoopStart { get; private init; } = -1;
    public List<(Instrument Instrument, List<Note> Notes)> Tracks { get; } = [];

    public static List<Score> Read(string text, string file) => TemplateText.Read(text, file).Select(Read).ToList();

    static Score Read(TemplateNode node)
    {
        float Word(string name, float otherwise)
        {
            var word = node.Words.Find(w => w.Name == name);
            return word.Name is null ? otherwise : TextValue.Numbers(word.Value, 1, 1)[0];
        }
        var score = new Score { Name = node.Name, Tempo = Word("tempo", 120), Length = Word("length", 0), LoopStart = Word("loop", -1) };
        if (score.LoopStart >= 0 && score.Length <= score.LoopStart) throw node.Mistake("a looping piece needs length=… in beats, after its loop");
        foreach (var track in node.Children)
        {
            var notes = new List<Note>();
            var at = 0f;
            foreach (var line in track.Children)
            {
                if (line.Name != "notes" || line.Words is not [{ Name: "play" } play]) throw line.Mistake("expected notes play=\"…\"");
                at = ReadNotes(TextValue.Unquote(play.Value), at, notes, line);
            }
            score.Tracks.Add((Instrument.Read(track), notes));
        }
        return score;
    }

    static float ReadNotes(string text, float at, List<Note> notes, TemplateNode line)
    {
        var length = 1f;
        foreach (var word in Unroll(text, line).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split('/');
            if (parts.Length == 2) length = float.Parse(parts[1], CultureInfo.InvariantCulture);
            var loudness = parts[0].Contains('!') ? 1.3f : parts[0].Contains('?') ? 0.6f : 1;
            foreach (var name in parts[0].Trim('!', '?').Split('+'))
                if (name != "r") notes.Add(new Note(at, length, PitchOf(name, line), loudness));
            at += length;
        }
        return at;
    }

    /// <summary>Writes out "x4 (…)".</summary>
    static string Unroll(string text, TemplateNode line)
    {
        while (text.IndexOf('(') is >= 0 and var open)
        {
            var close = text.IndexOf(')', open);
            var times = text.LastIndexOf('x', open);
            if (close < 0 || times < 0 || !int.TryParse(text.AsSpan(times + 1, open - times - 1), out var count))
                throw line.Mistake("expected a repeat such as \"x4 (c4 e4)\"");
            var inner = text[(open + 1)..close] + " ";
            text = text[..times] + string.Concat(Enumerable.Repeat(inner, count)) + text[(close + 1)..];
        }
        return text;
    }

    static float PitchOf(string name, TemplateNode line)
    {
        var step = name.Length > 0 ? Steps.IndexOf(name[0]) : -1;
        var sharp = name.Length > 1 && name[1] == '#' ? 1 : 0;
        if (step < 0 || name[0] == ' ' || !int.TryParse(name.AsSpan(1 + sharp), out var octave))
            throw line.Mistake($"expected a note such as c4 or f#3, found \"{name}\"");
        return 12 * (octave + 1) + step + sharp;
    }
}
