/*
 * Goes through a shader's source line by line and fills in the Shader it is handed. Read runs
 * inside Shader's constructor, so blend, depth, ReadsAll and the defaults are in place before
 * anyone can draw with it. Each line is tried as a setting first and as a uniform second; other
 * lines are passed over. A mistake ends in a ContentException with file and line, which
 * Shader.Load logs and turns into null.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantrel.Rendering;

/// <summary>
/// Reads the head of a shader: its settings ("#pragma blend additive", "#pragma depth write") and its uniforms, whose
/// initial values are the properties' defaults. A texture names its default in a comment: white, black or gray.
/// </summary>
static partial class ShaderSource
{
    /// <summary>
    /// Groups: type, name, initial value up to the semicolon, first word of the comment. "uniform
    /// vec4 _Color = vec4(1);" gives "vec4", "_Color", "vec4(1)" and an empty fourth.
    /// </summary>
    [GeneratedRegex(@"^\s*uniform\s+(\w+)\s+(\w+)\s*(?:=\s*([^;]+))?;\s*(?://\s*(\w+))?")]
    private static partial Regex Uniform { get; }

    [GeneratedRegex(@"^\s*#pragma\s+(\w+)\s+(\w+)")]
    private static partial Regex Setting { get; }

    /// <summary>
    /// Whole words anywhere in the source, comments included; "uv0" doesn't match. A needless match
    /// costs only the larger vertices.
    /// </summary>
    [GeneratedRegex(@"\b(uv[123]|normal|tangent)\b")]
    private static partial Regex RareInput { get; }

    public static void Read(Shader shader)
    {
        shader.ReadsAll = RareInput.IsMatch(shader.Source);
        var number = 0;
        foreach (var line in shader.Source.AsSpan().EnumerateLines())
        {
            number++;
            var text = line.ToString();
            if (Setting.Match(text) is { Success: true } setting)
                Set(shader, setting.Groups[1].Value, setting.Groups[2].Value, number);
            else if (Uniform.Match(text) is { Success: true } uniform) Declare(shader, uniform.Groups, number);
        }
    }

    static void Set(Shader shader, string name, string value, int line)
    {
        // Case doesn't matter: "additive" finds BlendMode.Additive. A wrong name and a wrong value
        // both end in the exception below.
        if (name is "blend" && Enum.TryParse<BlendMode>(value, true, out var blend)) shader.Blend = blend;
        else if (name is "depth" && Enum.TryParse<DepthMode>(value, true, out var depth)) shader.Depth = depth;
        else throw new ContentException(shader.File, line, $"unknown setting \"{name} {value}\"");
    }

    static void Declare(Shader shader, GroupCollection parts, int line)
    {
        var type = parts[1].Value;
        // GLProgram asks for the same number by the uniform's name, which is how default and
        // uniform meet.
        var id = ShaderProperty.Id(parts[2].Value);
        if (type == "sampler2D") shader.Defaults.Set(id, ColorTexture(shader, parts[4].Value, line));
        else if (type is "float" or "vec2" or "vec3" or "vec4")
            shader.Defaults.Set(id, Number(shader, type, parts[3].Value, line));
        else throw new ContentException(shader.File, line, $"a property can't be a {type}");
    }

    static Texture ColorTexture(Shader shader, string name, int line) => name switch
    {
        "" or "white" => Texture.White,
        "black" => Texture.Black,
        "gray" => Texture.Gray,
        _ => throw new ContentException(shader.File, line, $"\"{name}\" is no texture: expected white, black or gray"),
    };

    /// <summary>"0.5", "vec2(1, 0)" or, all alike, "vec4(1)".</summary>
    static Vector4 Number(Shader shader, string type, string value, int line)
    {
        // GLSL too starts a uniform without an initial value at zero.
        if (value.Length == 0) return Vector4.Zero;
        // "vec2(1, 0)" becomes "(1, 0)", then "1, 0", then the parts "1" and "0".
        var list = type == "float" ? value : value.Replace(type, "").Trim(' ', '(', ')');
        var parts = list.Split(',', StringSplitOptions.TrimEntries);
        var size = type == "float" ? 1 : type[3] - '0';
        var result = Vector4.Zero;
        for (var i = 0; i < size; i++)
        {
            // One part serves all components; otherwise the count must fit: "vec3(1, 2)" has two
            // parts, neither one nor three, and throws.
            if ((parts.Length != 1 && parts.Length != size)
                || !float.TryParse(parts[parts.Length == 1 ? 0 : i], CultureInfo.InvariantCulture, out var part))
                throw new ContentException(shader.File, line, $"\"{value}\" is no {type}");
            result[i] = part;
        }
        return result;
    }
}
