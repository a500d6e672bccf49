/*
 * Shows a sprite on a quad that SpriteShape builds. The settings live in fields, so they can
 * change before the mesh filter and renderer are there; Initialize, called by OnStart or earlier
 * by a caller, applies what has been stored. From then on the setters take effect at once.
 */
namespace Tessary;

/// <summary>A sprite in the scene, with a material and a colour of its own.</summary>
public sealed class SpriteQuad : Component
{
    static readonly int colorId = ShaderProperty.Id("_Color");

    [Authored(Optional = true)] Sprite? sprite;
    [Authored("width, and a stretch of the height")] Vector2 scale = Vector2.One;
    [Authored("as a share of the size")] Vector2 pivot = new(0.5f);
    [Authored] Color color = Color.White;

    MeshFilter meshFilter;
    MeshRenderer? renderer;
    bool initialized;

    public void Initialize()
    {
        if (initialized) return;
        initialized = true;
        meshFilter = Owner.GetOrAdd<MeshFilter>();
        renderer = Owner.GetOrAdd<MeshRenderer>();
        renderer.Material.Set(colorId, color);
        ApplySprite();
    }

    public void SetSprite(Sprite? sprite) => SetSprite(sprite, scale);

    public void SetSprite(Sprite? sprite, Vector2 scale)
    {
        this.sprite = sprite;
        this.scale = scale;
        if (initialized) ApplySprite();
    }

    public void SetAlpha(float alpha)
    {
        color.A = alpha;
        // Without a renderer the alpha is only stored, and Initialize passes it on with the
        // colour.
        renderer.IfExists?.Material.Set(colorId, color);
    }

    void ApplySprite()
    {
        // A null sprite leaves the former quad and texture in place.
        if (sprite == null) return;
        SpriteShape.Build(meshFilter, sprite, scale, pivot);
        renderer!.Material.MainTexture = sprite.Texture;
    }

    protected override void OnStart() => Initialize();
}
