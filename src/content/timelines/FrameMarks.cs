/*
 * Turns the frame part of a line into frame numbers, either plain ones or ones counted from named
 * marks. Follow fills the marks from the events of one motion and places them on the frames of the
 * level; Read and ReadOne then look names up there through ReadMark. What a name yields hence
 * depends on the motion followed last, and after a Follow without a motion only plain numbers can
 * be read. Text that can't be read ends in a FormatException.
 */
using System.Text.RegularExpressions;
using Ovrane.Timeline;
using Vantrel.Skeletal;

namespace Vantrel.Content.Timelines;

/// <summary>
/// Frames as numbers, or by the events of the motion that plays, so that a skill keeps in step with its figure:
/// "12", "10,18", "20..60/10", "hit" (each one), "hit2", "end-6".
/// </summary>
sealed partial class FrameMarks
{
    const string End = "end", Done = "done";

    readonly List<(string Name, int Frame)> marks = [];

    public static int LengthOf(SkeletonAnimation motion) => ToFrame(motion.Duration);

    /// <summary>Where what the motion does is done, and only its pose goes on; else 0.</summary>
    public static int DoneIn(SkeletonAnimation motion) =>
        motion.Events.FirstOrDefault(static mark => mark.Name == Done) is { } mark ? ToFrame(mark.Time) : 0;

    /// <summary>The marks are this motion's from now on.</summary>
    public void Follow(TLMotionClip clip, SkeletonAnimation? motion)
    {
        marks.Clear();
        if (motion == null) return;
        var last = clip.endFrame > 0 ? clip.endFrame : LengthOf(motion);
        // Events outside the played part are dropped and the rest are shifted: with start 100,
        // startFrame 10 and an event at frame 25, the mark is 115. Their order here is what the 2
        // in hit2 counts by.
        foreach (var mark in motion.Events)
            if (ToFrame(mark.Time) is var frame && frame >= clip.startFrame && frame <= last)
                marks.Add((mark.Name, clip.start + frame - clip.startFrame));
        // The end is a mark like the others, so end-6 needs no case of its own. With a len of 0 or
        // 1 the played part of the motion gives it instead.
        marks.Add((End, clip.start + (clip.len > 1 ? clip.len : last - clip.startFrame)));
    }

    /// <exception cref="FormatException">With what is wrong.</exception>
    public List<int> Read(string text)
    {
        var frames = new List<int>();
        foreach (var piece in text.Split(','))
        {
            if (Series().Match(piece) is not { Success: true, Groups: var series })
            {
                frames.AddRange(ReadMark(piece));
                continue;
            }
            var last = ReadOne(series[2].Value);
            var step = Number(series[3]);
            // The last frame is included only if a step lands on it: 20..60/10 ends at 60, and so
            // does 20..65/10. The pattern refuses a step of 0, with which this loop would not end.
            for (var frame = ReadOne(series[1].Value); frame <= last; frame += step) frames.Add(frame);
        }
        if (frames.Count == 0) throw new FormatException($"\"{text}\" holds no frame");
        return frames.Min() >= 0 ? frames : throw new FormatException($"\"{text}\" lies before the start");
    }

    public int ReadOne(string text) =>
        ReadMark(text) is [var only] ? only : throw new FormatException($"\"{text}\" is more than one frame");

    List<int> ReadMark(string text)
    {
        if (int.TryParse(text, out var number)) return [number];
        if (Mark().Match(text) is not { Success: true, Groups: var parts })
            throw new FormatException($"expected a frame such as 12, hit or end-6, found \"{text}\"");
        var frames = marks.Where(mark => mark.Name == parts[1].Value).Select(mark => mark.Frame + Number(parts[3]));
        if (parts[2].Success) frames = frames.Skip(Number(parts[2]) - 1).Take(1);
        return frames.ToList() is [_, ..] found ? found
            : throw new FormatException($"the motion above has no \"{parts[1]}{parts[2]}\"; is a figure named?");
    }

    static int Number(Group group) => group.Success ? int.Parse(group.Value) : 0;

    /// <summary>
    /// Rounds, since a time stored as a float may fall just short of its frame and a plain cast
    /// would give the one before.
    /// </summary>
    static int ToFrame(float seconds) => (int)MathF.Round(seconds * TLUtil.FramesPerSecond);

    [GeneratedRegex(@"^([a-z]+)([1-9]\d?)?([+-]\d{1,4})?$")]
    private static partial Regex Mark();

    [GeneratedRegex(@"^(.+)\.\.(.+)/([1-9]\d{0,3})$")]
    private static partial Regex Series();
}
