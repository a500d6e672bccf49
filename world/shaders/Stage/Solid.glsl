// Scenery that hides what lies behind it. The ratio blends it towards the scene's ambient colour.
#pragma depth write
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _AmbientRatio = 0;

vec4 shade()
{
    vec4 texel = mainTexel(uv0) * color * _Color;
    if (texel.a < 0.02) discard;
    return vec4(mix(texel.rgb, ambient.rgb, _AmbientRatio), texel.a);
}
