/*
 * Builds the mesh for a sprite, or for a plain rectangle without one. Setters only mark what is
 * old, and BuildMesh later picks the shape by type: borders and tiles go to SpriteGrid, while
 * simple and filled images are a single quad that Place fits and Filled cuts.
 */
namespace Vantrel.UI;

/// <summary>Shows a sprite; a plain rectangle without one.</summary>
public class Image : Graphic
{
    Sprite? sprite;
    ImageType type;
    FillOrigin fillOrigin;
    float fillAmount = 1;
    bool preserveAspect;

    [Authored(Optional = true)]
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (ReferenceEquals(sprite, value)) return;
            sprite = value;
            // Another sprite may change the preferred size, the mesh and the texture, so all three
            // are marked.
            MarkAll();
        }
    }

    [Authored]
    public ImageType Type { get => type; set => Reshape(ref type, value); }

    [Authored("where a filled image starts")]
    public FillOrigin FillOrigin { get => fillOrigin; set => Reshape(ref fillOrigin, value); }

    /// <summary>
    /// Clamped before it is compared, so setting 1.5 on a full image rebuilds nothing.
    /// </summary>
    [Authored("how much of a filled image shows, 0 to 1")]
    public float FillAmount { get => fillAmount; set => Reshape(ref fillAmount, Math.Clamp(value, 0, 1)); }

    [Authored("keeps the sprite's shape inside the rectangle; simple and filled images")]
    public bool PreserveAspect { get => preserveAspect; set => Reshape(ref preserveAspect, value); }

    /// <summary>
    /// Needs no mark, as the canvas piece reads it at each draw. It only counts while the colour
    /// and the groups are at full alpha.
    /// </summary>
    [Authored("nothing shows through it: what it covers isn't drawn")]
    public bool IsSolid { get; set; }

    public override Texture? MainTexture => Sprite != null ? Sprite.Texture : null;

    public override void SetNativeSize()
    {
        if (Sprite != null) SetSize(Sprite.Size);
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (Sprite == null) base.BuildMesh(mesh);
        else if (Type is ImageType.Sliced or ImageType.Tiled or ImageType.Frame)
            SpriteGrid.Build(mesh, Owner.Rect.Rect, Sprite, Color, Type);
        else if (Type == ImageType.Simple) mesh.AddQuad(Place, Sprite.Uv, Color);
        else if (FillAmount > 0) mesh.AddQuad(Filled(Place), Filled(Sprite.Uv), Color);
    }

    Rect Place
    {
        get
        {
            var whole = Owner.Rect.Rect;
            if (!PreserveAspect || Sprite == null) return whole;
            // The smaller share fits both ways. A 50 by 50 sprite in 200 by 100 has shares 4 and
            // 2, becomes 100 by 100, and a pivot of 0.5 puts half of the spare 100 on its left.
            var shares = whole.Size / Sprite.Size;
            var size = Sprite.Size * Math.Min(shares.X, shares.Y);
            return new Rect(whole.Min + (whole.Size - size) * Owner.Rect.Pivot, size);
        }
    }

    /// <summary>
    /// Cuts the place and the texture part alike, so the picture is uncovered, not squeezed. From
    /// the right at 0.25, a width of 200 keeps its last 50.
    /// </summary>
    Rect Filled(Rect whole)
    {
        var size = FillOrigin is FillOrigin.Left or FillOrigin.Right
            ? new Vector2(whole.Width * FillAmount, whole.Height)
            : new Vector2(whole.Width, whole.Height * FillAmount);
        return new Rect(FillOrigin is FillOrigin.Left or FillOrigin.Bottom ? whole.Min : whole.Max - size, size);
    }
}

public enum ImageType
{
    Simple,
    /// <summary>The sprite's borders keep their size, its middle stretches.</summary>
    Sliced,
    /// <summary>The borders keep their size, the rest repeats.</summary>
    Tiled,
    /// <summary>Shown up to <see cref="Image.FillAmount"/>.</summary>
    Filled,
    /// <summary>Sliced, but without its middle, for a sprite that has nothing there.</summary>
    Frame,
}

public enum FillOrigin { Left, Right, Bottom, Top }
