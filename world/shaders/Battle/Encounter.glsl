// The captured story scene, three times over: turning, growing, each with its own strength.
uniform sampler2D _MainTex;
uniform vec4 _Rot1 = vec4(1, 0, 0, 1);      // cos / aspect, -sin / aspect, sin, cos; cos includes the scale
uniform vec4 _Rot2 = vec4(1, 0, 0, 1);
uniform vec4 _Rot3 = vec4(1, 0, 0, 1);
uniform vec4 _Scale = vec4(1, 0, 0, 0);     // strengths of the three, and what is added to all
uniform vec4 _TintColor = vec4(1);

vec3 layer(vec4 rotation)
{
    float aspect = float(textureSize(_MainTex, 0).x) / textureSize(_MainTex, 0).y;
    vec2 place = (uv0 - 0.5) * vec2(aspect, 1);
    vec2 turn = rotation.wz / dot(rotation.wz, rotation.wz);
    place = vec2(turn.x * place.x + turn.y * place.y, turn.x * place.y - turn.y * place.x);
    return texture(_MainTex, place / vec2(aspect, 1) + 0.5).rgb;
}

vec4 shade()
{
    vec3 sum = layer(_Rot1) * _Scale.x + layer(_Rot2) * _Scale.y + layer(_Rot3) * _Scale.z;
    return vec4(sum + _Scale.w, 1) * _TintColor * color;
}
