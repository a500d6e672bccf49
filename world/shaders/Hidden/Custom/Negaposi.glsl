// The whole picture, blended towards its negative.
#pragma blend none
uniform sampler2D _MainTex;
uniform float _Blend = 0.5;

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    return vec4(mix(texel.rgb, 1 - texel.rgb, _Blend), texel.a);
}
