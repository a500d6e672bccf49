namespace Tessary.Battle.Unit;

/// <summary>A full set of a unit's status values.</summary>
public struct StatusParam
{
    public const string Separator = "&";

    public int UniqueID;
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int Matk;
    public int Mdef;
    public int Spd;
    public int Vit;
    public int Critical;
    public int SuperArmor;
    public int Ether;
    public int CastSuperArmor;
    public UnitResistElem ResistElem;
    public UnitResistStatus ResistStat;

    /// <summary>Keeps whose status it is.</summary>
    public void Init() => this = new() { UniqueID = UniqueID };

    public void Clear() => Init();
}
