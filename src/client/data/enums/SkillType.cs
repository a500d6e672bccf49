/*
 * Numbers the kinds of skill; 7 and 8 are undefined between Passive and Attack.
 */
namespace Tessary.Constants.Game;

public enum SkillType
{
    SkillTypeNorm = 1,
    SkillTypeMagic = 2,
    SkillTypeCast = 3,
    SkillTypeSummon = 4,
    SkillTypeSpecial = 5,
    SkillTypePassive = 6,
    SkillTypeAttack = 9,
}
