// A picture that fades by the lightness of a second place in the same texture.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);

vec4 shade()
{
    vec4 texel = mainTexel(uv0) * _Color;
    return vec4(texel.rgb, texel.a * color.a * lightness(mainTexel(uv1).rgb));
}
