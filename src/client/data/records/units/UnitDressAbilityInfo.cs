namespace Tessary.Data;

public struct UnitDressAbilityInfo
{
    public int UnitDressID;
    public int AbilityID;
    public int Lv;
}
