namespace Vantrel.UI;

/// <summary>
/// Draws the graphics below it, merged into few meshes that are kept until something on it changes. Below another
/// canvas it is drawn in that one's place among the siblings.
/// </summary>
public sealed partial class Canvas : Component
{
    Camera? camera;

    [Authored]
    public CanvasSpace Space { get; set; }

    /// <summary>Canvases below another one share its camera.</summary>
    [Authored("the main camera without one", Optional = true)]
    public Camera? Camera
    {
        get => Parent is { } parent ? parent.Camera : camera != null ? camera : Camera.Main;
        set => camera = value;
    }

    [Authored("canvas units over the screen; more where its shape differs")]
    public Vector2 ReferenceResolution { get; set; } = new(Screen.ReferenceWidth, Screen.ReferenceHeight);

    [Authored("in front of the camera")]
    public float PlaneDistance { get; set; } = 100;

    [Authored("empty for the default one", Optional = true)]
    public string SortingLayerName
    {
        get => SortingLayers.NameOf(SortingLayer);
        set => SortingLayer = SortingLayers.IdOf(value);
    }

    public int SortingLayer { get; set; }

    [Authored("within the sorting layer; higher ones draw later")]
    public int SortingOrder { get; set; }

    [Authored("sort by the own layer and order below another canvas, too")]
    public bool OverrideSorting { get; set; }

    /// <summary>The nearest canvas above; none for the topmost one.</summary>
    public Canvas? Parent { get; private set; }

    public Canvas Root => Parent is { } parent ? parent.Root : this;

    /// <summary>The one whose sorting layer and order count here.</summary>
    public Canvas Sorter => Parent is { } parent && !OverrideSorting ? parent.Sorter : this;

    /// <summary>Fills the camera's view: the reference size, made longer on one side where the shapes differ.</summary>
    void FitToCamera()
    {
        if (Parent is not null || Space != CanvasSpace.Screen || Transform is not UIRect rect) return;
        var view = Camera;
        var pixels = view != null ? view.PixelRect.Size : new Vector2(Screen.Width, Screen.Height);
        var scale = Math.Min(pixels.X / ReferenceResolution.X, pixels.Y / ReferenceResolution.Y);
        if (!(scale > 0)) return;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.SizeDelta = pixels / scale;
        if (view == null) return;
        var bottom = view.ViewportToWorld(new Vector3(0.5f, 0, PlaneDistance));
        var top = view.ViewportToWorld(new Vector3(0.5f, 1, PlaneDistance));
        rect.Position = (bottom + top) / 2;
        rect.Rotation = view.Transform.Rotation;
        rect.LocalScale = Angles.Divide(new Vector3(Vector3.Distance(bottom, top) / rect.Height),
            rect.Parent is { } above ? above.WorldScale : Vector3.One);
    }
}

public enum CanvasSpace
{
    /// <summary>Fills the view of its camera.</summary>
    Screen,
    /// <summary>Stands in the world like any other object; every camera that sees its layer draws it.</summary>
    World,
}
