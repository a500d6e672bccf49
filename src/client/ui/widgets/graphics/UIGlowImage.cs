namespace Tessary.UI;

/// <summary>
/// The glow around a widget. It has the widget's sprite and a material of its own that lights the surroundings of the
/// shape; scaled up, it keeps the sprite's size and shows more around it.
/// </summary>
public class UIGlowImage : Graphic
{
    public enum ImageType { Simple = 0, Sliced = 1 }

    static readonly int ClipUVInt = ShaderProperty.Id("_ClipUV");
    static readonly int KnockedOutColorInt = ShaderProperty.Id("_KnockedOutColor");

    [Authored("inside the shape")] Color knockedOutColor = Color.White with { A = 0 };
    [Authored("the widget's shape", Optional = true)] Sprite? maskSprite;
    [Authored("copied for each glow", Optional = true)] Material? refMaterial;
    [Authored] ImageType imageType;

    /// <summary>The part of the texture that the mesh spans.</summary>
    Rect uvRect = Rect.Unit;
    bool matInstantiated;

    public override Texture? MainTexture => maskSprite != null ? maskSprite.Texture : null;

    public void Show(bool show)
    {
        if (show)
        {
            ApplyRect();
            MarkAll();
        }
        Owner.Active = show;
    }

    public void SetColor(Color color) => Color = color;

    /// <summary>Shows with the next <see cref="ApplyRect"/>.</summary>
    public void SetKnockedOutColor(Color color) => knockedOutColor = color;

    /// <param name="texture">For the material, where the sprite's own doesn't do.</param>
    public void SetSprite(Sprite? sprite, Texture? texture = null)
    {
        maskSprite = sprite;
        if (texture != null && refMaterial != null)
        {
            InstantiateMaterial();
            Material!.MainTexture = texture;
        }
        ApplyRect();
    }

    /// <summary>After a change of sprite, size or scale.</summary>
    public void ApplyRect()
    {
        if (maskSprite == null) return;
        InstantiateMaterial();
        var pixels = maskSprite.PixelRect;
        var texture = TextureSize;
        if (Material != null)
        {
            var min = pixels.Min / texture;
            var max = pixels.Max / texture;
            Material.Set(ClipUVInt, new Vector4(min, max.X, max.Y));
            Material.Set(KnockedOutColorInt, knockedOutColor);
        }
        var pad = Pad;
        uvRect = new Rect((pixels.Min - pad) / texture, (pixels.Size + pad * 2) / texture);
        MarkVertices();
    }

    public override void SetNativeSize()
    {
        if (maskSprite != null) SetSize(maskSprite.Size);
    }

    Vector2 TextureSize => new(maskSprite!.Texture.Width, maskSprite.Texture.Height);

    /// <summary>What the scale adds on each side.</summary>
    Vector2 Pad => Owner.Rect.Size * (Transform.LocalScale.AsVector2() - Vector2.One) / 2;

    void InstantiateMaterial()
    {
        if (!matInstantiated && refMaterial != null) Material = new Material(refMaterial);
        matInstantiated = true;
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (imageType == ImageType.Sliced && maskSprite != null) BuildSlices(mesh, maskSprite);
        else mesh.AddQuad(Owner.Rect.Rect, uvRect, Color);
    }

    /// <summary>Borders stay as wide as they are in the texture, whatever the scale.</summary>
    void BuildSlices(Mesh mesh, Sprite sprite)
    {
        Span<(float Place, float Uv)> columns = stackalloc (float, float)[4], rows = stackalloc (float, float)[4];
        columns = columns[..Cut(columns, 0, sprite.Border.X, sprite.Border.Z)];
        rows = rows[..Cut(rows, 1, sprite.Border.Y, sprite.Border.W)];
        foreach (var row in rows)
            foreach (var column in columns)
                mesh.Add(new Vertex(new Vector3(column.Place, row.Place, 0), Color, new Vector2(column.Uv, row.Uv)));
        for (var row = 0; row < rows.Length - 1; row++)
            for (var column = 0; column < columns.Length - 1; column++)
            {
                var low = row * columns.Length + column;
                var high = (row + 1) * columns.Length + column;
                mesh.AddTriangle(low, high, low + 1);
                mesh.AddTriangle(high, high + 1, low + 1);
            }
    }

    int Cut(Span<(float Place, float Uv)> lines, int axis, float low, float high)
    {
        var place = Owner.Rect.Rect;
        var pixels = maskSprite!.PixelRect;
        var texture = TextureSize[axis];
        var pad = Pad[axis];
        var scale = Transform.LocalScale[axis];
        var count = 0;
        lines[count++] = (place.Min[axis], uvRect.Min[axis]);
        if (low > 0) lines[count++] = (place.Min[axis] + (low + pad) / scale, (pixels.Min[axis] + low) / texture);
        if (high > 0) lines[count++] = (place.Max[axis] - (high + pad) / scale, (pixels.Max[axis] - high) / texture);
        lines[count++] = (place.Max[axis], uvRect.Max[axis]);
        return count;
    }
}
