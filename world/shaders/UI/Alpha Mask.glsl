// A sprite cut out by a second one. The normal holds intensity and half transparency.
uniform sampler2D _MainTex;
uniform sampler2D _MaskTex;
uniform vec4 _ClipUV = vec4(0);     // width, height, x, y within the texture
uniform vec4 _OfsUV = vec4(0);

vec4 shade()
{
    vec2 place = _ClipUV.x > 0 ? fract(uv0 + _OfsUV.xy) * _ClipUV.xy + _ClipUV.zw : uv0;
    vec4 texel = mainTexel(place) * color;
    return vec4(texel.rgb * normal.x, texel.a * texture(_MaskTex, uv1).a * (1 - normal.y * 0.5));
}
