/*
 * Shows a sprite as a mesh: Init finds or adds the filter and renderer, and ApplyShape then hands
 * them the sprite's mesh, texture and colour, at the start and again whenever SetImageSprite picks
 * another.
 */
namespace Tessary.Battle;

/// <summary>Gives the mesh renderer on its object a sprite's shape, in a tinted material of its own.</summary>
public class SpriteMesh : Component
{
    [Authored(Optional = true)] public Sprite? sprite;
    [Authored] Color Color = Color.White;
    [Authored("to choose from", Optional = true)] Sprite[] sprites = [];

    Material? material;
    MeshFilter meshFilter;
    MeshRenderer? renderer;

    public Color color
    {
        get => Color;
        set
        {
            // Before ApplyShape has run there is no material; the colour is then only kept, and
            // ApplyShape puts it on.
            if (value == Color) return;
            Color = value;
            material.IfExists?.Color = value;
        }
    }

    public void SetImageSprite(int index)
    {
        // An index outside the list changes nothing.
        if (index < 0 || index >= sprites.Length) return;
        sprite = sprites[index];
        Init();
        ApplyShape();
    }

    public void Init()
    {
        // renderer is set last, so once it is there meshFilter is too.
        if (renderer != null) return;
        meshFilter = Owner.GetOrAdd<MeshFilter>();
        renderer = Owner.GetOrAdd<MeshRenderer>();
    }

    public void ApplyShape()
    {
        if (sprite == null || renderer == null) return;
        material = renderer.Material;
        meshFilter.Mesh = sprite.Mesh;
        material.MainTexture = sprite.Texture;
        material.Color = Color;
    }

    protected override void OnStart()
    {
        Init();
        ApplyShape();
    }
}
