/*
 * Numbers the spirits on a scale of their own: Ice is 5 here but 2 in ElementType, so never cast
 * between them.
 */
namespace Tessary.Constants.Game;

public enum SpiritType
{
    SpiritTypeFire = 1,
    SpiritTypeWater = 2,
    SpiritTypeForest = 3,
    SpiritTypeWind = 4,
    SpiritTypeIce = 5,
    SpiritTypeSoil = 6,
    SpiritTypeLight = 7,
    SpiritTypeDark = 8,
}
