namespace Tessary.Battle.Data;

/// <summary>Where a process or a passive comes from.</summary>
public enum PassiveAffiliation
{
    None = 0,
    Temp = 1,
    Buff = 2,
    Unit = 3,
    AutoSkill = 4,
    Ark = 5,
    Weapon = 6,
    Armor = 7,
    Accessory = 8,
    Terrain = 9,
    BadStatus = 10,
    Simulate = 11,
}
