/*
 * Turns the text of a sequence into a DirectorSequence. Outline.Read nests the lines by
 * indentation, ReadTrack makes a track from each top line, and ReadClip fills a clip from each
 * line directly below it. The first word of a top line picks the track class, which in turn fixes
 * the class of its clips. Nothing is kept between calls, and a FormatException from a lookup or a
 * value comes out as a mistake tied to its line or word.
 */
using System.Globalization;
using System.Text;
using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>
/// Reads sequences. A top line "Kind name" begins a track ("Animation stage", after the class AnimationTrack) and may
/// bind it with "to=path"; the lines below are its clips as "start-end member=value …".
/// </summary>
public static class SequenceReader
{
    public static AssetKind Kind { get; } = AssetKind.InFrame("sequence",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name, source.Find));

    /// <param name="findAsset">Gives the assets that clips name with "@"; none leaves them empty.</param>
    /// <exception cref="ContentException">With the line and what was expected.</exception>
    public static DirectorSequence Read(string text, string fileName,
        Func<string, Type, EngineObject?>? findAsset = null)
    {
        var tracks = Outline.Read(text, fileName).ConvertAll(line => ReadTrack(line, findAsset));
        var length = 0f;
        // Clips are ordered by start, not by end, so each one is looked at: 0-5 and 1-2 give a
        // length of 5. Without clips the length is 0.
        foreach (var track in tracks)
            foreach (var clip in track.Clips) length = Math.Max(length, clip.End);
        return new DirectorSequence(tracks, length);
    }

    static SequenceTrack ReadTrack(OutlineLine line, Func<string, Type, EngineObject?>? findAsset)
    {
        SequenceTrack track;
        try
        {
            track = (SequenceTrack)Activator.CreateInstance(NamedTypes<SequenceTrack>.Find(line.Head + "Track"))!;
        }
        catch (FormatException fault)
        {
            throw line.Mistake(fault.Message);
        }
        track.Name = line.Name;
        // The first two words are the kind and the name.
        foreach (var word in line.Words.Skip(2))
            track.BindingPath = word.Name == "to"
                ? TextValue.Unquote(word.Value)
                : throw word.Mistake($"expected to=path, found \"{word.Name}\"");
        // The clip is filled before Add sees it, because Add places it by its Start.
        foreach (var below in line.Lines) track.Add(ReadClip(below, track.CreateClip(), findAsset));
        return track;
    }

    static SequenceClip ReadClip(OutlineLine line, SequenceClip clip, Func<string, Type, EngineObject?>? findAsset)
    {
        var ends = line.Head.Split('-');
        // The head must split into exactly two parts, so negative numbers and exponents such as
        // 1e-3 are refused. As the end must exceed the start, Duration is above 0.
        if (ends.Length != 2 || !TrySeconds(ends[0], out var start) || !TrySeconds(ends[1], out var end)
            || end <= start)
            throw line.Mistake($"expected start-end in seconds, found \"{line.Head}\"");
        clip.Start = start;
        clip.End = end;
        foreach (var word in line.Words.Skip(1))
        {
            var member = AuthoredMembers.Find(clip.GetType(), word.Name)
                ?? throw word.Mistake($"{clip.GetType().Name} has no member {word.Name} for content");
            try
            {
                member.Set(clip,
                    TextValue.Parse(word.Value, member.Type,
                        (name, type) => findAsset?.Invoke(name.TrimStart('@'), type)));
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        return clip;
    }

    /// <summary>
    /// NaN fails the comparison and is refused like a negative number.
    /// </summary>
    static bool TrySeconds(string text, out float seconds) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out seconds) && seconds >= 0;
}
