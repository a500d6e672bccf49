/*
 * Adds the sprite's mesh and texture to the draw list through the base class's Draw, tinted with
 * Color; without a sprite, or with no alpha, it adds nothing.
 */
namespace Vantrel.Rendering;

/// <summary>Draws a sprite in the object's x-y plane, its pivot on the object's place.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Authored("may be set at run time", Optional = true)]
    public Sprite? Sprite { get; set; }

    [Authored]
    public Color Color { get; set; } = Color.White;

    [Authored]
    public bool FlipX { get; set; }

    [Authored]
    public bool FlipY { get; set; }

    public override Bounds LocalBounds => Sprite != null ? Sprite.Mesh.Bounds : default;

    public override void Collect(Camera camera, DrawList list)
    {
        if (Sprite == null || Color.A <= 0) return;
        ref readonly var world = ref Transform.LocalToWorld;
        // The scale stands left of the world matrix and so applies first, mirroring around the
        // pivot: x = 2 becomes -2 before the object's own turn and place.
        if (FlipX || FlipY)
            Draw(Sprite.Mesh, Matrix4x4.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, 1) * world, list, Sprite.Texture,
                Color);
        else Draw(Sprite.Mesh, world, list, Sprite.Texture, Color);
    }
}
