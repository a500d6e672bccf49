// Sprites of the battle's controls. uv1 holds intensity and half transparency. With a clip rectangle the texture
// coordinates run over the sprite alone and can scroll.
uniform sampler2D _MainTex;
uniform vec4 _ClipUV = vec4(0);     // width, height, x, y within the texture
uniform vec4 _OfsUV = vec4(0);

vec4 shade()
{
    vec2 place = _ClipUV.x > 0 ? fract(uv0 + _OfsUV.xy) * _ClipUV.xy + _ClipUV.zw : uv0;
    vec4 texel = mainTexel(place) * color;
    return vec4(texel.rgb * uv1.x, texel.a * (1 - uv1.y * 0.5));
}
