// A figure's shape in one colour, without the soft shadows that its parts cast on each other. A single texel is enough
// for it, and costs a third of a smooth one.
uniform sampler2D _MainTex;

vec4 shade()
{
    float alpha = texelFetch(_MainTex, ivec2(uv0 * vec2(textureSize(_MainTex, 0))), 0).a;
    return vec4(color.rgb, color.a * smoothstep(0.4, 0.8, alpha));
}
