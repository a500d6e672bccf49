/*
 * Mixes the values of clips and writes them to the objects under a root. Add samples a clip's
 * curves into the PoseValues that Bind found for its tracks, and Apply writes each touched value
 * once, then forgets the touches. Tracks that key the same parts of the same property share one
 * PoseValue, which is where clips blend.
 */
namespace Vantrel.Animation;

/// <summary>
/// Brings the values of clips to an object and those below it: first <see cref="Add"/> for each clip, then
/// <see cref="Apply"/>.
/// </summary>
sealed class Pose(SceneObject root)
{
    /// <summary>
    /// One entry for each track, in the same order; null stands for a target that wasn't found, and
    /// Add skips it.
    /// </summary>
    readonly Dictionary<AnimationClip, PoseValue?[]> bound = [];
    /// <summary>
    /// The key includes first part and count, so "at" and "at.x" don't blend: Apply writes them in
    /// the order they were touched.
    /// </summary>
    readonly Dictionary<(object, ClipProperty, int, int), PoseValue> values = [];
    readonly List<PoseValue> touched = [];

    /// <summary>Looks again for what was missing or has been destroyed since.</summary>
    public void Refresh(AnimationClip clip)
    {
        // Only drops the binding; the next Add binds the whole clip anew.
        if (!bound.TryGetValue(clip, out var targets)) return;
        foreach (var target in targets)
            if (target is null or { IsGone: true })
            {
                bound.Remove(clip);
                return;
            }
    }

    public void Add(AnimationClip clip, float time, float weight = 1, int layer = 0)
    {
        // PoseValue reads a weight of 0 as nothing added yet and divides by the sum: 10 at weight
        // 1 and 20 at weight 3 give 17.5.
        if (weight <= 0) return;
        if (!bound.TryGetValue(clip, out var targets)) bound[clip] = targets = Bind(clip);
        for (var i = 0; i < targets.Length; i++)
        {
            if (targets[i] is not { } target) continue;
            var parts = clip.Tracks[i].Parts;
            var value = new Vector4();
            // Counts from the track's First: for "at.y", value[0] holds y, and PoseValue shifts it
            // into place.
            for (var part = 0; part < parts.Length; part++) value[part] = parts[part].Evaluate(time);
            if (target.Add(value, weight, layer)) touched.Add(target);
        }
    }

    public void Apply()
    {
        foreach (var value in touched) value.Apply();
        touched.Clear();
    }

    PoseValue?[] Bind(AnimationClip clip)
    {
        var targets = new PoseValue?[clip.Tracks.Length];
        for (var i = 0; i < targets.Length; i++)
        {
            var track = clip.Tracks[i];
            targets[i] = Bind(track);
            if (targets[i] is null)
                Log.Once(
                    $"{root.Path}: clip {clip.Name} finds nothing for \"{track.Path}\" {track.Component}.{track.Member}.");
        }
        return targets;
    }

    PoseValue? Bind(ClipTrack track)
    {
        if (root.FindBelow(track.Path) is not { } owner) return null;
        var (target, member) = track.Component.Length == 0
            ? FindOwn(owner, track.Member)
            : (FindComponent(owner, track.Component), track.Member);
        // The target is null for "size" or "pivot" on an object without a UIRect.
        if (target is null || ClipProperties.Find(target.GetType(), member) is not { } property) return null;
        var key = (target, property, track.First, track.Parts.Length);
        if (!values.TryGetValue(key, out var value))
            values[key] = value = new PoseValue(target, property, track.First, track.Parts.Length);
        return value;
    }

    static (object?, string) FindOwn(SceneObject owner, string word) => word switch
    {
        "active" => (owner, nameof(SceneObject.Active)),
        "at" when owner.Transform is UIRect rect => (rect, nameof(UIRect.AnchoredPosition3D)),
        "at" => (owner.Transform, nameof(Transform.LocalPosition)),
        "scale" => (owner.Transform, nameof(Transform.LocalScale)),
        "rotate" => (owner.Transform, nameof(Transform.LocalAngles)),
        "size" => (owner.Transform as UIRect, nameof(UIRect.SizeDelta)),
        _ => (owner.Transform as UIRect, nameof(UIRect.Pivot)),
    };

    static Component? FindComponent(SceneObject owner, string name)
    {
        // Base class names match too, and the first fitting component wins.
        foreach (var component in owner.Components)
            for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
                if (type.Name == name) return component;
        return null;
    }
}
