/*
 * Sends the ids of seen shop offers as a T_OPE_SHOP_READ table.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Marks offers as seen; a shop without a list is left alone.</summary>
public sealed class UpdateShopReadRequest(
    int[]? campaignShopIds, int[]? campaignShopSpIds, int[]? redCrystalShopIds, int[]? eventShopIds,
    int[]? friendShopIds, int[]? zelShopIds, int[]? arenaShopIds)
    : UserRequest(AT_UPDATE_SHOP_READ, ATK_UPDATE_SHOP_READ, URL_UPDATE_SHOP_READ)
{
    /// <summary>
    /// The arrays are read when this runs, not in the constructor, so changes made to them in
    /// between end up in the body.
    /// </summary>
    protected override void CreateOperation() => AddBody(
        T_OPE_SHOP_READ.ClassName(),
        T_OPE_SHOP_READ.GetJson(
            campaignShopIds, campaignShopSpIds, redCrystalShopIds, eventShopIds, friendShopIds, zelShopIds,
            arenaShopIds));
}
