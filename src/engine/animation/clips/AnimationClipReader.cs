using System.Globalization;
using System.Text;
using Vantrel.Assets;
using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>
/// Reads clips. A top line names a clip; below it stand values as "what time=value …", calls as "call time=Method(argument) …",
/// and objects by path with the same again. Words before the keys say how values move: smooth, flat or step.
/// </summary>
public static class AnimationClipReader
{
    /// <summary>An archive holds each clip as a text of its own.</summary>
    public static AssetKind Kind { get; } = AssetKind.Beside("clip",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name)[0]);

    static readonly string[] ownWords = ["at", "scale", "rotate", "size", "pivot", "active"];

    /// <exception cref="ContentException">With the line and what was expected.</exception>
    public static List<AnimationClip> Read(string text, string fileName)
    {
        var clips = new List<AnimationClip>();
        foreach (var line in Outline.Read(text, fileName)) clips.Add(ReadClip(line));
        return clips;
    }

    /// <summary>The clips of a file as they go into archives: the names, and a text for each.</summary>
    public static IEnumerable<(string Name, string Text)> Split(string text, string fileName) => Outline.Split(text, fileName);

    static AnimationClip ReadClip(OutlineLine line)
    {
        float? length = null;
        var loops = false;
        foreach (var word in line.Words.Skip(1))
        {
            if (word is { Name: "loop", Value: "" }) loops = true;
            else if (word.Name == "length") length = ReadNumber(word, word.Value);
            else throw word.Mistake($"expected loop or length=seconds, found \"{word.Name}\"");
        }
        var tracks = new List<ClipTrack>();
        var calls = new List<ClipCall>();
        ReadLines(line, "", tracks, calls);
        var last = 0f;
        foreach (var track in tracks) last = Math.Max(last, track.Parts[0].Length);
        foreach (var call in calls) last = Math.Max(last, call.Time);
        if (length < last) throw line.Mistake($"the last key stands at {last.ToString(CultureInfo.InvariantCulture)}, behind the length");
        return new AnimationClip(line.Head, length ?? last, loops, [.. tracks], [.. calls.OrderBy(static call => call.Time)]);
    }

    static void ReadLines(OutlineLine parent, string path, List<ClipTrack> tracks, List<ClipCall> calls)
    {
        foreach (var line in parent.Lines)
        {
            if (line.Words.Count == 1)
            {
                ReadLines(line, path.Length == 0 ? line.Head : $"{path}/{line.Head}", tracks, calls);
                continue;
            }
            if (line.Lines.Count > 0) throw line.Lines[0].Mistake("expected no deeper line below values");
            if (line.Head != "call") tracks.Add(ReadTrack(line, path));
            else if (path.Length == 0) ReadCalls(line, calls);
            else throw line.Mistake("calls go to the animated object: write them right below the clip");
        }
    }

    static void ReadCalls(OutlineLine line, List<ClipCall> calls)
    {
        foreach (var word in line.Words.Skip(1))
        {
            var open = word.Value.IndexOf('(');
            if (word.Value.Length == 0 || (open >= 0 && !word.Value.EndsWith(')')))
                throw word.Mistake($"expected time=Method or time=Method(argument), found \"{word.Name}{(word.Value.Length > 0 ? "=" : "")}{word.Value}\"");
            calls.Add(open < 0
                ? new ClipCall(ReadTime(word), word.Value, null)
                : new ClipCall(ReadTime(word), word.Value[..open], TextValue.Unquote(word.Value[(open + 1)..^1])));
        }
    }

    static ClipTrack ReadTrack(OutlineLine line, string path)
    {
        var (component, member, first) = ReadTarget(line);
        var shape = CurveShape.Linear;
        var keys = new List<(float Time, float[] Value)>();
        foreach (var word in line.Words.Skip(1))
        {
            if (word.Value.Length == 0)
            {
                if (keys.Count > 0 || !Enum.TryParse(word.Name, true, out shape))
                    throw word.Mistake($"expected time=value, found \"{word.Name}\"");
                continue;
            }
            var (time, value) = (ReadTime(word), ReadValue(word));
            if (value.Length == 1 && component.Length == 0)
            {
                // As in templates: one number scales all axes, and turns about z.
                if (member == "scale" && first == 0) value = [value[0], value[0], value[0]];
                if (member == "rotate" && first == 0) value = [0, 0, value[0]];
            }
            if (keys.Count > 0 && time < keys[^1].Time) throw word.Mistake("expected a later time than the one before");
            if (keys.Count > 0 && value.Length != keys[0].Value.Length)
                throw word.Mistake($"expected {keys[0].Value.Length} numbers as in the first key, found {value.Length}");
            keys.Add((time, value));
        }
        if (keys.Count == 0) throw line.Mistake("expected at least one time=value");
        if (line.Words[^1].Value is "true" or "false") shape = CurveShape.Step;
        var parts = new Curve[keys[0].Value.Length];
        for (var i = 0; i < parts.Length; i++)
            parts[i] = Curve.Through(shape, keys.Select(key => (key.Time, key.Value[i])).ToArray());
        return new ClipTrack(path, component, member, first, parts);
    }

    /// <summary>"scale", "at.x", "Image.Color" or "Image.Color.a".</summary>
    static (string Component, string Member, int First) ReadTarget(OutlineLine line)
    {
        var names = line.Head.Split('.');
        var own = Array.IndexOf(ownWords, names[0]) >= 0;
        var used = own ? 1 : 2;
        if (names.Length < used || names.Length > used + 1)
            throw line.Mistake($"expected {string.Join(", ", ownWords)} or Component.Member, found \"{line.Head}\"");
        var first = names.Length == used ? 0 : names[^1] switch
        {
            "x" or "r" => 0,
            "y" or "g" => 1,
            "z" or "b" => 2,
            "w" or "a" => 3,
            var other => throw line.Mistake($"expected x, y, z or r, g, b, a, found \"{other}\""),
        };
        return own ? ("", names[0], first) : (names[0], names[1], first);
    }

    static float ReadTime(TemplateWord word) => ReadNumber(word, word.Name);

    static float ReadNumber(TemplateWord word, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= 0 ? number : throw word.Mistake($"expected seconds, found \"{text}\"");

    static float[] ReadValue(TemplateWord word)
    {
        if (word.Value is "true" or "false") return [word.Value == "true" ? 1 : 0];
        if (word.Value[0] == '#')
            return Color.TryParse(word.Value, out var color) ? [color.R, color.G, color.B, color.A] : throw word.Mistake($"expected a colour, found \"{word.Value}\"");
        try
        {
            return TextValue.Numbers(word.Value, 1, 4);
        }
        catch (FormatException fault)
        {
            throw word.Mistake(fault.Message);
        }
    }
}
