using System.Runtime.InteropServices;

namespace Vantrel.UI;

public abstract partial class TextGraphic
{
    const float BoldWeight = 0.02f, Slant = 0.2f;

    readonly List<Vertex> vertices = [];
    int atlasStamp;

    /// <summary>
    /// Letters in one of these opaque colours get the other as their outline, whatever their material says: for colours
    /// that would be lost on some grounds.
    /// </summary>
    public static Dictionary<Color32, Color32> Rims { get; } = [];

    /// <summary>By index in the text as shown; the places are those of the last rebuild.</summary>
    public ReadOnlySpan<TextCharacter> Characters
    {
        get
        {
            ReadText();
            return layout.Characters;
        }
    }

    /// <summary>
    /// Each time the characters have got their places, which may be changed in <see cref="Vertices"/> then.
    /// </summary>
    public event Action<TextGraphic>? Placed;

    /// <summary>
    /// Four for each visible character. Places and colours may be changed after <see cref="Graphic.RebuildNow"/>; call
    /// <see cref="PushVertices"/> then. The next rebuild starts afresh.
    /// </summary>
    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public override Texture? MainTexture => GlyphAtlas.Texture;

    public override Material MaterialForDrawing =>
        Material == null || ReferenceEquals(Material.Shader, TextShader.Shader) ? TextShader.Material : Material;

    /// <summary>Shows what was changed in <see cref="Vertices"/>.</summary>
    public void PushVertices()
    {
        Mesh.Clear();
        Draw(Mesh);
        FinishMesh();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        atlasStamp = GlyphAtlas.Stamp;
        Break();
        layout.Place(Owner.Rect.Rect, Alignment);
        vertices.Clear();
        foreach (ref readonly var character in layout.Characters)
            if (character.IsVisible) AddVertices(character);
        if (Narrows && layout.Width > Owner.Rect.Width) Narrow(Owner.Rect.Rect);
        Placed?.Invoke(this);
        Draw(mesh);
    }

    protected internal override void OnEnabled()
    {
        // While it was hidden, its letters may have got other places.
        if (atlasStamp != GlyphAtlas.Stamp) MarkVertices();
        base.OnEnabled();
    }

    /// <summary>Towards the side that the text is aligned to.</summary>
    void Narrow(Rect area)
    {
        var column = (int)Alignment % 4;
        var fixedX = area.XMin + area.Width * (column == 3 ? 1 : column) / 2;
        var share = area.Width / layout.Width;
        foreach (ref var vertex in Vertices) vertex.Position.X = fixedX + (vertex.Position.X - fixedX) * share;
    }

    private protected override void OnMaterialChanged() => MarkVertices();

    /// <summary>Colours of the corners from the bottom left round to the bottom right.</summary>
    private protected virtual void GetColors(Span<Color32> corners) => corners.Fill(Color);

    void AddVertices(in TextCharacter character)
    {
        var glyph = character.Glyph!;
        GlyphAtlas.Add(glyph);
        var style = layout.StyleOf(character);
        var unit = style.Size / GlyphField.Em;
        var box = GlyphField.BoxOf(glyph.Ink);
        var pen = new Vector2(character.BottomLeft.X - glyph.Ink.XMin * style.Size, character.Baseline);
        var low = new Vector2(box.Left, -box.Bottom) * unit;
        var high = new Vector2(box.Right, -box.Top) * unit;
        var slant = style.Italic ? Slant : 0;

        Span<Color32> colors = stackalloc Color32[4];
        if (style.Color is { } own) colors.Fill(own with { A = (byte)(own.A * ((Color32)Color).A / 255) });
        else GetColors(colors);
        Add(new Vector2(low.X, low.Y), colors[0], glyph.Uv.Min);
        Add(new Vector2(low.X, high.Y), colors[1], new Vector2(glyph.Uv.XMin, glyph.Uv.YMax));
        Add(new Vector2(high.X, high.Y), colors[2], glyph.Uv.Max);
        Add(new Vector2(high.X, low.Y), colors[3], new Vector2(glyph.Uv.XMax, glyph.Uv.YMin));

        void Add(Vector2 away, Color32 color, Vector2 uv) =>
            vertices.Add(new Vertex(new Vector3(pen.X + away.X + away.Y * slant, pen.Y + away.Y, 0), color, uv));
    }

    /// <summary>All shadows first, then all outlines, so that no letter covers its neighbour.</summary>
    void Draw(Mesh mesh)
    {
        var look = new TextLook(Material);
        if (look.HasShadow) DrawLayer(mesh, look, TextLayer.Shadow);
        if (look.HasOutline || Rims.Count > 0) DrawLayer(mesh, look, TextLayer.Outline);
        DrawLayer(mesh, look, TextLayer.Face);
    }

    void DrawLayer(Mesh mesh, in TextLook look, TextLayer layer)
    {
        var characters = layout.Characters;
        var count = Math.Min(characters.Length, VisibleLimit);
        for (var i = 0; i < count; i++)
        {
            ref readonly var character = ref characters[i];
            if (!character.IsVisible || character.FirstVertex >= vertices.Count) continue;
            var corners = Vertices.Slice(character.FirstVertex, 4);
            var own = layer == TextLayer.Outline && Rims.TryGetValue(corners[0].Color with { A = 255 }, out var rim)
                ? look.WithRim(rim)
                : look;
            if (layer == TextLayer.Outline && !own.HasOutline) continue;
            var style = layout.StyleOf(character);
            var weight = character.Glyph!.Font.Weight + (style.Bold ? BoldWeight : 0);
            foreach (var vertex in corners) mesh.Add(own.Dress(vertex, layer, style.Size, weight));
            mesh.CloseQuad();
        }
    }
}
