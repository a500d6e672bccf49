/*
 * Numbers the kinds of ability board pieces. Each value is written out, with gaps between groups,
 * so adding or moving a member leaves the others' numbers alone; an unset value equals
 * AbilityPieceTypeCenter, which is 0.
 */
namespace Tessary.Constants.Game;

/// <summary>What a piece of the ability board gives.</summary>
public enum AbilityPieceType
{
    AbilityPieceTypeCenter = 0,
    AbilityPieceTypeHp = 10,
    AbilityPieceTypeMp = 11,
    AbilityPieceTypeStr = 12,
    AbilityPieceTypeDef = 13,
    AbilityPieceTypeInt = 14,
    AbilityPieceTypeMnd = 15,
    AbilityPieceTypePassiveSkillCostLb = 30,
    AbilityPieceTypeMagicCostLb = 31,
    AbilityPieceTypeResistElem = 40,
    AbilityPieceTypeSkillLearn = 50,
    AbilityPieceTypeSkillEnhance = 51,
    AbilityPieceTypePersonalLearn = 60,
    AbilityPieceTypePersonalEnhance = 61,
    AbilityPieceTypeMagicLearn = 70,
    AbilityPieceTypePassiveSkillLearn = 80,
    AbilityPieceTypeUnitStory = 90,
}
