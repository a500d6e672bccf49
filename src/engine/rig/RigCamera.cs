namespace Vantrel.Rig;

/// <summary>
/// A place to film from. The director shows the enabled one with the highest priority, the latest enabled among equals.
/// Without a target its own transform rules.
/// </summary>
public class RigCamera : Component
{
    static readonly List<RigCamera> enabled = [];

    BodyStage? body;
    AimStage? aim;
    bool isFresh = true;

    [Authored]
    public int Priority { get; set; } = 10;

    [Authored(Optional = true)]
    public Transform? LookAt { get; set; }

    [Authored(Optional = true)]
    public Transform? Follow { get; set; }

    [Authored("vertical, in degrees")]
    public float FieldOfView { get; set; } = 60;

    public BodyStage? Body => body != null ? body : body = Get<BodyStage>();

    public AimStage? Aim => aim != null ? aim : aim = Get<AimStage>();

    public RigPose Pose { get; private set; }

    /// <summary>Width by height of the picture, as the director last showed it.</summary>
    internal static float Aspect { get; set; } = 9 / 16f;

    /// <summary>Works out the pose now instead of in the director's step.</summary>
    public void UpdateNow(float seconds = 0)
    {
        Pose = Film(seconds, isFresh);
        isFresh = false;
        Transform.Position = Pose.Position;
        Transform.Rotation = Pose.Rotation;
    }

    /// <summary>How it would be turned at a place, to show a point where its aim wants it.</summary>
    public Quaternion TurnTo(Vector3 point, Vector3 from) =>
        Aim is { } aim ? aim.Turn(point - from, Transform.Rotation, FieldOfView, Aspect, 0, true) : Transform.Rotation;

    /// <param name="jump">It was just enabled: no damping.</param>
    protected virtual RigPose Film(float seconds, bool jump)
    {
        var position = Follow != null && Body is { } body ? body.Place(Follow, seconds, jump) : Transform.Position;
        var rotation = Transform.Rotation;
        if (LookAt == null) return new RigPose(position, rotation, FieldOfView, null);
        var point = LookAt.Position + (Aim is { } offset ? offset.TrackedOffset : Vector3.Zero);
        if (Aim is { } aim) rotation = aim.Turn(point - position, rotation, FieldOfView, Aspect, seconds, jump);
        return new RigPose(position, rotation, FieldOfView, point);
    }

    protected internal override void OnEnabled()
    {
        isFresh = true;
        enabled.Add(this);
    }

    protected internal override void OnDisabled() => enabled.Remove(this);

    internal static RigCamera? FindBest()
    {
        RigCamera? best = null;
        foreach (var camera in enabled)
            if (best is null || camera.Priority >= best.Priority) best = camera;
        return best;
    }

    internal static void Reset() => enabled.Clear();
}
