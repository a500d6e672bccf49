// The tiled background while its former tile fades out.
uniform sampler2D _MainTex;
uniform vec4 _BaseRect = vec4(0, 0, 1, 1);
uniform vec4 _EdgeRect = vec4(0, 0, 1, 1);
uniform vec4 _FadeRect = vec4(0, 0, 1, 1);
uniform float _FadeAlpha = 0;

vec4 shade()
{
    vec4 tile = mainTexel(mix(_BaseRect.xy, _BaseRect.zw, fract(uv0)));
    tile = mix(tile, mainTexel(mix(_FadeRect.xy, _FadeRect.zw, fract(uv0))), _FadeAlpha);
    vec4 edge = mainTexel(mix(_EdgeRect.xy, _EdgeRect.zw, clamp(uv1, 0, 1)));
    return vec4(mix(tile.rgb, edge.rgb, edge.a * step(0.0001, uv1.x)), tile.a) * color;
}
