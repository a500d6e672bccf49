/*
 * Draws one quad with a freely chosen texture and part of it; the texture is looked up when the
 * canvas collects, the part is built into the mesh.
 */
namespace Vantrel.UI;

/// <summary>Shows any texture, also one that cameras draw into.</summary>
public class RawImage : Graphic
{
    Texture? texture;
    Rect uv = Rect.Unit;

    [Authored(Optional = true)]
    public Texture? Texture
    {
        get => texture;
        set
        {
            if (ReferenceEquals(texture, value)) return;
            texture = value;
            // The mesh doesn't depend on the texture, so it stays.
            MarkMaterial();
        }
    }

    [Authored("the part shown, 0 to 1; more repeats")]
    public Rect UvRect
    {
        get => uv;
        set
        {
            if (uv == value) return;
            uv = value;
            MarkVertices();
        }
    }

    public override Texture? MainTexture => Texture;

    public override void SetNativeSize()
    {
        // Half the width of a 256 by 128 texture gives 128 by 128.
        if (Texture != null) SetSize(new Vector2(Texture.Width, Texture.Height) * UvRect.Size);
    }

    protected override void BuildMesh(Mesh mesh) => mesh.AddQuad(Owner.Rect.Rect, UvRect, Color);
}
