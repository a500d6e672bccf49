/*
 * Builds and sends the report of which shop offers the user has seen. The request passes its seven
 * id arrays to GetJson, which turns each into one joined text and puts them in a single row, one
 * column per shop kind.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ejPUBjB8")]
public sealed class T_OPE_SHOP_READ() : WireTable<T_OPE_SHOP_READ>(
    P_CAMPAIGN_SHOP_INFO, P_CAMPAIGN_SP_SHOP_INFO, P_RED_CRYSTAL_SHOP_INFO, P_EVENT_SHOP_INFO, P_FRIEND_POINT_SHOP_INFO,
    P_ZEL_SHOP_INFO, P_ARENA_POINT_SHOP_INFO)
{
    /// <summary>
    /// Row gets values without column names here, so their order has to match the columns given to
    /// the base constructor.
    /// </summary>
    public static JsonKeyValue GetJson(
        int[]? campaignShopIds, int[]? campaignShopSpIds, int[]? redCrystalShopIds, int[]? eventShopIds,
        int[]? friendShopIds, int[]? zelShopIds, int[]? arenaShopIds) =>
        Row(
            Ids(campaignShopIds), Ids(campaignShopSpIds), Ids(redCrystalShopIds), Ids(eventShopIds), Ids(friendShopIds),
            Ids(zelShopIds), Ids(arenaShopIds));

    /// <summary>
    /// Null stays null, while an empty array becomes an empty string; 3 and 7 become one text with
    /// Connma between them.
    /// </summary>
    static string? Ids(int[]? ids) => ids is null ? null : string.Join(UtilityConst.Connma, ids);
}

/// <summary>Marks offers as seen; a shop without a list is left alone.</summary>
[ServerAction("UPDATE_SHOP_READ", "zIQkW34X", "T3fD62Zk6oeZ0IkR", "HXkPqAlsiQOLX0xY")]
public sealed class UpdateShopReadRequest(
    int[]? campaignShopIds, int[]? campaignShopSpIds, int[]? redCrystalShopIds, int[]? eventShopIds,
    int[]? friendShopIds, int[]? zelShopIds, int[]? arenaShopIds)
    : UserRequest(T_OPE_SHOP_READ.GetJson(
        campaignShopIds, campaignShopSpIds, redCrystalShopIds, eventShopIds, friendShopIds, zelShopIds, arenaShopIds));
