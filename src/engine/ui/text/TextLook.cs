namespace Vantrel.UI;

enum TextLayer { Shadow, Outline, Face }

/// <summary>
/// Outline and shadow of a font material, in shares of the font size. They go into the vertices, so that texts of all
/// looks share a draw call.
/// </summary>
readonly struct TextLook
{
    const float RimWidth = 0.11f;

    static readonly int weightId = ShaderProperty.Id("_Weight"),
        outlineColorId = ShaderProperty.Id("_OutlineColor"), outlineWidthId = ShaderProperty.Id("_OutlineWidth"),
        shadowColorId = ShaderProperty.Id("_ShadowColor"), shadowOffsetId = ShaderProperty.Id("_ShadowOffset"),
        shadowSoftnessId = ShaderProperty.Id("_ShadowSoftness");

    readonly float weight, outlineWidth, shadowSoftness;
    readonly Color outlineColor, shadowColor;
    readonly Vector2 shadowOffset;

    public TextLook(Material? material)
    {
        if (material == null) return;
        weight = material.GetFloat(weightId);
        outlineColor = material.GetColor(outlineColorId);
        outlineWidth = material.GetFloat(outlineWidthId);
        shadowColor = material.GetColor(shadowColorId);
        shadowSoftness = material.GetFloat(shadowSoftnessId);
        shadowOffset = material.GetVector(shadowOffsetId).AsVector2();
    }

    TextLook(in TextLook look, Color rim)
    {
        this = look;
        outlineColor = rim;
        outlineWidth = RimWidth;
    }

    /// <summary>The same with an outline of that colour in place of its own.</summary>
    public TextLook WithRim(Color rim) => new(this, rim);

    public bool HasOutline => outlineWidth > 0 && outlineColor.A > 0;

    public bool HasShadow => shadowColor.A > 0 && (shadowSoftness > 0 || shadowOffset != Vector2.Zero);

    /// <summary>
    /// What the shader reads: uv1 the distance at which the edge lies and how far it blurs, uv2.x the layer's alpha,
    /// uv2.y the edge of the letter that is cut out.
    /// </summary>
    public Vertex Dress(Vertex vertex, TextLayer layer, float size, float bold)
    {
        var face = EdgeAt(weight + bold);
        var full = HasOutline ? EdgeAt(weight + bold + outlineWidth) : face;
        switch (layer)
        {
            case TextLayer.Shadow:
                vertex.Position += new Vector3(shadowOffset * size, 0);
                Dye(ref vertex, shadowColor);
                vertex.Uv1 = new Vector2(full, shadowSoftness / GlyphField.Range);
                vertex.Uv2 = new Vector2(shadowColor.A, TextShader.NoHole);
                break;
            case TextLayer.Outline:
                Dye(ref vertex, outlineColor);
                vertex.Uv1 = new Vector2(full, 0);
                vertex.Uv2 = new Vector2(outlineColor.A, face);
                break;
            default:
                vertex.Uv1 = new Vector2(face, 0);
                vertex.Uv2 = new Vector2(1, TextShader.NoHole);
                break;
        }
        return vertex;
    }

    /// <summary>Where the field lies that far outside the shape; beyond its margin there is nothing to see.</summary>
    static float EdgeAt(float away) => Math.Max(0.5f - away / GlyphField.Range, 0.03f);

    static void Dye(ref Vertex vertex, Color32 color) => vertex.Color = color with { A = vertex.Color.A };
}
