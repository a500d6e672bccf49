namespace Vantrel.Rig;

/// <summary>
/// Moves its object to where the chosen rig camera films from, blending when the choice changes; a camera on the same
/// object takes the field of view too. The choice falls once a frame, whatever was switched in between.
/// </summary>
public sealed class RigDirector : Component
{
    static readonly List<RigDirector> running = [];

    readonly RigBlend blend = new();
    Camera? output;
    RigPose shown;

    /// <summary>How to pass between cameras; a cut without a matching rule.</summary>
    public IReadOnlyList<BlendRule> Blends { get; set; } = [];

    public RigCamera? ActiveCamera { get; private set; }

    /// <summary>None while a single camera is shown.</summary>
    public RigBlend? Blend => blend.IsOver ? null : blend;

    public Vector3 Position => Transform.Position;

    public Quaternion Rotation => Transform.Rotation;

    /// <summary>Set by a playing sequence.</summary>
    internal RigShot? Shot { get; set; }

    protected internal override void OnEnabled() => running.Add(this);

    protected internal override void OnDisabled() => running.Remove(this);

    internal static void StepAll()
    {
        for (var i = 0; i < running.Count; i++) Guard.Run(running[i], static c => ((RigDirector)c).Step(Time.Delta));
    }

    internal static void Reset() => running.Clear();

    void Step(float seconds)
    {
        if (output == null) output = Get<Camera>();
        if (output != null) RigCamera.Aspect = output.Aspect;
        if (Shot is { } shot && shot.First != null)
        {
            Show(Film(shot, seconds));
            return;
        }
        var camera = RigCamera.FindBest();
        if (camera == null) return;
        if (!ReferenceEquals(camera, ActiveCamera)) Choose(camera);
        else blend.Elapsed += seconds;
        camera.UpdateNow(seconds);
        Show(blend.IsOver
            ? camera.Pose
            : RigPose.Blend(blend.From, camera.Pose, blend.Style.Bend(blend.Elapsed / blend.Duration)));
    }

    RigPose Film(in RigShot shot, float seconds)
    {
        ActiveCamera = shot.First;
        blend.Elapsed = 0;
        blend.Duration = 0;
        shot.First.UpdateNow(seconds);
        if (shot.Second == null) return shot.First.Pose;
        shot.Second.UpdateNow(seconds);
        return RigPose.Blend(shot.First.Pose, shot.Second.Pose, shot.Share);
    }

    void Choose(RigCamera camera)
    {
        var rule = ActiveCamera is null ? default : BlendRule.Find(Blends, ActiveCamera.Name, camera.Name);
        ActiveCamera = camera;
        blend.From = shown;
        blend.Style = rule.Style;
        blend.Elapsed = 0;
        blend.Duration = rule.Style == BlendStyle.Cut ? 0 : rule.Seconds;
    }

    void Show(in RigPose pose)
    {
        shown = pose;
        Transform.Position = pose.Position;
        Transform.Rotation = pose.Rotation;
        if (output != null) output.FieldOfView = pose.FieldOfView;
    }
}

/// <summary>A running passage to another camera. Its duration may be changed on the way.</summary>
public sealed class RigBlend
{
    internal RigPose From;
    internal BlendStyle Style;

    public float Elapsed { get; internal set; }
    public float Duration { get; set; }

    internal bool IsOver => Elapsed >= Duration;
}
