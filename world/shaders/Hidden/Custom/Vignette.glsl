// The whole picture, darker towards its corners.
#pragma blend none
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(0, 0, 0, 1);
uniform float _Intensity = 0.4;
uniform float _Smoothness = 0.5;

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    float away = length(uv0 - 0.5) * 1.41421;
    float cover = smoothstep(1 - _Intensity, 1 - _Intensity + max(_Smoothness, 0.01), away);
    return vec4(mix(texel.rgb, _Color.rgb, cover * _Color.a), texel.a);
}
