using Vantrel.Animation;

namespace Vantrel.Skeletal;

/// <summary>A named movement of a skeleton.</summary>
public sealed class SkeletonAnimation
{
    readonly HashSet<(TimelineKind, int)> keyed = [];

    internal SkeletonAnimation(string name, float duration, Timeline[] timelines, PictureTimeline[] pictures,
        SkeletonEvent[] events)
    {
        Name = name;
        Duration = duration;
        Timelines = timelines;
        Pictures = pictures;
        Events = events;
        foreach (var timeline in timelines) keyed.Add((timeline.Kind, timeline.Target));
    }

    /// <summary>Keys nothing: what a track mixes out to.</summary>
    internal static SkeletonAnimation Empty { get; } = new("", 0, [], [], []);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Duration { get; }

    /// <summary>In order of time.</summary>
    public IReadOnlyList<SkeletonEvent> Events { get; }

    internal Timeline[] Timelines { get; }
    internal PictureTimeline[] Pictures { get; }

    /// <param name="fadesTo">What this one gives way to by the weight; what that keys too is left to it.</param>
    internal void Apply(Bone[] bones, Slot[] slots, float time, float weight = 1, SkeletonAnimation? fadesTo = null)
    {
        foreach (var timeline in Timelines)
        {
            var share = fadesTo is not null && fadesTo.keyed.Contains((timeline.Kind, timeline.Target)) ? 1 : weight;
            if (timeline.Kind == TimelineKind.Color) Tint(slots[timeline.Target], timeline.Parts, time, share);
            else Move(bones[timeline.Target], timeline, time, share);
        }
        foreach (var timeline in Pictures) slots[timeline.Slot].Picture = timeline.Evaluate(time);
    }

    static void Move(Bone bone, Timeline timeline, float time, float share)
    {
        var x = timeline.Parts[0].Evaluate(time);
        if (timeline.Kind == TimelineKind.Rotate)
        {
            bone.Rotation += (bone.Data.Rotation + x - bone.Rotation) * share;
            return;
        }
        var value = new Vector2(x, timeline.Parts[1].Evaluate(time));
        if (timeline.Kind == TimelineKind.Move) bone.Position += (bone.Data.Position + value - bone.Position) * share;
        else bone.Scale += (bone.Data.Scale * value - bone.Scale) * share;
    }

    static void Tint(Slot slot, Curve[] parts, float time, float share)
    {
        var color = new Color(parts[0].Evaluate(time), parts[1].Evaluate(time), parts[2].Evaluate(time),
            parts[3].Evaluate(time));
        slot.Tint = Color.Lerp(slot.Tint, color, share);
    }
}

/// <summary>A mark in an animation that is told when its time is passed.</summary>
/// <param name="Text">Empty when the name says it all.</param>
public sealed record SkeletonEvent(float Time, string Name, string Text);
