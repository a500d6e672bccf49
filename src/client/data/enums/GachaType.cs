/*
 * Separates gacha by what is spent: diamonds, friend points or tickets.
 */
namespace Tessary.Constants.Game;

public enum GachaType
{
    GachaTypeDia = 1,
    GachaTypeFriend = 2,
    GachaTypeTicket = 3,
}
