namespace Vantrel.UI;

/// <summary>
/// Something that a canvas draws: a mesh in the units of its own rectangle. Setters mark what is out of date; it is
/// rebuilt at most once a frame, after layout.
/// </summary>
public abstract partial class Graphic : Component
{
    Color color = Color.White;
    Material? material;
    bool ignoresGroupAlpha;

    [Authored("multiplies the picture")]
    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            MarkVertices();
        }
    }

    [Authored("null for the default one", Optional = true)]
    public Material? Material
    {
        get => material;
        set
        {
            if (ReferenceEquals(material, value)) return;
            material = value;
            OnMaterialChanged();
        }
    }

    [Authored("catches touches, with an empty mesh too")]
    public bool RaycastTarget { get; set; } = true;

    [Authored("for graphics that are faded on their own")]
    public bool IgnoresGroupAlpha
    {
        get => ignoresGroupAlpha;
        set
        {
            if (ignoresGroupAlpha == value) return;
            ignoresGroupAlpha = value;
            MarkMaterial();
        }
    }

    /// <summary>Takes the place of the material's own main texture; null leaves that one.</summary>
    public virtual Texture? MainTexture => null;

    /// <summary>What the canvas draws with, by default the authored material.</summary>
    public virtual Material MaterialForDrawing => Material != null ? Material : Material.Plain;

    /// <summary>Gives the rectangle the size of the picture, where there is one.</summary>
    public virtual void SetNativeSize() { }

    /// <summary>Fills the cleared mesh: a plain quad over the rectangle unless overridden.</summary>
    protected virtual void BuildMesh(Mesh mesh) => mesh.AddQuad(Owner.Rect.Rect, Rect.Unit, Color);

    private protected virtual void OnMaterialChanged() => MarkMaterial();

    protected void SetSize(Vector2 size)
    {
        Owner.Rect.SetSize(0, size.X);
        Owner.Rect.SetSize(1, size.Y);
    }
}
