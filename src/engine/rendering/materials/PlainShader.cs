namespace Vantrel.Rendering;

/// <summary>Its "_Color" arrives in the tint: one product less for each pixel.</summary>
static class PlainShader
{
    public const string Source = """
        uniform sampler2D _MainTex;
        uniform vec4 _Color = vec4(1);

        vec4 shade()
        {
            return straight(texture(_MainTex, uv0)) * color;
        }
        """;

    /// <summary>The same on a white texture, which costs a third of it where no graphics card draws.</summary>
    public const string WithoutTexture = """
        vec4 shade()
        {
            return color;
        }
        """;
}
