// A defeated figure that crumbles along a direction: whole at progress 1, gone at 0.
uniform sampler2D _MainTex;
uniform sampler2D _DissolveTex;     // gray
uniform float _Progress = 1;
uniform vec4 _ShaderParam = vec4(1, 0, 0, 1);   // cos, sin, -sin, cos of the direction
uniform vec4 _Edge = vec4(1, 0.6, 0.25, 1);     // the light where it crumbles

vec4 shade()
{
    vec4 texel = mainTexel(uv0) * color;
    float along = dot(_ShaderParam.xy, uv0 - 0.5) * 0.7 + 0.5;
    float grain = texture(_DissolveTex, uv0).r * 0.5 + noise(uv0 * 40) * 0.5;
    float rest = _Progress * 1.3 - mix(along, grain, 0.35) - 0.15;
    vec3 ember = _Edge.rgb * smoothstep(0.08, 0, rest) * step(_Progress, 0.999);
    return vec4(texel.rgb + ember, texel.a * smoothstep(0, 0.03, rest + step(1, _Progress)));
}
