// A figure's shape in one colour, without the soft shadows that its parts cast on each other.
uniform sampler2D _MainTex;

vec4 shade()
{
    return vec4(color.rgb, color.a * smoothstep(0.4, 0.8, texture(_MainTex, uv0).a));
}
