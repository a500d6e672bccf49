// Scenery with soft edges: clouds, glass, light.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform float _AmbientRatio = 0;

vec4 shade()
{
    vec4 texel = mainTexel(uv0) * color * _Color;
    return vec4(mix(texel.rgb, ambient.rgb, _AmbientRatio), texel.a);
}
