namespace Tessary.Battle.UI;

/// <summary>Copies of a material, one for each atlas, so that the icons of an atlas are drawn together.</summary>
public sealed class MaterialManager : IDisposable
{
    readonly Dictionary<string, Material> materials = [];

    /// <returns>The base material with the texture of the other one; none without that.</returns>
    public Material? GetMaterial(Material? refMaterial, Material baseMaterial)
    {
        if (refMaterial == null) return null;
        if (materials.TryGetValue(refMaterial.Name, out var known)) return known;
        return materials[refMaterial.Name] = new Material(baseMaterial) { MainTexture = refMaterial.MainTexture };
    }

    public void Dispose() => materials.Clear();
}
