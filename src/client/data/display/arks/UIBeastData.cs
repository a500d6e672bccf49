namespace Tessary.UI.Data;

/// <summary>A summon beast as screens show it.</summary>
public class UIBeastData : UIData
{
    /// <summary>0 for a beast that the player doesn't have.</summary>
    public int lv;
    public string? skillName;
    public string? skillDetailShort;
    public string? skillDetailLong;
    public int serialNo;
    /// <summary>The archive of its icon.</summary>
    public int bundleId;

    public int beastId => id;
}
