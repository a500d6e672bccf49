/*
 * Builds the purchase row shared by several shops and reads purchase replies into DataManager's
 * list. The table has a pair of id and schedule columns per shop and one count for them all. Each
 * builder picks its shop's pair and leaves the work to Buy, which fills those places in a row of
 * empty texts. A new shop thus needs its two columns and a builder that names them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("7ACT0mQE")]
public sealed class T_OPE_SHOP_BUY() : RecordTable<T_OPE_SHOP_BUY, OpeShopBuy>(
    Column(P_CAMPAIGN_SHOP_ID, (ref r) => ref r.CampaignShopId),
    Column(P_CAMPAIGN_SHOP_SCHEDULE_ID, (ref r) => ref r.CampaignShopScheduleId),
    Column(P_CAMPAIGN_SP_SHOP_ID, (ref r) => ref r.CampaignSpShopId),
    Column(P_CAMPAIGN_SP_SHOP_SCHEDULE_ID, (ref r) => ref r.CampaignSpShopScheduleId),
    Column(P_RED_CRYSTAL_SHOP_ID, (ref r) => ref r.RedCrystalShopId),
    Column(P_RED_CRYSTAL_SHOP_SCHEDULE_ID, (ref r) => ref r.RedCrystalShopScheduleId),
    Column(P_EVENT_SHOP_ID, (ref r) => ref r.EventShopId),
    Column(P_EVENT_SHOP_SCHEDULE_ID, (ref r) => ref r.EventShopScheduleId),
    Column(P_FRIEND_POINT_SHOP_ID, (ref r) => ref r.FriendPointShopId),
    Column(P_FRIEND_POINT_SHOP_SCHEDULE_ID, (ref r) => ref r.FriendPointShopScheduleId),
    Column(P_ZEL_SHOP_ID, (ref r) => ref r.ZelShopId),
    Column(P_ZEL_SHOP_SCHEDULE_ID, (ref r) => ref r.ZelShopScheduleId),
    Column(P_ARENA_POINT_SHOP_ID),
    Column(P_ARENA_POINT_SHOP_SCHEDULE_ID),
    Column(P_BUY_CNT, (ref r) => ref r.BuyCnt))
{
    /// <summary>
    /// Gives -1 for a key that is not among the columns; Buy would then throw on the array access,
    /// so the columns it is given have to be declared above.
    /// </summary>
    public static int GetColumnIndex(string key) => Array.IndexOf(Columns(), key);

    /// <summary>A row of empty texts.</summary>
    public static string[] GetDefaultData() => [.. Enumerable.Repeat("", Columns().Length)];

    public static JsonKeyValue GetCampaignJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_CAMPAIGN_SHOP_ID, shopID, P_CAMPAIGN_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    public static JsonKeyValue GetCampaignSpJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_CAMPAIGN_SP_SHOP_ID, shopID, P_CAMPAIGN_SP_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    public static JsonKeyValue GetRedCrystalJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_RED_CRYSTAL_SHOP_ID, shopID, P_RED_CRYSTAL_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    public static JsonKeyValue GetEventJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_EVENT_SHOP_ID, shopID, P_EVENT_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    public static JsonKeyValue GetFriendPointJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_FRIEND_POINT_SHOP_ID, shopID, P_FRIEND_POINT_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    public static JsonKeyValue GetZelJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_ZEL_SHOP_ID, shopID, P_ZEL_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    /// <summary>
    /// The two arena point columns have no field in OpeShopBuy: they are sent, but their values are
    /// not kept from a reply.
    /// </summary>
    public static JsonKeyValue GetArenaPointJson(int shopID, int shopScheduleID, int buyCount) =>
        Buy(P_ARENA_POINT_SHOP_ID, shopID, P_ARENA_POINT_SHOP_SCHEDULE_ID, shopScheduleID, buyCount);

    /// <summary>
    /// Sends the full width of the table. GetRedCrystalJson(7, 3, 2) puts 7 at index 4, 3 at index
    /// 5 and 2 at index 14, and the other twelve texts stay empty.
    /// </summary>
    static JsonKeyValue Buy(string shopColumn, int shopID, string scheduleColumn, int shopScheduleID, int buyCount)
    {
        // A new array at each call, so nothing from an earlier purchase is left in it.
        var row = GetDefaultData();
        // Places are found by name, so the columns may be reordered without touching the builders.
        row[GetColumnIndex(shopColumn)] = $"{shopID}";
        row[GetColumnIndex(scheduleColumn)] = $"{shopScheduleID}";
        row[GetColumnIndex(P_BUY_CNT)] = $"{buyCount}";
        return Table(Columns(), row);
    }
}

public sealed class OpeShopBuyResponse : ListResponse<T_OPE_SHOP_BUY, OpeShopBuy>
{
    /// <summary>
    /// The base class puts the received rows into this list, which belongs to DataManager.
    /// </summary>
    protected override List<OpeShopBuy> Target => DataManager.Instance.OpeShopBuyList;
}
