/*
 * Sorts characters by thousands: callings start at 1001 and monster kinds at 2001, so integer
 * division by 1000 tells them apart, as 1005 gives 1 and 2012 gives 2.
 */
namespace Tessary.Constants.Game;

/// <summary>The callings of units, then the kinds of monsters.</summary>
public enum CharacterType
{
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
