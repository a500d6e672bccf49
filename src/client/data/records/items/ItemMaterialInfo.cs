namespace Tessary.Data;

public struct ItemMaterialInfo
{
    public int ItemMaterialID;
    public int Possession;
    /// <summary>All ever received.</summary>
    public int TotalPossession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}
