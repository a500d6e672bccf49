namespace Tessary.Data;

public struct ItemEquipInfo
{
    public int ItemEquipID;
    public int Possession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}
