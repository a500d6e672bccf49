/*
 * Pairs a shader with a set of values that drawing code looks up by property id. The constructors
 * fill the set from the shader's defaults or another material, and the typed getters and setters
 * pass through to it. After a change of shader, ids missing from the set are looked up in the new
 * shader's defaults by DrawBatch.
 */
namespace Vantrel.Rendering;

/// <summary>A shader with values for its properties.</summary>
public sealed class Material : EngineObject
{
    static readonly int mainTexture = ShaderProperty.Id("_MainTex");
    static readonly int color = ShaderProperty.Id("_Color");

    public Material(Shader shader)
    {
        Shader = shader;
        // Copied, so setting a value here leaves the shader's defaults alone.
        shader.Defaults.CopyTo(Properties);
    }

    public Material(Material other) : this(other.Shader)
    {
        Name = other.Name;
        // Overwrites the defaults that the chained constructor has just put in. Textures are
        // shared between both materials, not duplicated.
        other.Properties.CopyTo(Properties);
        TextureOffset = other.TextureOffset;
        TextureScale = other.TextureScale;
    }

    /// <summary>What everything without a material draws with; not to be changed.</summary>
    public static Material Plain { get; } = new(Shader.Plain) { Name = "Plain" };

    /// <summary>Changing it keeps the values.</summary>
    public Shader Shader { get; set; }
    public MaterialProperties Properties { get; } = new();

    public Texture? MainTexture { get => GetTexture(mainTexture); set => Set(mainTexture, value); }
    public Color Color { get => GetColor(color); set => Set(color, value); }
    public Vector2 TextureOffset { get; set; }
    public Vector2 TextureScale { get; set; } = Vector2.One;

    public bool Has(int id) => Properties.Has(id);
    /// <summary>
    /// Floats are stored in X, with the other three numbers 0.
    /// </summary>
    public float GetFloat(int id) => Properties.GetVector(id).X;
    public Vector4 GetVector(int id) => Properties.GetVector(id);
    public Color GetColor(int id) => Color.FromVector(Properties.GetVector(id));
    public Texture? GetTexture(int id) => Properties.GetTexture(id);
    public void Set(int id, float value) => Properties.Set(id, value);
    public void Set(int id, Vector4 value) => Properties.Set(id, value);
    public void Set(int id, Color value) => Properties.Set(id, value);
    public void Set(int id, Texture? value) => Properties.Set(id, value);
}
