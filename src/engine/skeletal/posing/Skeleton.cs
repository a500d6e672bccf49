/*
 * Keeps the bones and slots of one figure and works out its pose only on demand. Changes merely
 * mark the pose old; the next reader calls Settle, which brings everything up to date in one go.
 * If a track is posing, Settle starts again from rest and lets the tracks write the bones and
 * slots. Otherwise the values last written stay, and only the bones' places and the slots'
 * attachments are renewed.
 */
namespace Vantrel.Skeletal;

/// <summary>
/// The pose of one figure. It is worked out when something reads it. Units are the world's; a canvas shows a hundred of
/// its own for each.
/// </summary>
public sealed class Skeleton
{
    readonly SkeletonTracks tracks;
    readonly Bone[] bones;
    readonly Slot[] slots;
    Skin? skin;
    Vector2 offset;
    bool flipX, flipY, isOld = true;

    internal Skeleton(SkeletonData data, SkeletonTracks tracks)
    {
        Data = data;
        this.tracks = tracks;
        bones = data.Bones.Select(bone => new Bone(this, bone)).ToArray();
        slots = data.Slots.Select(slot => new Slot(this, slot)).ToArray();
        // This only marks the pose old. The tracks are still being constructed at this point and
        // are not asked for a pose until the first read.
        SetToRest();
    }

    /// <summary>One without a view, to be posed by hand.</summary>
    public static Skeleton Of(SkeletonData data) => new SkeletonTracks(data).Skeleton;

    public SkeletonData Data { get; }
    public IReadOnlyList<Bone> Bones => bones;
    public IReadOnlyList<Slot> Slots => slots;

    /// <summary>Told when what it shows may have changed.</summary>
    internal event Action? Changed;

    public bool FlipX { get => flipX; set => Change(ref flipX, value); }
    public bool FlipY { get => flipY; set => Change(ref flipY, value); }

    /// <summary>Of the whole figure within its object.</summary>
    public Vector2 Offset { get => offset; set => Change(ref offset, value); }

    public Bone? FindBone(string name) => Data.FindBone(name) is >= 0 and var index ? bones[index] : null;

    public Slot? FindSlot(string name) => Data.FindSlot(name) is >= 0 and var index ? slots[index] : null;

    /// <summary>False, and told once, when there is no such skin.</summary>
    public bool SetSkin(string name)
    {
        var found = Data.FindSkin(name);
        if (found is null && !Data.IsPlaceholder) Log.Once($"{Data.Name} has no skin \"{name}\".");
        // An unknown name leaves the present skin on.
        if (found is not null) Change(ref skin, found);
        return found is not null;
    }

    public void SetToRest()
    {
        foreach (var bone in bones) bone.Rest();
        SetSlotsToRest();
    }

    public void SetSlotsToRest()
    {
        foreach (var slot in slots) slot.Rest();
        MarkOld();
    }

    /// <summary>Poses without tracks.</summary>
    public void Pose(SkeletonAnimation animation, float time, bool loops = false)
    {
        Settle();
        SetToRest();
        // With a duration of 2, time 5 shows second 1 when looping and second 2 otherwise. The
        // result lasts only while no track is posing, as Settle would begin from rest again.
        animation.Apply(bones, slots,
            loops && animation.Duration > 0 ? time % animation.Duration : Math.Min(time, animation.Duration));
    }

    /// <summary>Around what the slots show, in units.</summary>
    public Rect Bounds
    {
        get
        {
            Settle();
            var min = new Vector2(float.MaxValue);
            var max = new Vector2(float.MinValue);
            foreach (var slot in slots)
            {
                // Corners are worked out when a sprite is linked, so an attachment without one has
                // no extent to include.
                if (slot.Shown is not { Sprite: not null } shown) continue;
                var place = bones[slot.Data.Bone].Place;
                Include(Vector2.Transform(shown.Corner0, place), ref min, ref max);
                Include(Vector2.Transform(shown.Corner1, place), ref min, ref max);
                Include(Vector2.Transform(shown.Corner2, place), ref min, ref max);
                Include(Vector2.Transform(shown.Corner3, place), ref min, ref max);
            }
            // The limits start inside out; if no slot added a point they still are, and the bounds
            // are empty.
            return min.X > max.X ? default : new Rect(min, max - min);
        }
    }

    static void Include(Vector2 point, ref Vector2 min, ref Vector2 max)
    {
        min = Vector2.Min(min, point);
        max = Vector2.Max(max, point);
    }

    internal void MarkOld()
    {
        // Set before the event, so that a handler that reads the pose gets the new one.
        isOld = true;
        Changed?.Invoke();
    }

    internal void Settle()
    {
        if (!isOld) return;
        isOld = false;
        if (tracks.IsPosing)
        {
            // Animations move values from where they stand by a weight, so each pose must start at
            // rest. At half weight, a key 90 degrees from rest gives 45; starting from that 45
            // again would give 67.5.
            foreach (var bone in bones) bone.Rest();
            foreach (var slot in slots) slot.Rest();
            tracks.Pose(bones, slots);
        }
        // Only roots take the flip and offset directly; the other bones inherit them through their
        // parents. The flip mirrors about the figure's origin, before the offset is added.
        var whole = new Matrix3x2(flipX ? -1 : 1, 0, 0, flipY ? -1 : 1, offset.X, offset.Y);
        foreach (var bone in bones)
            bone.Place = bone.FromParent() * (bone.Data.Parent < 0 ? whole : bones[bone.Data.Parent].Place);
        // Comes after the posing, which decides the picture names looked up here.
        for (var i = 0; i < slots.Length; i++) slots[i].Dress(i, skin, Data.Skins[0]);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkOld();
    }
}
