/*
 * Names by id the arena shield offer to be bought.
 */
namespace Tessary.Connect;

public struct OpeArenaShieldBuy
{
    public int ArenaShieldShopId;
}
