// Three cells of one texture: colour (uv0), alpha (uv1) and mask (uv2).
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 shade()
{
    float shape = lightness(mainTexel(uv1).rgb) * lightness(mainTexel(uv2).rgb);
    return vec4(mainTexel(uv0).rgb, shape) * _Color * color;
}
