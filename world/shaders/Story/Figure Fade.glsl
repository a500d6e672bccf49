// A story's figure while it fades: parts in front hide those behind, so that it fades as one.
#pragma depth first
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    if (texel.a < 0.3) discard;
    return texel * _Color * color;
}
