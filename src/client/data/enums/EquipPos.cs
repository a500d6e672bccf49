/*
 * Numbers the equipment slots, with two separate ones for accessories.
 */
namespace Tessary.Constants.Game;

public enum EquipPos
{
    EquipPosWeapon = 1,
    EquipPosArmor = 2,
    EquipPosAccessory1 = 3,
    EquipPosAccessory2 = 4,
}
