namespace Tessary.Connect;

public struct EquipEditParam
{
    public int unitDressId;
    public string equipInfo;
}
