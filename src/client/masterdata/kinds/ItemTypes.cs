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

public enum DropItemRarity
{
    None = -1,
    Rare = 0,
    Normal = 1,
    Summon = 2,
}

public enum Rare
{
    RareR = 1,
    RareSR = 2,
    RareSSR = 3,
}

public enum EquipPos
{
    EquipPosWeapon = 1,
    EquipPosArmor = 2,
    EquipPosAccessory1 = 3,
    EquipPosAccessory2 = 4,
}

/// <summary>Eight kinds of weapons, three of armour, and accessories.</summary>
public enum EquipType
{
    EquipTypeSword = 10,
    EquipTypeAxe = 11,
    EquipTypeSpear = 12,
    EquipTypeHammer = 13,
    EquipTypeBow = 14,
    EquipTypeMachine = 15,
    EquipTypeClaw = 16,
    EquipTypeCane = 17,
    EquipTypeArmor = 20,
    EquipTypeClothes = 21,
    EquipTypeRobe = 22,
    EquipTypeAccessory = 30,
}

public enum GachaType
{
    GachaTypeDia = 1,
    GachaTypeFriend = 2,
    GachaTypeTicket = 3,
}

public enum ImportantItemType
{
    ImportantNomal = 1,
    ImportantScorecase = 2,
    /// <summary>Music for the case.</summary>
    ImportantScore = 3,
}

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

/// <summary>Which part of the premium currency a price takes.</summary>
public enum PayType
{
    PayTypeFree = 0,
    PayTypePay = 1,
    PayTypeGive = 3,
    PayTypePriority = 9,
}

/// <summary>The shops by which the server keeps what the player has looked at.</summary>
public enum ShopType
{
    ShopTypeCampaign = 1,
    ShopTypeCampaignSp = 2,
    ShopTypeRedCrystal = 3,
    ShopTypeEventShop = 4,
    ShopTypeFriendPoint = 5,
    ShopTypeZelShop = 6,
    ShopTypeArenaPoint = 7,
}

public enum SoulType
{
    SoulTypeBlue = 1,
    SoulTypeRed = 2,
}
