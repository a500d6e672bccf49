/*
 * Records per shield offer when it was last bought, as text.
 */
namespace Tessary.Data;

public struct UserArenaShieldInfo
{
    public string UserId;
    public int ArenaShieldShopId;
    public string LastBuyDate;
}
