// Parts of figures that cover.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 shade()
{
    return mainTexel(uv0) * _Color * color;
}
