// The screen fader's cover. It closes where the mask is bright first; without a mask everywhere alike.
uniform sampler2D _MaskTex;
uniform vec4 _Color = vec4(0, 0, 0, 1);
uniform float _HorzRev = 0;
uniform float _VertRev = 0;
uniform float _Range = 0;       // 0 covers everything, 1 nothing

const float soft = 0.15;

vec4 shade()
{
    float cover = 1 - _Range;
    if (textureSize(_MaskTex, 0).x > 1)
    {
        vec2 place = abs(vec2(_HorzRev, _VertRev) - uv0);
        cover = (lightness(texture(_MaskTex, place).rgb) + soft - _Range * (1 + soft)) / soft;
    }
    return vec4(_Color.rgb, color.a * clamp(cover, 0, 1));
}
