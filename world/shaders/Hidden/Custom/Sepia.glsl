// The whole picture, blended towards the browns of an old photograph.
#pragma blend none
uniform sampler2D _MainTex;
uniform float _Blend = 0.5;

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    vec3 brown = min(lightness(texel.rgb) * vec3(1.25, 1.0, 0.75), 1);
    return vec4(mix(texel.rgb, brown, _Blend), texel.a);
}
