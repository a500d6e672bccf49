// A gauge filled with moving flames. uv0 runs over the flames, uv1 over the gauge's sprite.
uniform sampler2D _MainTex;
uniform sampler2D _ShapeTex;
uniform vec4 _MulColor = vec4(0.5);     // one half is neutral
uniform vec4 _UVScale = vec4(1);

vec4 shade()
{
    vec4 fire = mainTexel(uv0 * _UVScale.xy);
    vec4 shape = texture(_ShapeTex, uv1);
    return vec4(fire.rgb * shape.rgb * color.rgb * _MulColor.rgb * 2, fire.a * shape.a * color.a);
}
