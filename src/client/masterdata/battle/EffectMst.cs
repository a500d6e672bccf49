namespace Tessary.Battle.Data;

/// <summary>A visual effect and the asset that shows it.</summary>
public sealed class EffectMst
{
    public int EffectId;
    public int ResourceId;
    public string? BundleName;
    public string? AssetName;
    public int EffectType;
    public string? Param;
    public float Scale;
}
