// An image with two textures that drift over it, all bent by a third. uv1 runs over the sprite alone.
uniform sampler2D _MainTex;
uniform sampler2D _DistTex;     // gray
uniform sampler2D _ScrlTex;     // black
uniform sampler2D _Scrl2Tex;    // black
uniform float _ScrlAlpha = 0.5;
uniform float _Scrl2Alpha = 0.5;
uniform float _DistValue = 0.01;
uniform vec4 _DistDir = vec4(0);
uniform vec4 _ScrlDir = vec4(0);
uniform vec4 _Scrl2Dir = vec4(0);

vec4 shade()
{
    vec2 bend = (texture(_DistTex, uv1 + _DistDir.xy * time).rg - 0.5) * 2 * _DistValue;
    vec4 texel = mainTexel(uv0 + bend) * color;
    vec4 first = texture(_ScrlTex, uv1 + bend + _ScrlDir.xy * time);
    vec4 second = texture(_Scrl2Tex, uv1 + bend + _Scrl2Dir.xy * time);
    vec3 light = first.rgb * first.a * _ScrlAlpha + second.rgb * second.a * _Scrl2Alpha;
    return vec4(texel.rgb + light, texel.a);
}
