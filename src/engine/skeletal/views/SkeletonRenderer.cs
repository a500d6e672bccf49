/*
 * Draws a figure in the world, with an optional rim behind it and a flash over it. Changes in the
 * figure or the rim only set isOld; Collect then rebuilds both meshes before it draws, so several
 * changes between two draws cost one rebuild. The meshes, the texture and isOld belong together:
 * Rebuild renews them all at once.
 */
namespace Vantrel.Skeletal;

/// <summary>Shows a figure in the world.</summary>
public sealed class SkeletonRenderer : Renderer, IFigureView
{
    readonly Mesh mesh = new(), rimMesh = new();
    bool isOld = true;
    Texture? texture;
    Color color = Color.White, rim = Color.Clear;

    /// <summary>In the world's units.</summary>
    const float RimWidth = 0.045f, Behind = 0.01f;

    /// <summary>Through a paler one the rim would be seen.</summary>
    const float Solid = 0.9f;

    public SkeletonRenderer() => Figure = new Figure(this, () => isOld = true);

    public Figure Figure { get; }

    [Authored("chosen at run time without one", Optional = true)]
    public SkeletonData? Data { get => Figure.Data; set => Figure.Data = value; }

    [Authored("empty for the default one", Optional = true)]
    public string Skin { get => Figure.Skin; set => Figure.Skin = value; }

    [Authored("whether the animation begins anew at its end")]
    public bool Loops { get => Figure.Loops; set => Figure.Loops = value; }

    [Authored("plays from the start", Optional = true)]
    public string Animation { get => Figure.Animation; set => Figure.Animation = value; }

    [Authored]
    public Color Color { get => color; set => color = value; }

    /// <summary>Draws the figure's shape in one colour, for its rim and its flash.</summary>
    [Authored("for its rim and its flash", Optional = true)]
    public Material? ShapeMaterial { get; set; }

    /// <summary>Around the whole figure, while it is solid.</summary>
    public Color Rim
    {
        get => rim;
        set
        {
            rim = value;
            // The rim mesh stays empty while the rim is clear, so a rim that becomes visible needs
            // a rebuild.
            isOld = true;
        }
    }

    /// <summary>Lies over the figure.</summary>
    public Color Flash { get; set; }

    float IFigureView.UnitScale => 1;

    public override Bounds LocalBounds
    {
        get
        {
            // Half the size is passed on: a skeleton 2 wide and 4 high gives (1, 2, 0). Without a
            // skeleton the bounds are zero.
            var bounds = Figure.Skeleton is { } skeleton ? skeleton.Bounds : default;
            return new Bounds(new(bounds.Center, 0), new(bounds.Size / 2, 0));
        }
    }

    public override void Collect(Camera camera, DrawList list)
    {
        if (!Figure.IsValid || color.A <= 0) return;
        // Must come before the test for an empty mesh, which would otherwise judge the last build.
        if (isOld) Rebuild();
        if (mesh.IndexCount == 0) return;
        var world = Transform.LocalToWorld;
        // At an alpha of 0.95 the rim is drawn, at 0.9 it no longer is.
        if (ShapeMaterial != null && Rim.A > 0 && color.A > Solid)
        {
            // A little behind the figure, which is sorted by its distance.
            var place = world * Matrix4x4.CreateTranslation(camera.Transform.Forward * Behind);
            Draw(rimMesh, place, list, texture, Rim, ShapeMaterial);
        }
        Draw(mesh, world, list, texture, color);
        if (ShapeMaterial != null && Flash.A > 0) Draw(mesh, world, list, texture, Flash, ShapeMaterial);
    }

    void Rebuild()
    {
        isOld = false;
        mesh.Clear();
        texture = Figure.Texture;
        // The vertices carry only the tints of the slots. Color is given to Draw instead, so
        // fading the figure needs no rebuild.
        Figure.Fill(mesh, Color.White, 1);
        mesh.Changed();
        rimMesh.Clear();
        if (ShapeMaterial != null && Rim.A > 0) Figure.Fill(rimMesh, Color.White, 1, RimWidth);
        rimMesh.Changed();
    }

    protected internal override void OnCreated() => Figure.Build();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Figure.Running.Add(Figure);
    }
}
