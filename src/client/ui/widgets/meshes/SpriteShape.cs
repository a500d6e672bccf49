namespace Tessary;

static class SpriteShape
{
    /// <summary>
    /// Gives the filter a quad as wide as the scale says and as high as the sprite's proportions ask.
    /// </summary>
    /// <param name="pivot">As a share of the size.</param>
    public static void Build(MeshFilter filter, Sprite sprite, Vector2 scale, Vector2 pivot)
    {
        if (filter.Mesh == null) filter.Mesh = new Mesh { Name = sprite.Name };
        var size = new Vector2(scale.X, scale.Y * sprite.Size.Y / sprite.Size.X);
        filter.Mesh.Clear();
        filter.Mesh.AddQuad(new Rect(-pivot * size, size), sprite.Uv, Color32.White);
        filter.Mesh.Changed();
    }
}
