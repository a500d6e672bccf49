namespace Tessary.Data;

public struct ItemImportantInfo
{
    public int ItemImportantID;
    public int Possession;
    /// <summary>1 until the player has seen it.</summary>
    public int NewRecord;
}
