// Shafts of light from the bright parts of the captured scene.
#pragma blend additive
uniform sampler2D _MainTex;
uniform vec4 _Rot = vec4(1, 0, 0, 1);
uniform vec4 _Scale = vec4(0.5, 0, 0, 0);   // what is too dark to shine, length, centre
uniform vec4 _TintColor = vec4(1, 1, 1, 0.1);

vec4 shade()
{
    vec2 center = _Scale.zw + 0.5;
    vec2 way = (center - uv0) * _Scale.y;
    vec3 light = vec3(0);
    for (int i = 0; i < 16; i++) light += max(texture(_MainTex, uv0 + way * i / 16).rgb - _Scale.x, 0);
    vec2 from = uv0 - center;
    float turn = atan(_Rot.z, _Rot.w);
    float fan = 0.75 + 0.25 * sin((atan(from.y, from.x) + turn) * 24);
    return vec4(light / 8 * fan * _TintColor.rgb, _TintColor.a * color.a);
}
