namespace Vantrel.Skeletal;

/// <summary>Shows a figure in the world.</summary>
public sealed class SkeletonRenderer : Renderer, IFigureView
{
    readonly Mesh mesh = new();
    bool isOld = true;
    Texture? texture;
    Color color = Color.White;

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

    float IFigureView.UnitScale => 1;

    public override Bounds LocalBounds
    {
        get
        {
            var bounds = Figure.Skeleton is { } skeleton ? skeleton.Bounds : default;
            return new Bounds(new(bounds.Center, 0), new(bounds.Size / 2, 0));
        }
    }

    public override void Collect(Camera camera, DrawList list)
    {
        if (!Figure.IsValid || color.A <= 0) return;
        if (isOld) Rebuild();
        if (mesh.IndexCount > 0) Draw(mesh, Transform.LocalToWorld, list, texture, color);
    }

    void Rebuild()
    {
        isOld = false;
        mesh.Clear();
        texture = Figure.Texture;
        Figure.Fill(mesh, Color.White, 1);
        mesh.Changed();
    }

    protected internal override void OnCreated() => Figure.Build();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Figure.Running.Add(Figure);
    }
}
