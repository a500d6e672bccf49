// The stage rushing past between two waves, on the inside of a tube that lies across the view. Around the tube the
// picture goes from its sky to its ground; along it, it is mirrored again and again.
uniform sampler2D _MainTex;
uniform vec4 _Param = vec4(1, 1, 0, 0);         // bend at both ends, blur, alpha
uniform vec4 _BlurTex_ST = vec4(2, 1, 0, 0);

// The picture's lowest part lies behind the commands, and is empty.
const float Horizon = 0.75, Lowest = 0.42, Highest = 0.99;

vec4 shade()
{
    float height = clamp(Horizon + (0.5 - uv0.x) * _BlurTex_ST.x, Lowest, Highest);
    float along = pow(clamp(uv0.y, 0.001, 1), mix(_Param.x, _Param.y, uv0.y)) * _BlurTex_ST.y - 2 * _BlurTex_ST.w;
    float way = 0.2 * _Param.z / textureSize(_MainTex, 0).x;
    vec3 sum = vec3(0);
    for (int i = -8; i <= 8; i++) sum += texture(_MainTex, vec2(abs(mod(along + way * i, 2) - 1), height)).rgb;
    return vec4(sum / 17, _Param.w);
}
