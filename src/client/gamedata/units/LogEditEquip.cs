namespace Tessary.Battle.Common;

/// <summary>A passive that makes one kind of equipment stronger or weaker.</summary>
public struct LogEditEquip
{
    public int Affiliation;
    public int LocalID;
    public EquipType EquipType;
    public StatusType Type;
    public float Mul;
}
