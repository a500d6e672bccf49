// In the stage's place: broad rays that wheel around the middle.
uniform vec4 _Color = vec4(1);
uniform vec4 _Inner = vec4(1);
uniform vec4 _Outer = vec4(0, 0, 0, 1);

vec4 shade()
{
    vec2 from = (uv0 - 0.5) * 2;
    float away = length(from);
    float ray = smoothstep(-0.08, 0.08, sin(atan(from.y, from.x) * 14 + time * 1.6));
    vec3 sky = mix(_Inner.rgb, _Outer.rgb, smoothstep(0, 1, away + (1 - ray) * 0.22));
    return vec4(sky, _Color.a);
}
