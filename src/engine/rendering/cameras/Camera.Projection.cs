namespace Vantrel.Rendering;

public sealed partial class Camera
{
    float aspect;

    [Authored("part of the target, 0 to 1")]
    public Rect Viewport { get; set; } = Rect.Unit;

    [Authored("no perspective")]
    public bool Orthographic { get; set; }

    [Authored("half the visible height in world units")]
    public float OrthographicSize { get; set; } = 5;

    [Authored("vertical, in degrees")]
    public float FieldOfView { get; set; } = 60;

    [Authored]
    public float Near { get; set; } = 0.3f;

    [Authored]
    public float Far { get; set; } = 1000;

    /// <summary>Width by height. Follows the viewport until it is set; 0 lets it follow again.</summary>
    public float Aspect
    {
        get => aspect > 0 ? aspect : PixelRect.Height > 0 ? PixelRect.Width / PixelRect.Height : 1;
        set => aspect = value;
    }

    /// <summary>The viewport in pixels of the target.</summary>
    public Rect PixelRect
    {
        get
        {
            var size = Target != null
                ? new Vector2(Target.Width, Target.Height)
                : new Vector2(Screen.Width, Screen.Height);
            return new Rect(Viewport.Min * size, Viewport.Size * size);
        }
    }

    /// <summary>From the world to the camera's space, scale left out.</summary>
    public Matrix4x4 View => Projections.View(Transform.Position, Transform.Rotation);

    public Matrix4x4 Projection => Orthographic
        ? Projections.Orthographic(OrthographicSize, Aspect, Near, Far)
        : Projections.Perspective(FieldOfView, Aspect, Near, Far);

    public Matrix4x4 ViewProjection => View * Projection;

    /// <summary>Along the forward axis; negative behind the camera.</summary>
    public float DistanceTo(Vector3 world) => Vector3.Dot(world - Transform.Position, Transform.Forward);

    /// <summary>Pixels from the bottom left, and the distance in front of the camera as z.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var view = WorldToViewport(world);
        var pixels = PixelRect;
        return new Vector3(pixels.Min + view.AsVector2() * pixels.Size, view.Z);
    }

    /// <summary>0 to 1 over the viewport, and the distance in front of the camera as z.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var local = Vector3.Transform(world, View);
        var half = HalfHeightAt(local.Z);
        if (half == 0) return new Vector3(0.5f, 0.5f, local.Z);
        return new Vector3(local.X / (half * Aspect) / 2 + 0.5f, local.Y / half / 2 + 0.5f, local.Z);
    }

    /// <summary>The point under a pixel, z in front of the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var pixels = PixelRect;
        if (pixels.Width == 0 || pixels.Height == 0) return Transform.Position;
        return ViewportToWorld(new Vector3((screen.AsVector2() - pixels.Min) / pixels.Size, screen.Z));
    }

    public Vector3 ViewportToWorld(Vector3 view)
    {
        var half = HalfHeightAt(view.Z);
        var local = new Vector3((view.X - 0.5f) * 2 * half * Aspect, (view.Y - 0.5f) * 2 * half, view.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    /// <summary>From the near plane through a pixel.</summary>
    public Ray ScreenToRay(Vector2 screen)
    {
        var near = ScreenToWorld(new Vector3(screen, Near));
        var direction = ScreenToWorld(new Vector3(screen, Near + 1)) - near;
        return new Ray(near, Vector3.Normalize(direction));
    }

    /// <summary>What the camera sees, as planes that face inwards.</summary>
    public Frustum Frustum => new(ViewProjection);

    float HalfHeightAt(float distance) => Orthographic
        ? OrthographicSize
        : MathF.Tan(FieldOfView * Angles.ToRadians / 2) * distance;
}
