// Grey digits. The vertex's red picks one of eight colours: (row + 0.5) / 8.
uniform sampler2D _MainTex;

const vec3 palette[8] = vec3[](
    vec3(0.60, 0.60, 0.60), vec3(0.75, 0.45, 0.95),
    vec3(0.95, 0.45, 0.70), vec3(0.35, 0.75, 1.00),
    vec3(1.00, 0.80, 0.25), vec3(0.40, 0.90, 0.45),
    vec3(1.00, 0.35, 0.25), vec3(1.00, 0.95, 0.85));

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    vec3 base = palette[int(color.r * 7.99)];
    float light = lightness(texel.rgb);
    vec3 ramp = light < 0.5 ? base * light * 2 : mix(base, vec3(1), light * 2 - 1);
    return vec4(modulate(ramp, (color.g + color.b) / 2), texel.a * color.a);
}
