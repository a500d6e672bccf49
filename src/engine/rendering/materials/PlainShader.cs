namespace Vantrel.Rendering;

static class PlainShader
{
    public const string Source = """
        uniform sampler2D _MainTex;
        uniform vec4 _Color = vec4(1);

        vec4 shade()
        {
            return straight(texture(_MainTex, uv0)) * _Color * color;
        }
        """;
}
