namespace Tessary.Data;

public struct UnitInfo
{
    public int UnitID;
    public int UnitDressID;
    public int CharacterIdx;
    public int Level;
    public int ArkID;
    public int ArkLv;
    public bool IsNpc;
    public bool IsSupport;
    public bool IsFriend;
    /// <summary>The player steers it.</summary>
    public bool Operatable;
    public bool Visible;
    public bool IsNotImportant;
    /// <summary>Party slot.</summary>
    public int UnitIndex;
}
