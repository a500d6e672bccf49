namespace Tessary.Battle.Unit;

/// <summary>A unit's numbers, as master tables and battle logs name them.</summary>
public enum StatusType
{
    Hp = 0,
    Mp = 1,
    Atk = 2,
    Def = 3,
    Mag = 4,
    Mdef = 5,
    Spd = 6,
    /// <summary>The break gauge.</summary>
    Vit = 7,
    Critical = 8,
    SuperArmor = 9,
    Ether = 10,
    CastSuperArmor = 16,
    MaxHp = 32,
    MaxMp = 33,
    MaxVit = 39,
}
