namespace Tessary.Battle;

/// <summary>A unit that another player or a character lends for a quest.</summary>
public struct SupportUserUnit
{
    public string HandleName;
    public UnitDressInfo UnitDressInfo;
    public UnitDressEquipInfo UnitDressEquipInfo;
}
