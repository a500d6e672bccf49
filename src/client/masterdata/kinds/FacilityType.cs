/*
 * Numbers the kinds of facility from 1, leaving 0 unnamed.
 */
namespace Tessary;

public enum FacilityType
{
    FacilityTypeMonster = 1,
    FacilityTypeMusic = 2,
    FacilityTypeTreasure = 3,
    FacilityTypeFairy = 4,
    FacilityTypeLibrary = 5,
    FacilityTypeFishing = 6,
}
