/*
 * Stores numbers and textures in separate dictionaries under shared property ids, as the value set
 * of materials, shader defaults and the overrides of single renderers.
 */
namespace Vantrel.Rendering;

/// <summary>Values by property id: floats, vectors and colours as four numbers, and textures.</summary>
public sealed class MaterialProperties
{
    readonly Dictionary<int, Vector4> numbers = [];
    readonly Dictionary<int, Texture?> textures = [];

    public bool IsEmpty => numbers.Count == 0 && textures.Count == 0;

    public bool Has(int id) => numbers.ContainsKey(id) || textures.ContainsKey(id);

    /// <summary>
    /// An id without a number gives four zeros, so ask Has to tell unset from zero.
    /// </summary>
    public Vector4 GetVector(int id) => numbers.GetValueOrDefault(id);

    public Texture? GetTexture(int id) => textures.GetValueOrDefault(id);

    public void Set(int id, Vector4 value) => numbers[id] = value;
    public void Set(int id, float value) => Set(id, new Vector4(value, 0, 0, 0));
    public void Set(int id, Color value) => Set(id, value.ToVector());
    /// <summary>
    /// A null texture is stored too: Has then returns true, which keeps DrawBatch from looking
    /// further down its fallbacks.
    /// </summary>
    public void Set(int id, Texture? value) => textures[id] = value;

    /// <summary>
    /// Overwrites equal ids in the other set and leaves its remaining ones.
    /// </summary>
    public void CopyTo(MaterialProperties other)
    {
        foreach (var (id, value) in numbers) other.Set(id, value);
        foreach (var (id, value) in textures) other.Set(id, value);
    }

    public void Clear()
    {
        numbers.Clear();
        textures.Clear();
    }
}
