/*
 * Turns the outline of one animation into a SkeletonAnimation. Read walks the parts below the
 * animation's line: events go to ReadEvents, and the tracks of other parts to ReadTrack, which
 * picks the kind of timeline by the track's head. Names become indexes into the bone and slot
 * lists, and what doesn't fit is thrown as a mistake of its line or word.
 */
using Vantrel.Animation;
using Vantrel.Templates;

namespace Vantrel.Skeletal;

/// <summary>
/// Reads the lines of one animation: bones and slots by name with "rotate", "move", "scale", "color" and "show" below
/// them, and "event time=name" or "event time=name(text)".
/// </summary>
sealed class AnimationLines(List<BoneData> bones, List<SlotData> slots, Skin skin)
{
    /// <summary>
    /// Read adds to these three lists and doesn't empty them, so an instance serves one animation.
    /// </summary>
    readonly List<Timeline> timelines = [];
    readonly List<PictureTimeline> pictures = [];
    readonly List<SkeletonEvent> events = [];

    public SkeletonAnimation Read(OutlineLine line)
    {
        var length = 0f;
        foreach (var word in line.Words.Skip(2))
            length = word.Name == "length"
                ? word.ReadSeconds(word.Value)
                : throw word.Mistake($"expected length=seconds, found \"{word.Name}\"");
        foreach (var part in line.Lines)
        {
            if (part.Head == "event") ReadEvents(part);
            else foreach (var track in part.Lines) ReadTrack(part.Head, track);
        }
        // The written length is only a lower bound: length=1 with an event at 1.5 gives 1.5.
        foreach (var timeline in timelines) length = Math.Max(length, timeline.Parts[0].Length);
        foreach (var timeline in pictures) length = Math.Max(length, timeline.Keys[^1].Time);
        foreach (var mark in events) length = Math.Max(length, mark.Time);
        // The sort is stable, so events at the same time keep their written order.
        return new SkeletonAnimation(line.Name, length, [.. timelines], [.. pictures],
            [.. events.OrderBy(static mark => mark.Time)]);
    }

    void ReadEvents(OutlineLine line)
    {
        foreach (var word in line.Words.Skip(1))
        {
            var (name, text) = word.ReadCall();
            events.Add(new SkeletonEvent(word.ReadTime(), name, text ?? ""));
        }
    }

    /// <summary>
    /// The track's head decides whether the target is sought among bones or slots, so a bone and a
    /// slot may share a name.
    /// </summary>
    void ReadTrack(string target, OutlineLine line)
    {
        switch (line.Head)
        {
            case "rotate": Add(TimelineKind.Rotate, FindBone(target, line), line, 1); break;
            case "move": Add(TimelineKind.Move, FindBone(target, line), line, 2, 0.01f); break;
            case "scale": Add(TimelineKind.Scale, FindBone(target, line), line, 2); break;
            case "color": Add(TimelineKind.Color, FindSlot(target, line), line, 4); break;
            case "show": pictures.Add(ReadPictures(FindSlot(target, line), line)); break;
            default: throw line.Mistake($"expected rotate, move, scale, color or show, found \"{line.Head}\"");
        }
    }

    /// <param name="factor">From the written numbers to the kept ones.</param>
    void Add(TimelineKind kind, int target, OutlineLine line, int numbers, float factor = 1)
    {
        var parts = line.ReadCurves(1, value =>
        {
            // One number scales both axes: 2 becomes 2, 2. This has to come before the count is
            // checked.
            if (value.Length == 1 && kind == TimelineKind.Scale) value = [value[0], value[0]];
            if (value.Length != numbers)
                throw line.Mistake($"{line.Head} takes {numbers} numbers, found {value.Length}");
            // With move's factor of 0.01, a written 50 is kept as 0.5.
            for (var i = 0; i < value.Length; i++) value[i] *= factor;
            return value;
        });
        timelines.Add(new Timeline(kind, target, parts));
    }

    PictureTimeline ReadPictures(int slot, OutlineLine line)
    {
        var keys = line.Words.Skip(1).Select(word => (word.ReadTime(), ReadPicture(slot, word))).ToArray();
        // Read takes the last key for the length, so a line without keys must not pass.
        return keys.Length > 0 ? new PictureTimeline(slot, keys) : throw line.Mistake("expected time=picture");
    }

    /// <summary>Other skins may fill what the default one leaves open, so the slot's own name always stands.</summary>
    string? ReadPicture(int slot, TemplateWord word)
    {
        // Tested first, so "none" gives a key without a picture whatever the skin holds.
        if (word.Value == "none") return null;
        return word.Value == slots[slot].Name || skin.Find(slot, word.Value) is not null
            ? word.Value
            : throw word.Mistake($"slot {slots[slot].Name} has no picture \"{word.Value}\"");
    }

    /// <summary>
    /// The first bone of that name counts. Its index is what the timeline keeps, so it holds only
    /// for this order of the list.
    /// </summary>
    int FindBone(string name, OutlineLine line) =>
        bones.FindIndex(bone => bone.Name == name) is >= 0 and var index
            ? index
            : throw line.Mistake($"no bone \"{name}\"");

    int FindSlot(string name, OutlineLine line) =>
        slots.FindIndex(slot => slot.Name == name) is >= 0 and var index
            ? index
            : throw line.Mistake($"no slot \"{name}\"");
}
