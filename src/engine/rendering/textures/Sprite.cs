namespace Vantrel.Rendering;

/// <summary>A part of a texture.</summary>
/// <param name="texture">The sheet it is cut from.</param>
/// <param name="pixels">In pixels from the bottom left.</param>
public sealed class Sprite(Texture texture, Rect pixels) : EngineObject
{
    Mesh? mesh;

    public Texture Texture { get; } = texture;
    public Rect PixelRect { get; } = pixels;

    /// <summary>As a share of the size.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Unstretched margins in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>How many pixels cover one unit of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    public Vector2 Size => PixelRect.Size;

    public Rect Uv => new(PixelRect.Min / TextureSize, PixelRect.Size / TextureSize);

    /// <summary>In world units around the pivot: bottom right, bottom left, top left, top right.</summary>
    public Mesh Mesh => mesh ??= BuildMesh();

    Mesh BuildMesh()
    {
        var size = Size / PixelsPerUnit;
        var uv = Uv;
        var place = new Rect(-Pivot * size, size);
        var built = new Mesh { Name = Name };
        built.Add(new Vertex(new Vector3(place.XMax, place.YMin, 0), Color32.White, new Vector2(uv.XMax, uv.YMin)));
        built.Add(new Vertex(new Vector3(place.XMin, place.YMin, 0), Color32.White, new Vector2(uv.XMin, uv.YMin)));
        built.Add(new Vertex(new Vector3(place.XMin, place.YMax, 0), Color32.White, new Vector2(uv.XMin, uv.YMax)));
        built.Add(new Vertex(new Vector3(place.XMax, place.YMax, 0), Color32.White, new Vector2(uv.XMax, uv.YMax)));
        built.CloseQuad();
        return built;
    }

    Vector2 TextureSize => new(Texture.Width, Texture.Height);
}
