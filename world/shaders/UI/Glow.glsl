// Light around a shape. The shape's inside takes a colour of its own, usually clear.
uniform sampler2D _MainTex;
uniform vec4 _ClipUV = vec4(0, 0, 1, 1);    // the shape's part of the texture: x min, y min, x max, y max
uniform vec4 _KnockedOutColor = vec4(1, 1, 1, 0);

const float reach = 10;     // texels

float shape(vec2 place)
{
    vec2 inside = step(_ClipUV.xy, place) * step(place, _ClipUV.zw);
    return mainTexel(place).a * inside.x * inside.y;
}

vec4 shade()
{
    vec2 texel = reach / vec2(textureSize(_MainTex, 0));
    float light = 0;
    for (int ring = 1; ring <= 3; ring++)
        for (int side = 0; side < 8; side++)
        {
            float angle = (side + ring * 0.5) * 0.785398;
            light += shape(uv0 + vec2(cos(angle), sin(angle)) * texel * ring / 3);
        }
    vec4 glow = vec4(color.rgb, color.a * min(light / 12, 1));
    return mix(glow, vec4(_KnockedOutColor.rgb, _KnockedOutColor.a * color.a), shape(uv0));
}
