namespace Tessary.Constants.Game;

/// <summary>How the bags are sorted.</summary>
public enum ItemCategory
{
    None = 0,
    Weapon = 1,
    Armor = 2,
    Accessory = 3,
    Summon = 4,
    Material = 5,
    Important = 6,
    UnitSoul = 7,
}
