/*
 * Counts unit souls held now apart from all ever received.
 */
namespace Tessary.Data;

public struct ItemUnitSoulInfo
{
    public int ItemUnitSoulID;
    public int Possession;
    /// <summary>All ever received.</summary>
    public int TotalPossession;
}
