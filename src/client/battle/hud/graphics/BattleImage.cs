namespace Tessary.Battle.UI;

/// <summary>An image whose shader gets its light and half transparency with the vertices.</summary>
public class BattleImage : Image
{
    Vector2 light = Vector2.UnitX;

    [Authored("1 shows it as drawn")]
    public float intensity { get => light.X; set => Reshape(ref light.X, value); }

    [Authored("1 takes half of its alpha")]
    public float halfTransparency { get => light.Y; set => Reshape(ref light.Y, value); }

    protected override void BuildMesh(Mesh mesh)
    {
        base.BuildMesh(mesh);
        foreach (ref var vertex in mesh.Vertices) vertex.Uv1 = light;
    }
}

/// <summary>A grey image that its shader paints in one of several colours.</summary>
public class BtlColChgImage : Image
{
    int selected;

    [Authored]
    public int colorSelect { get => selected; set => Reshape(ref selected, value); }

    protected override void BuildMesh(Mesh mesh)
    {
        base.BuildMesh(mesh);
        foreach (ref var vertex in mesh.Vertices) vertex.Uv1 = new Vector2(selected, 0);
    }
}

/// <summary>An image that leans.</summary>
public class BtlTiltImage : Image
{
    float cachedTilt;

    [Authored("how far its top lies to the right, in widths of the sprite")]
    public float tilt { get => cachedTilt; set => Reshape(ref cachedTilt, value); }

    protected override void BuildMesh(Mesh mesh)
    {
        base.BuildMesh(mesh);
        if (Sprite == null || mesh.VertexCount < 4) return;
        foreach (ref var top in mesh.Vertices[1..3]) top.Position.X += cachedTilt * Sprite.Size.X;
    }
}
