/*
 * Replaces the figures of a dying unit by one flat picture and dissolves it. Create moves the
 * figures to the capture layer, points two cameras at them and puts the quad where the unit
 * stands. When that frame is drawn, CaptureComplete hides the unit, reads the alpha map and starts
 * the show; UpdateMe advances it until it returns true, and Clear lets go of the textures and the
 * unit. After that another Create may follow. The cameras come from Init and are shared between
 * controllers, so one capture has to be completed before the next begins.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Common;

/// <summary>The picture of a fallen enemy. It takes the figure's place and dissolves.</summary>
public sealed partial class DieController : Billboard
{
    const int LargestPicture = 1024, SmallestMap = 8, LargestMap = 16;
    const float WidestView = 50.726f;

    /// <summary>
    /// Over this distance the picture grows by its own size when it is moved to where the unit stands.
    /// </summary>
    const float GrowthDistance = 40.926f;

    static readonly int progressId = ShaderProperty.Id("_Progress"), directionId = ShaderProperty.Id("_ShaderParam");

    [Authored("shows the picture")] public MeshRenderer quad;
    [Authored("the monsters' death pattern that it serves")] public int DieType;
    [Authored("frames of dissolving")] public int Duration = 120;
    [Authored("frames until it is over")] public int TotalDuration = 120;
    [Authored("degrees")] public float DissolveRotation;
    [Authored("mirrored for units that face right")] public bool UseDirection;
    [Authored("played along", Optional = true)] public ClipPlayer? animation;

    /// <summary>
    /// Set by Create and null again after Clear. CaptureComplete and the sparks need it in between.
    /// </summary>
    public IDyingUnit? owner;

    Camera CaptureCamera, SmallCaptureCamera;
    IDieControlHost manager;
    RenderTexture? texture, smallTexture;
    DirectionType direction;
    int layer, elapsed;

    /// <summary>1 to 7, by the unit's girth.</summary>
    float unitScale;

    /// <summary>The picture is taken and shows.</summary>
    public bool IsStarted { get; private set; }

    public void Init(IDieControlHost host, Camera camera, Camera smallCamera)
    {
        manager = host;
        CaptureCamera = camera;
        SmallCaptureCamera = smallCamera;
        // Also switches the object off, so that nothing shows before Create.
        Clear();
        if (OneShotEffectID != 0) host.PrepareEffect(OneShotEffectID);
    }

    /// <summary>Aims the cameras at the figures; they take the picture when this frame is drawn.</summary>
    public void Create(IDyingUnit unit, DirectionType dir, int layer, IReadOnlyList<RindlePlayer> players)
    {
        owner = unit;
        this.layer = layer;
        direction = dir;
        elapsed = 0;
        IsStarted = false;
        // A radius of 3 gives 2.1, which turns 7 sparks into 14 when they increase by size.
        unitScale = Math.Clamp(unit.Collision.Radius * 0.7f, 1, 7);
        var main = manager.GetMainCamera(layer);
        var (centre, halfSize, pixels) = Measure(players, main, unit.GetTransPosition());
        var facing = players.Count > 0
            ? players[0].Controller.GetMeshRenderer().Transform.Rotation
            : main.Transform.Rotation;
        var forward = Vector3.Transform(Vector3.UnitZ, facing);
        // How far the unit stands behind the middle of its figures, along the line of sight;
        // negative when it is nearer.
        var depth = Vector3.Dot(unit.GetTransPosition() - centre, forward);
        // 300 pixels give a picture of 512 and a small one of 32. The small one reaches its lower
        // limit of 8 at a picture of 128.
        var size = Math.Min(CalcPOTSize((int)MathF.Ceiling(pixels)), LargestPicture);
        var smallSize = Math.Max(SmallestMap, size >> 4);
        texture = new RenderTexture(size, size);
        smallTexture = new RenderTexture(smallSize, smallSize) { HasMips = true };

        var view = Math.Min(main.FieldOfView, WidestView);
        // From here the larger side just fills the square picture: a half size of 1 and a view of
        // 50.726 degrees give a distance of about 2.11.
        var place = centre - forward * (halfSize / MathF.Tan(view / 2 * Angles.ToRadians));
        // Both cameras get the same place, turn and view, so a cell of the small picture matches
        // the same spot on the quad.
        Aim(CaptureCamera, texture);
        Aim(SmallCaptureCamera, smallTexture);

        Owner.Active = true;
        SetUpMaterial();
        // With a half size of 1 and a depth of 4.0926 the side is 2.2 instead of 2.
        var side = 2 * halfSize * (1 + depth / GrowthDistance);
        quad.Transform.LocalScale = new Vector3(side, side, 1);
        Transform.Position = centre + forward * depth;
        Transform.Rotation = facing;
        Owner.SetLayer(layer, recursive: true);
        // Takes the figures away from the battle's cameras in the same frame in which the quad
        // begins to show them.
        foreach (var player in players) player.Controller.Owner.SetLayer(BattleLayers.Capture, recursive: true);

        void Aim(Camera camera, RenderTexture target)
        {
            camera.Transform.Position = place;
            camera.Transform.Rotation = facing;
            camera.Target = target;
            camera.FieldOfView = view;
            // Before the camera that shows the picture in the same frame.
            camera.Depth = main.Depth - 0.5f;
            camera.Owner.Active = true;
        }
    }

    public void CaptureComplete()
    {
        // Not before now, because the figures had to be visible to the capture cameras while the
        // frame was drawn.
        owner!.HideUnitToDie();
        // Frees the cameras for the next controller and lets go of the textures, which Clear will
        // destroy.
        CaptureCamera.Target = SmallCaptureCamera.Target = null;
        CaptureCamera.Owner.Active = SmallCaptureCamera.Owner.Active = false;
        ReadAlphaMap(smallTexture!);
        PrepareEffect();
        if (animation != null)
        {
            animation.Rewind();
            animation.Play();
        }
        IsStarted = true;
        Owner.SetLayer(layer, recursive: true);
    }

    /// <summary>A step of 1/60 s; true when it is over.</summary>
    public bool UpdateMe()
    {
        // The manager steps a controller from the moment it is active, which is before its picture
        // is taken.
        if (!IsStarted) return false;
        DrawEffect();
        // Falls from 1 to 0 over Duration: after 30 of 120 frames it is 0.75. With a longer
        // TotalDuration it runs on below 0.
        quad.Material.Set(progressId, 1 - ++elapsed / (float)Duration);
        return elapsed >= Math.Max(TotalDuration, Duration);
    }

    /// <summary>Clips may call it; the end comes by the frames alone.</summary>
    public void OnFinishAnimation() { }

    /// <summary>
    /// Can be called repeatedly and before any Create, since the textures are set to null once
    /// destroyed. Sparks still waiting stay in effEntries until the next PrepareEffect empties it.
    /// </summary>
    public void Clear()
    {
        if (texture != null) Destroy(texture);
        if (smallTexture != null) Destroy(smallTexture);
        texture = null;
        smallTexture = null;
        owner = null;
        Owner.Active = false;
    }

    /// <summary>The next power of two, 4096 at most.</summary>
    public static int CalcPOTSize(int val) => (int)BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(val, 1, 4096));

    /// <summary>
    /// A level halves the side, so from 64 to 16 it takes 2. A picture that is small enough already
    /// gives 0.
    /// </summary>
    public static int CalcMipLevel(int orgSize, int desiredSize)
    {
        var level = 0;
        while (orgSize >> level > desiredSize) level++;
        return level;
    }

    protected override void OnDestroyed() => Clear();

    /// <summary>
    /// The middle of the figures, and their larger side: half of it in the world, all of it on the screen.
    /// </summary>
    static (Vector3 Centre, float HalfSize, float Pixels) Measure(IReadOnlyList<RindlePlayer> players, Camera main,
        Vector3 fallback)
    {
        // Without figures the unit's own place is used, with a picture of one pixel.
        if (players.Count == 0) return (fallback, 1, 1);
        Bounds? box = null, screen = null;
        foreach (var player in players)
        {
            var renderer = player.Controller.GetMeshRenderer();
            // The scaled local extents give the figure's size in its own plane; the world bounds
            // lie along the axes and would grow with its tilt.
            var extents = Vector3.Abs(renderer.LocalBounds.Extents * renderer.Transform.WorldScale);
            var flat = new Bounds(renderer.Bounds.Center, extents with { Z = 0 });
            box = box?.Include(flat) ?? flat;
            var right = renderer.Transform.Right * extents.X;
            var up = renderer.Transform.Up * extents.Y;
            // The corners are projected one by one, because tilt and perspective can make any of
            // them the outermost on the screen.
            foreach (var corner in (ReadOnlySpan<Vector3>)[right + up, right - up, up - right, -right - up])
            {
                var point = main.WorldToScreen(flat.Center + corner);
                screen = screen?.Include(point) ?? new Bounds(point, Vector3.Zero);
            }
        }
        var half = box!.Value.Extents;
        var pixels = screen!.Value.Size;
        // The lower limit keeps a figure without extent from giving a quad of size 0 and a camera
        // right at the centre.
        return (box.Value.Center, Math.Max(Math.Max(half.X, half.Y), 0.01f), Math.Max(pixels.X, pixels.Y));
    }

    void SetUpMaterial()
    {
        var (sin, cos) = MathF.SinCos(DissolveRotation * Angles.ToRadians);
        var mirror = UseDirection && direction != DirectionType.Left ? -1 : 1;
        quad.Material.MainTexture = texture;
        quad.Material.Set(progressId, 1);
        // A rotation of two rows in four numbers, the first row negated to mirror it: 0 degrees
        // give (1, 0, 0, 1), or (−1, 0, 0, 1) when mirrored.
        quad.Material.Set(directionId, new Vector4(cos * mirror, sin * mirror, -sin, cos));
    }
}
