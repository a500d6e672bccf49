namespace Tessary.Data;

/// <summary>A non-player character that joins the party for a quest.</summary>
public struct QuestNpcInfo
{
    /// <summary>Party slot.</summary>
    public int Index;
    public int NpcID;
    /// <summary>The player steers it.</summary>
    public bool Operatable;
}
