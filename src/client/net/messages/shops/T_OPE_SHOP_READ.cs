using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_SHOP_READ() : WireTable<T_OPE_SHOP_READ>(
    ConnectkeyConst.T_OPE_SHOP_READ,
    P_CAMPAIGN_SHOP_INFO, P_CAMPAIGN_SP_SHOP_INFO, P_RED_CRYSTAL_SHOP_INFO, P_EVENT_SHOP_INFO, P_FRIEND_POINT_SHOP_INFO,
    P_ZEL_SHOP_INFO, P_ARENA_POINT_SHOP_INFO)
{
    public static JsonKeyValue GetJson(
        int[]? campaignShopIds, int[]? campaignShopSpIds, int[]? redCrystalShopIds, int[]? eventShopIds,
        int[]? friendShopIds, int[]? zelShopIds, int[]? arenaShopIds) =>
        Row(
            Ids(campaignShopIds), Ids(campaignShopSpIds), Ids(redCrystalShopIds), Ids(eventShopIds), Ids(friendShopIds),
            Ids(zelShopIds), Ids(arenaShopIds));

    static string? Ids(int[]? ids) => ids is null ? null : string.Join(UtilityConst.Connma, ids);
}

/// <summary>Marks offers as seen; a shop without a list is left alone.</summary>
public sealed class UpdateShopReadRequest(
    int[]? campaignShopIds, int[]? campaignShopSpIds, int[]? redCrystalShopIds, int[]? eventShopIds,
    int[]? friendShopIds, int[]? zelShopIds, int[]? arenaShopIds)
    : UserRequest(AT_UPDATE_SHOP_READ, ATK_UPDATE_SHOP_READ, URL_UPDATE_SHOP_READ,
        T_OPE_SHOP_READ.GetJson(campaignShopIds, campaignShopSpIds, redCrystalShopIds, eventShopIds, friendShopIds,
            zelShopIds, arenaShopIds));
