namespace Vantrel.Rendering;

/// <summary>
/// Draws what lies in front of it, along its +z, to the screen or into a texture. Cameras with a lower
/// <see cref="Depth"/> draw first.
/// </summary>
public sealed partial class Camera : Component
{
    float depth;

    [Authored("lower ones draw first")]
    public float Depth
    {
        get => depth;
        set
        {
            if (depth == value) return;
            depth = value;
            Cameras.OrderChanged();
        }
    }

    [Authored("bits of the layers it sees")]
    public int Mask { get; set; } = -1;

    [Authored]
    public ClearMode ClearMode { get; set; }

    [Authored]
    public Color ClearColor { get; set; } = Color.Black;

    [Authored("null for the screen", Optional = true)]
    public RenderTexture? Target { get; set; }

    /// <summary>The first active camera tagged "MainCamera".</summary>
    public static Camera? Main => Cameras.FindTagged("MainCamera");

    /// <summary>The active ones in drawing order.</summary>
    public static IReadOnlyList<Camera> Active => Cameras.Ordered;

    internal DrawList Items { get; } = new();

    public bool Sees(int layer) => (Mask & 1 << layer) != 0;

    /// <summary>Copies the picture it has drawn last; meant for the after-render calls.</summary>
    public void CopyPicture(RenderTexture into) => Graphics.Device?.CopyPicture(this, into);

    protected internal override void OnEnabled() => Cameras.Add(this);

    protected internal override void OnDisabled() => Cameras.Remove(this);
}

/// <summary>What a camera wipes from its part of the picture before it draws.</summary>
public enum ClearMode { Color, Depth, Nothing }
