/*
 * Turns the outline text of several files into named timelines. Read first gathers the forms of
 * all files, then makes one timeline for each remaining top line: a skill or timeline becomes a
 * single segment whose lines a LevelReader reads, a figure becomes one segment for each motion of
 * its skeleton. Skeletons come from the caller's findFigure, and a name it answers with null is
 * reported as a mistake of the line.
 */
using System.Numerics;
using Ovrane.Timeline;
using Vantrel.Animation;
using Vantrel.Skeletal;

namespace Vantrel.Content.Timelines;

/// <summary>Reads timelines from their short form, which world/archives/skill/README.md describes.</summary>
public static class TimelineSource
{
    const string Form = "form";
    /// <summary>
    /// Stands in the third component of siz, beside radius and height, and is not a size.
    /// </summary>
    const int UprightAxis = 1;

    sealed class TimelineHead
    {
        public string? figure;
        public int len;
    }

    sealed class FigureHead
    {
        public float radius, height;
    }

    /// <exception cref="ContentException">With the place of the mistake.</exception>
    public static List<(string Name, TLData Timeline)> Read(IEnumerable<(string Text, string File)> files,
        Func<string, SkeletonData?> findFigure)
    {
        var lines = files.SelectMany(static file => Outline.Read(file.Text, file.File)).ToList();
        // Forms are gathered before anything is read, so a line can use one that stands further
        // down or in another file. Their names must therefore differ across all files.
        var forms = new Dictionary<string, OutlineLine>();
        foreach (var line in lines.Where(static line => line.Head == Form))
            if (!forms.TryAdd(line.Name, line)) throw line.Mistake($"there is a form \"{line.Name}\" already");

        var made = new List<(string Name, TLData Timeline)>();
        foreach (var line in lines.Where(static line => line.Head != Form))
        {
            var (name, children) = line.Head switch
            {
                "skill" or "timeline" => (line.Name, [ReadSegment(line)]),
                "figure" => ($"{line.Name}_timeline", ReadFigure(line, FigureOf(line, line.Name))),
                _ => throw line.Mistake($"expected skill, timeline, figure or form, found \"{line.Head}\""),
            };
            // Checked on the final name: a figure wolf clashes with a timeline called
            // wolf_timeline.
            if (made.Exists(known => known.Name == name)) throw line.Mistake($"there is a timeline \"{name}\" already");
            made.Add((name, new TLData { childs = children }));
        }
        return made;

        SkeletonData FigureOf(OutlineLine line, string name) =>
            findFigure(name) ?? throw line.Mistake($"there is no skeleton \"{name}\"");

        TLBaseClip ReadSegment(OutlineLine line)
        {
            // The first two words are the kind and the name of the line, so settings begin at the
            // third.
            var head = ClipWords.Fill(new TimelineHead(), line.Words.Skip(2));
            var figure = head.figure == null ? null : FigureOf(line, head.figure);
            var segment = new TLBaseClip { type = TLClipType.Segment, id = (int)TimeLineId.Main, len = head.len };
            // Only a skill sets indexMode, which the reader hands on to its bullets and sounds and
            // to the levels below.
            new LevelReader(forms, figure, indexMode: line.Head == "skill").Read(line.Lines, segment);
            return segment;
        }
    }

    /// <summary>A child for each motion, with its length and the capsule at which the figure is hit.</summary>
    static TLBaseClip[] ReadFigure(OutlineLine line, SkeletonData skeleton)
    {
        var head = ClipWords.Fill(new FigureHead(), line.Words.Skip(2));
        if (head.radius <= 0 || head.height <= 0) throw line.Mistake("a figure needs its radius and height");
        if (line.Lines is [var below, ..]) throw below.Mistake("nothing stands below a figure");
        return [.. skeleton.Animations.Select(motion =>
        {
            // A motion that rounds to 0 frames still gets a segment of 1.
            var length = Math.Max(FrameMarks.LengthOf(motion), 1);
            // The position is the middle of the capsule: a height of 2 puts it at 1, so that it
            // stands on the ground. Both curves hold a single value set at frame 0.
            var capsule = new TLColliderClip
            {
                len = length,
                pos = TLVectorCurveHelper.CreateFromValue(0, new Vector3(0, head.height / 2, 0)),
                siz = TLVectorCurveHelper.CreateFromValue(0, new Vector3(head.radius, head.height, UprightAxis)),
            };
            return new TLBaseClip { type = TLClipType.Segment, name = motion.Name, len = length, childs = [capsule] };
        })];
    }
}
