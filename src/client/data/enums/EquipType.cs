namespace Tessary.Constants.Game;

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
