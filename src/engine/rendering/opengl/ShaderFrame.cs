namespace Vantrel.Rendering.OpenGL;

/// <summary>
/// What stands around every shader. A shader's own source holds its uniforms and <c>vec4 shade()</c>, which gives the
/// colour with straight alpha from the names below.
/// </summary>
static class ShaderFrame
{
    public const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 inPosition;
        layout(location = 1) in vec4 inColor;
        layout(location = 2) in vec2 inUv0;
        layout(location = 3) in vec2 inUv1;
        layout(location = 4) in vec2 inUv2;
        layout(location = 5) in vec2 inUv3;
        layout(location = 6) in vec3 inNormal;
        layout(location = 7) in vec4 inTangent;
        uniform mat4 world, viewProjection, clipSpace;
        uniform vec4 tint, mainPlace;
        out vec4 color, tangent;
        out vec3 normal, worldPosition;
        out vec2 uv0, uv1, uv2, uv3, clipPoint;

        void main()
        {
            vec4 place = world * vec4(inPosition, 1);
            gl_Position = viewProjection * place;
            worldPosition = place.xyz;
            clipPoint = (clipSpace * place).xy;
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
        #version 330 core
        in vec4 color, tangent;
        in vec3 normal, worldPosition;
        in vec2 uv0, uv1, uv2, uv3, clipPoint;
        out vec4 result;
        uniform vec4 clipRect;      // x min, y min, x max, y max
        uniform vec2 clipSoftness;
        uniform vec2 screenSize;    // of the target, in pixels
        uniform float time;         // seconds of game time
        uniform bool mainIsDrawn;   // the main texture is a render texture: its colours are multiplied by alpha

        vec4 straight(vec4 texel)
        {
            return mainIsDrawn && texel.a > 0 ? vec4(texel.rgb / texel.a, texel.a) : texel;
        }

        vec4 shade();

        void main()
        {
            vec2 inside = min(clipPoint - clipRect.xy, clipRect.zw - clipPoint);
            if (min(inside.x, inside.y) < 0) discard;
            result = shade();
            vec2 share = clamp(inside / max(clipSoftness, vec2(1e-5)), 0, 1);
            result.a *= share.x * share.y;
            result.rgb *= result.a;
        }

        """;
}
