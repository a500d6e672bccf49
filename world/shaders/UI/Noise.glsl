// Grains over an image; the amount moves them.
uniform sampler2D _MainTex;
uniform float _Amount = 0;

vec4 shade()
{
    vec4 texel = mainTexel(uv0) * color;
    float grain = random(floor(uv0 * 256) + floor(_Amount * 10) * 17);
    return vec4(texel.rgb * (0.6 + 0.8 * grain), texel.a);
}
