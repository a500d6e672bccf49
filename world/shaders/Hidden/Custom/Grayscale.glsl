// The whole picture, blended towards grey.
#pragma blend none
uniform sampler2D _MainTex;
uniform float _Blend = 0.5;

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    return vec4(mix(texel.rgb, vec3(lightness(texel.rgb)), _Blend), texel.a);
}
