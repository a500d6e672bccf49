// Grows out of its texture's light and alpha: each is spread between two thresholds, (1 / width, start / width).
uniform sampler2D _MainTex;
uniform vec4 _Threshold = vec4(1, 0, 1, 0);
uniform vec4 _Color = vec4(1);
uniform vec4 _RimColor = vec4(0, 0, 0, 1);

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    float core = clamp(lightness(texel.rgb) * _Threshold.x - _Threshold.y, 0, 1);
    float shape = clamp(texel.a * _Threshold.z - _Threshold.w, 0, 1);
    vec4 tone = mix(_RimColor, _Color, core);
    return vec4(tone.rgb, tone.a * shape * color.a);
}
