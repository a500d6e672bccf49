namespace Tessary.UI;

/// <summary>
/// A sprite in the middle of its pivot, whatever that is. The shader gets its light and half transparency with the
/// vertices. What is changed shows with the next <see cref="RequireUpdate"/>.
/// </summary>
public class BattleUIImage : Graphic
{
    [Authored] protected Sprite? sourceImage;
    [Authored("draws with a copy of the material, which can have values of its own")] public bool useLocalMaterial;
    [Authored] public float intensity = 1;
    [Authored] public float halfTransparency;

    /// <summary>None unless asked for.</summary>
    protected Material? localMat;

    public Sprite? sprite { get => sourceImage; set => sourceImage = value; }

    public override Material MaterialForDrawing => localMat != null ? localMat : base.MaterialForDrawing;

    public override Texture? MainTexture => sourceImage != null ? sourceImage.Texture : null;

    public void RequireUpdate()
    {
        MarkVertices();
        MarkMaterial();
    }

    public override void SetNativeSize()
    {
        if (sourceImage != null) SetSize(sourceImage.Size);
    }

    /// <summary>Every frame: hands the material what it is to know.</summary>
    protected virtual void ApplyParam()
    {
        if (useLocalMaterial == (localMat != null)) return;
        localMat = useLocalMaterial ? new Material(base.MaterialForDrawing) : null;
        MarkMaterial();
    }

    protected override void OnUpdate() => ApplyParam();

    protected override void BuildMesh(Mesh mesh)
    {
        if (sourceImage == null)
        {
            base.BuildMesh(mesh);
            return;
        }
        var size = Owner.Rect.Size;
        mesh.AddQuad(new Rect(-size / 2, size), sourceImage.Uv, Color);
        foreach (ref var vertex in mesh.Vertices) vertex.Uv1 = new Vector2(intensity, halfTransparency);
    }
}
