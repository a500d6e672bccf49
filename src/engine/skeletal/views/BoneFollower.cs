/*
 * Moves this component's object to the place of a named bone each time FollowAll runs. Enabled
 * followers register themselves in one static list, which FollowAll walks, running each under
 * Guard. Follow reads the Bone property, which looks the bone up by name and remembers the result
 * together with the skeleton it came from, then turns the bone's place into world space through
 * the view's transform.
 */
namespace Vantrel.Skeletal;

/// <summary>Keeps its object on a bone of a figure, after all late-frame calls.</summary>
public sealed class BoneFollower : Component
{
    static readonly List<BoneFollower> running = [];

    Component? view;
    string boneName = "";
    Skeleton? known;
    Bone? bone;

    [Authored("a skeleton renderer or skeleton graphic", Optional = true)]
    public Component? Figure
    {
        get => view;
        set
        {
            view = value;
            // The kept bone belongs to the old figure's skeleton; with this cleared, the next read
            // of Bone that meets a skeleton searches again.
            known = null;
        }
    }

    [Authored(Optional = true)]
    public string BoneName
    {
        get => boneName;
        set
        {
            boneName = value;
            known = null;
        }
    }

    [Authored]
    public bool FollowsRotation { get; set; } = true;

    [Authored("otherwise it keeps its own depth")]
    public bool FollowsDepth { get; set; } = true;

    [Authored("takes the bone's own scale times the base scale")]
    public bool FollowsScale { get; set; }

    [Authored]
    public Vector3 BaseScale { get; set; } = Vector3.One;

    /// <summary>None while the figure isn't built or has no such bone.</summary>
    public Bone? Bone
    {
        get
        {
            var skeleton = view != null && view is IFigureView shown ? shown.Figure.Skeleton : null;
            // A failed search is kept as well, so a missing bone isn't sought anew each frame.
            if (ReferenceEquals(skeleton, known)) return bone;
            known = skeleton;
            bone = skeleton?.FindBone(boneName);
            if (skeleton is not null && bone is null && boneName.Length > 0)
                Log.Once($"{skeleton.Data.Name} has no bone \"{boneName}\".");
            return bone;
        }
    }

    protected internal override void OnEnabled() => running.Add(this);

    protected internal override void OnDisabled() => running.Remove(this);

    internal static void FollowAll()
    {
        for (var i = 0; i < running.Count; i++) Guard.Run(running[i], static c => ((BoneFollower)c).Follow());
    }

    internal static void Reset() => running.Clear();

    void Follow()
    {
        if (Bone is not { } target) return;
        var shown = (IFigureView)view!;
        var place = target.ToSkeleton;
        // At a UnitScale of 100, a bone at (1.5, 2) lies at (150, 200, 0) in the view's own space.
        var position = shown.Transform.ToWorld(new Vector3(place.Translation * shown.UnitScale, 0));
        Transform.Position = FollowsDepth ? position : position with { Z = Transform.Position.Z };
        // The angle is that of the bone's x axis, so its length has no effect: (0, 3) gives a
        // quarter turn.
        if (FollowsRotation)
            Transform.Rotation = shown.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ,
                MathF.Atan2(place.M12, place.M11));
        if (FollowsScale) Transform.LocalScale = BaseScale * new Vector3(target.LocalScale, 1);
    }
}
