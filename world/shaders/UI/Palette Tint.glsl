// Grey button faces. The vertex's red picks the colour; green and blue set its light, neutral at one half.
uniform sampler2D _MainTex;

const vec3 palette[16] = vec3[](
    vec3(0.35, 0.35, 0.35), vec3(0.40, 0.40, 0.40),
    vec3(0.45, 0.46, 0.50),     // grayed
    vec3(0.30, 0.55, 0.70),
    vec3(0.28, 0.66, 0.90),     // light blue
    vec3(0.45, 0.50, 0.80), vec3(0.70, 0.40, 0.60),
    vec3(0.88, 0.24, 0.26),     // red
    vec3(0.99, 0.62, 0.20),     // orange
    vec3(0.98, 0.71, 0.20),     // yellow
    vec3(0.32, 0.75, 0.36),     // green
    vec3(0.24, 0.68, 0.62), vec3(0.22, 0.52, 0.80),
    vec3(0.20, 0.38, 0.88),     // blue
    vec3(0.40, 0.34, 0.88),
    vec3(0.60, 0.34, 0.86));    // purple

vec4 shade()
{
    vec4 texel = mainTexel(uv0);
    vec3 base = palette[int(color.r * 15.99)];
    float light = lightness(texel.rgb);
    vec3 ramp = light < 0.5 ? base * light * 2 : mix(base, vec3(1), light * 2 - 1);
    return vec4(modulate(ramp, (color.g + color.b) / 2), texel.a * color.a);
}
