using System.Collections.Concurrent;
using Vantrel.UI;

namespace Vantrel.Rendering;

/// <summary>
/// A drawing program: GLSL source whose uniforms are the material's properties. Works by name without a graphics card
/// too; the card compiles it at first use.
/// </summary>
public sealed class Shader : EngineObject
{
    /// <summary>The world's build asks from many threads.</summary>
    static readonly ConcurrentDictionary<string, Shader?> known = [];

    /// <param name="file">Told with mistakes.</param>
    public Shader(string name, string source, string file)
    {
        Name = name;
        Source = source;
        File = file;
        ShaderSource.Read(this);
    }

    public string Source { get; }
    public string File { get; }
    public MaterialProperties Defaults { get; } = new();
    public BlendMode Blend { get; internal set; }
    public DepthMode Depth { get; internal set; }

    /// <summary>Reads more of the vertices than colour and first texture coordinates.</summary>
    public bool ReadsAll { get; internal set; }

    /// <summary>Texture times vertex colour: what everything without a material draws with.</summary>
    public static Shader Plain { get; } = new("Plain", PlainShader.Source, "Plain.glsl");

    /// <summary>Takes the place of <see cref="Plain"/> where there is no texture.</summary>
    internal static Shader Colored { get; } = new("Colored", PlainShader.WithoutTexture, "Colored.glsl");

    /// <summary>
    /// By name, which is also the file's path in the folder "data/shaders" beside the program. Unknown and unreadable
    /// ones give null.
    /// </summary>
    public static Shader? Find(string name) => known.GetOrAdd(name, Load);

    /// <summary>The same, with <see cref="Plain"/> and a line in the log instead of null.</summary>
    public static Shader Get(string name)
    {
        if (Find(name) is { } shader) return shader;
        Log.Once($"No shader \"{name}\": drawn plain.");
        return Plain;
    }

    static Shader? Load(string name)
    {
        if (name == Plain.Name) return Plain;
        if (name == TextShader.Shader.Name) return TextShader.Shader;
        var path = Path.Combine(AppContext.BaseDirectory, "data/shaders", name + ".glsl");
        try
        {
            return System.IO.File.Exists(path)
                ? new Shader(name, System.IO.File.ReadAllText(path), $"shaders/{name}.glsl")
                : null;
        }
        catch (Exception fault) when (fault is ContentException or IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            return null;
        }
    }
}
