/*
 * Puts names to the numbers that describe units, monsters and their skills. SkillMst reads its
 * ELEM, SKILL_ROLE and SKILL_TYPE columns through ElementType, SkillRole and SkillType. Several
 * enums leave gaps between their numbers, so code must not count through them or use them as array
 * indexes without a check.
 */
namespace Tessary.Constants.Game;

/// <summary>What a piece of the ability board gives.</summary>
public enum AbilityPieceType
{
    /// <summary>
    /// As 0 is the centre, a value left at its default reads as the centre piece and not as "no
    /// piece". The other numbers go by tens: 10 to 15 raise parameters, 50 and 51 concern skills.
    /// </summary>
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

public enum BadStatusType
{
    Poison = 1,
    Paralysis = 2,
    Sick = 3,
    Darkness = 4,
    Curse = 5,
    Silence = 6,
    Seal = 10,
    Freeze = 11,
    Rage = 12,
    DeadlyPoison = 20,
}

/// <summary>The callings of units, then the kinds of monsters.</summary>
public enum CharacterType
{
    /// <summary>
    /// The thousands tell the two sorts apart: 1003 is a knight, 2003 an insect.
    /// </summary>
    CharacterTypeSoldier = 1001,
    CharacterTypeSniper = 1002,
    CharacterTypeKnight = 1003,
    CharacterTypeSorcerer = 1004,
    CharacterTypeHealer = 1005,
    CharacterTypeBeast = 2001,
    CharacterTypePlant = 2002,
    CharacterTypeInsect = 2003,
    CharacterTypeBird = 2004,
    CharacterTypeMagical = 2005,
    CharacterTypeUndead = 2006,
    CharacterTypeStone = 2007,
    CharacterTypeMachine = 2008,
    CharacterTypeSpirit = 2009,
    CharacterTypeDragon = 2010,
    CharacterTypeGod = 2011,
    CharacterTypeFish = 2012,
}

public enum ElementType
{
    /// <summary>
    /// The default value, so an ELEM of 0 means no element.
    /// </summary>
    None = 0,
    Fire = 1,
    Ice = 2,
    Tree = 3,
    Thunder = 4,
    Light = 5,
    Darkness = 6,
}

public enum SkillRole
{
    SkillRoleAttack = 1,
    SkillRoleHeal = 2,
    SkillRoleSupport = 3,
    SkillRoleCast2 = 10,
    SkillRoleCast3 = 11,
}

public enum SkillType
{
    /// <summary>
    /// The numbers jump from 6 to 9, so a range check alone would let 7 and 8 through.
    /// </summary>
    SkillTypeNorm = 1,
    SkillTypeMagic = 2,
    SkillTypeCast = 3,
    SkillTypeSummon = 4,
    SkillTypeSpecial = 5,
    SkillTypePassive = 6,
    SkillTypeAttack = 9,
}

/// <summary>The parameters that the menus show.</summary>
public enum StatusIndex
{
    /// <summary>
    /// Counts from 0 without gaps; 0 is Hp, not an absent parameter.
    /// </summary>
    Hp = 0,
    Mp = 1,
    Atk = 2,
    Def = 3,
    Matk = 4,
    Mdef = 5,
}
