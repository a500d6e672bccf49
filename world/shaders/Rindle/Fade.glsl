// A figure that one can see through: parts in front hide those behind, so that it pales as one.
#pragma depth first
uniform sampler2D _MainTex;

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    // Above the soft shadows that parts cast on each other.
    if (texel.a < 0.6) discard;
    return vec4(texel.rgb, 1) * color;
}
