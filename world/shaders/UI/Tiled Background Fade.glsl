// The tiled background while its former tile fades out.
uniform sampler2D _MainTex;
uniform vec4 _BaseRect = vec4(0, 0, 1, 1);
uniform vec4 _EdgeRect = vec4(0, 0, 1, 1);
uniform vec4 _FadeRect = vec4(0, 0, 1, 1);
uniform float _FadeAlpha = 0;

// Half a texel inside the tile, so that nothing of its neighbours shows in the seams.
vec4 tileTexel(vec4 rect)
{
    vec2 inset = 0.5 / vec2(textureSize(_MainTex, 0));
    return mainTexel(mix(rect.xy + inset, rect.zw - inset, fract(uv0)));
}

vec4 shade()
{
    vec4 tile = tileTexel(_BaseRect);
    tile = mix(tile, tileTexel(_FadeRect), _FadeAlpha);
    vec4 edge = mainTexel(mix(_EdgeRect.xy, _EdgeRect.zw, clamp(uv1, 0, 1)));
    return vec4(mix(tile.rgb, edge.rgb, edge.a * step(0.0001, uv1.x)), tile.a) * color;
}
