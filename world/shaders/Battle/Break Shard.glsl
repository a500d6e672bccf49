// Pieces of the captured battle. The mesh's own coordinates lead to the place that a piece broke from.
uniform sampler2D _MainTex;
uniform vec4 _Color = vec4(1);
uniform vec4 _Param = vec4(0, 1, 0, 0.02);      // y: what is left of it, w: blur in texels
uniform vec4 _FParam = vec4(0.5);               // the mesh's size and centre on the picture
uniform vec4 _RParam = vec4(1, 0, 0, 1);        // its turn: cos, sin, -sin, cos
uniform float _MonoLevel = 0;

vec4 shade()
{
    vec2 place = uv0 - 0.5;
    place = vec2(dot(_RParam.xy, place), dot(_RParam.zw, place)) * _FParam.xy * 2 + _FParam.zw;
    vec4 texel = blurred(_MainTex, place, _Param.w / textureSize(_MainTex, 0).y) * _Color * color;
    return vec4(mix(texel.rgb, vec3(lightness(texel.rgb)), _MonoLevel), texel.a * _Param.y);
}
