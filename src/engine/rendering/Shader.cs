namespace Vantrel.Rendering;

/// <summary>A drawing program: GLSL source with its properties' defaults. Works by name without a graphics card too.</summary>
public sealed class Shader(string name, string source, MaterialProperties defaults) : EngineObject
{
    static readonly Dictionary<string, Shader> known = [];

    public override string Name { get; set; } = name;
    public string Source { get; } = source;
    public MaterialProperties Defaults { get; } = defaults;

    public static void Register(Shader shader) => known[shader.Name] = shader;

    /// <summary>Unknown names give null; drawing then falls back to plain textured.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);
}
