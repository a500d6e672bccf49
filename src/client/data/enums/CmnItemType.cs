namespace Tessary.Constants.Game;

/// <summary>Everything that the player can own or be given.</summary>
public enum CmnItemType
{
    CmnItemTypeUnitDress = 10,
    CmnItemTypeArk = 20,
    CmnItemTypeDia = 30,
    CmnItemTypeZel = 31,
    CmnItemTypeItemEquip = 40,
    CmnItemTypeItemMaterial = 41,
    CmnItemTypeItemImportant = 42,
    CmnItemTypeItemUnitSoul = 43,
    CmnItemTypeBeast = 50,
    CmnItemTypeSoul = 60,
    CmnItemTypeFriendPoint = 70,
    CmnItemTypeArenaPoint = 80,
}
