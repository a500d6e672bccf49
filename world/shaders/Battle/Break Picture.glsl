// The captured battle before it shatters: blurred, then dissolved.
uniform sampler2D _MainTex;
uniform vec4 _Param = vec4(0, 1, 0, 0.02);      // y: what is left of it, w: blur in texels
uniform vec4 _FParam = vec4(0.5);

vec4 shade()
{
    float left = smoothstep(-0.1, 0.1, _Param.y * 1.2 - 0.1 - noise(uv0 * 24));
    vec4 texel = blurred(_MainTex, uv0, _Param.w / textureSize(_MainTex, 0).y);
    return vec4(texel.rgb, texel.a * left);
}
