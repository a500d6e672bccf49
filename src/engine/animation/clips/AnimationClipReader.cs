using System.Globalization;
using System.Text;

namespace Vantrel.Animation;

/// <summary>
/// Reads clips. A top line names a clip; below it stand values as "what time=value …", calls as "call
/// time=Method(argument) …", and objects by path with the same again. Words before the keys say how values move:
/// smooth, flat or step.
/// </summary>
public static class AnimationClipReader
{
    static readonly string[] ownWords = ["at", "scale", "rotate", "size", "pivot", "active"];

    /// <summary>An archive holds each clip as a text of its own.</summary>
    public static AssetKind Kind { get; } = AssetKind.Beside("clip",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name)[0]);

    /// <exception cref="ContentException">With the line and what was expected.</exception>
    public static List<AnimationClip> Read(string text, string fileName)
    {
        var clips = new List<AnimationClip>();
        foreach (var line in Outline.Read(text, fileName)) clips.Add(ReadClip(line));
        return clips;
    }

    /// <summary>
    /// The clips of a file as they go into archives, a text for each: named "file/clip", since many files have a clip
    /// "Default", or just as the file where the clip is.
    /// </summary>
    public static IEnumerable<(string Name, string Text)> Split(string text, string fileName)
    {
        var file = Path.GetFileNameWithoutExtension(fileName);
        return Outline.Split(text, fileName)
            .Select(part => (part.Name == file ? file : $"{file}/{part.Name}", part.Text));
    }

    static AnimationClip ReadClip(OutlineLine line)
    {
        float? length = null;
        var loops = false;
        foreach (var word in line.Words.Skip(1))
        {
            if (word is { Name: "loop", Value: "" }) loops = true;
            else if (word.Name == "length") length = word.ReadSeconds(word.Value);
            else throw word.Mistake($"expected loop or length=seconds, found \"{word.Name}\"");
        }
        var tracks = new List<ClipTrack>();
        var calls = new List<ClipCall>();
        ReadLines(line, "", tracks, calls);
        var last = 0f;
        foreach (var track in tracks) last = Math.Max(last, track.Parts[0].Length);
        foreach (var call in calls) last = Math.Max(last, call.Time);
        if (length < last)
            throw line.Mistake(
                $"the last key stands at {last.ToString(CultureInfo.InvariantCulture)}, behind the length");
        return new AnimationClip(line.Head, length ?? last, loops, [.. tracks],
            [.. calls.OrderBy(static call => call.Time)]);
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
            else if (path.Length > 0)
                throw line.Mistake("calls go to the animated object: write them right below the clip");
            else calls.AddRange(line.Words.Skip(1)
                .Select(static word => new ClipCall(word.ReadTime(), word.ReadCall().Name, word.ReadCall().Argument)));
        }
    }

    static ClipTrack ReadTrack(OutlineLine line, string path)
    {
        var (component, member, first) = ReadTarget(line);
        // As in templates: one number scales all axes, and turns about z.
        return new ClipTrack(path, component, member, first, line.ReadCurves(1, (component, member, first) switch
        {
            ("", "scale", 0) => static value => value.Length == 1 ? [value[0], value[0], value[0]] : value,
            ("", "rotate", 0) => static value => value.Length == 1 ? [0, 0, value[0]] : value,
            _ => null,
        }));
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
}
