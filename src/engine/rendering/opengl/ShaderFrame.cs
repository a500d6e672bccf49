/*
 * Supplies the GLSL text around each shader's own source. Vertex is a whole vertex shader; Head
 * opens the fragment shader with inputs, helpers and a main that calls shade(), which the source
 * added behind it must define. That main drops clipped pixels and multiplies the colour by its
 * alpha, while straight() undoes such a multiplication for a main texture that was itself drawn.
 * CLIPPED and DRAWN switch parts on and, like the #version line, have to come before these texts.
 * mainTexel works only where the shader's source declares _MainTex.
 */
namespace Vantrel.Rendering.OpenGL;

/// <summary>
/// What stands around every shader. A shader's own source holds its uniforms and <c>vec4 shade()</c>, which gives the
/// colour with straight alpha from the names below.
/// </summary>
static class ShaderFrame
{
    /// <summary>
    /// The outputs must match Head's inputs by name and type, and the locations must match the
    /// slots the vertex data is bound to. clipPoint is written only under CLIPPED, so both stages
    /// need the same define, or the fragment side would test an undefined value. mainPlace scales
    /// the first texture coordinates by xy, then shifts them by zw: (0.5, 0.5, 0.25, 0) takes (1,
    /// 1) to (0.75, 0.5). The other coordinates, the normal and the tangent pass on just as the
    /// vertices give them.
    /// </summary>
    public const string Vertex = """
        layout(location = 0) in vec3 inPosition;
        layout(location = 1) in vec4 inColor;
        layout(location = 2) in vec2 inUv0;
        layout(location = 3) in vec2 inUv1;
        layout(location = 4) in vec2 inUv2;
        layout(location = 5) in vec2 inUv3;
        layout(location = 6) in vec3 inNormal;
        layout(location = 7) in vec4 inTangent;
        uniform mat4 toScreen, toClip;
        uniform vec4 tint, mainPlace;
        out vec4 color, tangent;
        out vec3 normal;
        out vec2 uv0, uv1, uv2, uv3, clipPoint;

        void main()
        {
            gl_Position = toScreen * vec4(inPosition, 1);
        #ifdef CLIPPED
            clipPoint = (toClip * vec4(inPosition, 1)).xy;
        #endif
            color = inColor * tint;
            uv0 = inUv0 * mainPlace.xy + mainPlace.zw;
            uv1 = inUv1;
            uv2 = inUv2;
            uv3 = inUv3;
            normal = inNormal;
            tangent = inTangent;
        }
        """;

    /// <summary>Stands before the shader's own lines, which count from 1.</summary>
    public const string Head = """
        in vec4 color, tangent;
        in vec3 normal;
        in vec2 uv0, uv1, uv2, uv3, clipPoint;
        out vec4 result;
        uniform vec4 clipRect;      // x min, y min, x max, y max
        uniform float time;         // seconds of game time
        uniform vec4 ambient;       // the scene's one flat light

        vec4 straight(vec4 texel)
        {
        #ifdef DRAWN                // The main texture is a render texture: its colours are multiplied by alpha.
            if (texel.a > 0) texel.rgb /= texel.a;
        #endif
            return texel;
        }

        #define mainTexel(place) straight(texture(_MainTex, place))

        float lightness(vec3 tone) { return dot(tone, vec3(0.299, 0.587, 0.114)); }

        // Darker below one half, lighter above.
        vec3 modulate(vec3 tone, float light)
        {
            return light < 0.5 ? tone * light * 2 : mix(tone, vec3(1), light * 2 - 1);
        }

        float random(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

        float noise(vec2 place)
        {
            vec2 cell = floor(place), share = smoothstep(0, 1, fract(place));
            return mix(mix(random(cell), random(cell + vec2(1, 0)), share.x),
                mix(random(cell + vec2(0, 1)), random(cell + vec2(1, 1)), share.x), share.y);
        }

        // The radius is a share of the texture's height. Smaller copies, if there are any, fill the gaps between samples.
        vec4 blurred(sampler2D picture, vec2 place, float radius)
        {
            vec2 size = vec2(textureSize(picture, 0));
            float level = log2(max(radius * size.y * 0.5, 1));
            vec4 sum = textureLod(picture, place, level) * 2;
            for (int i = 0; i < 14; i++)
            {
                float angle = i * 2.39996;
                vec2 way = vec2(cos(angle) * size.y / size.x, sin(angle)) * sqrt((i + 1) / 14.0);
                sum += textureLod(picture, place + way * radius, level);
            }
            return straight(sum / 16);
        }

        vec4 shade();

        void main()
        {
            result = shade();
        #ifdef CLIPPED
            vec2 inside = min(clipPoint - clipRect.xy, clipRect.zw - clipPoint);
            if (min(inside.x, inside.y) < 0) discard;
        #endif
            result.rgb *= result.a;
        }

        """;
}
