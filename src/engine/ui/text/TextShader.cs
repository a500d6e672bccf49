/*
 * Provides the one shader and the one material with which letters are drawn. The source turns the
 * distance in the font texture into coverage, using the edges, blur and alpha that TextLook.Dress
 * has put into the vertices. Whoever changes the meaning of uv1 or uv2 has to change both places.
 */
namespace Vantrel.UI;

/// <summary>Draws letters from their distance fields. Font materials name it "Text" and set its properties.</summary>
static class TextShader
{
    /// <summary>An edge that no distance reaches.</summary>
    public const float NoHole = 2;

    /// <summary>
    /// At a letter's rim with a hole of 0.5 and a colour alpha of 0.5, the outline gets 0.25 / 0.75
    /// = 1/3. The face's 1/4 over it makes 1/2 again, so no seam shows.
    /// </summary>
    const string Source = """
        uniform sampler2D _MainTex;
        uniform float _Weight;          // all of these in shares of the font size
        uniform float _OutlineWidth;
        uniform vec4 _OutlineColor = vec4(0, 0, 0, 1);
        uniform float _ShadowSoftness;
        uniform vec2 _ShadowOffset;
        uniform vec4 _ShadowColor = vec4(0, 0, 0, 0.5);

        const float margin = 8;         // texels over which the field rises to the shape's edge

        float cover(float distance, float edge, float blur)
        {
            return clamp((distance - edge) / blur + 0.5, 0, 1);
        }

        vec4 shade()
        {
            // uv0 counts texels: the texture may have grown since the mesh was built.
            vec2 right = dFdx(uv0), up = dFdy(uv0);
            float pixel = sqrt((dot(right, right) + dot(up, up)) / 2) / (2 * margin);
            float distance = texture(_MainTex, uv0 / vec2(textureSize(_MainTex, 0))).r;
            float shape = cover(distance, uv1.x, max(pixel, uv1.y * 2)) * uv2.x;
            float hole = cover(distance, uv2.y, pixel);
            // Where the letter itself follows, only what shines through it may be left out.
            float alpha = color.a * shape * (1 - hole) / max(1 - color.a * hole, 1e-4);
            return vec4(color.rgb, alpha);
        }
        """;

    /// <summary>
    /// Has to stand before Material, because static initializers run in the order of the text.
    /// </summary>
    public static Shader Shader { get; } = new("Text", Source, "Text.glsl");

    /// <summary>The looks are in the vertices, so one material does for all.</summary>
    public static Material Material { get; } = new(Shader) { Name = "Text" };
}
