// A captured picture that blurs and grows.
uniform sampler2D _MainTex;
uniform float _BlurLevel = 0;
uniform float _BlurScale = 1;

vec4 shade()
{
    vec2 place = (uv0 - 0.5) / _BlurScale + 0.5;
    return blurred(_MainTex, place, _BlurLevel * 0.012) * color;
}
