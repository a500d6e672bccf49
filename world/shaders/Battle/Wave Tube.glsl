// The stage rushing past between two waves, on the inside of a tube.
uniform sampler2D _MainTex;
uniform vec4 _Param = vec4(1, 1, 0, 0);         // bend at both ends, blur, alpha
uniform vec4 _BlurTex_ST = vec4(2, 1, 0, 0);

vec4 shade()
{
    vec2 place = vec2(uv0.x, pow(clamp(uv0.y, 0.001, 1), mix(_Param.x, _Param.y, uv0.y)));
    vec2 way = vec2(0, _Param.z / textureSize(_MainTex, 0).y);
    vec3 sum = vec3(0);
    for (int i = -4; i <= 4; i++) sum += texture(_MainTex, fract(place * _BlurTex_ST.xy + _BlurTex_ST.zw + way * i)).rgb;
    return vec4(sum / 9, _Param.w);
}
