/*
 * Holds rows against the limits of the screens that show them. Run joins three kinds of check:
 * what exchange shops sell, what a limit break costs, and how many rows share one page. The first
 * two read item lists through KindsOf, and the last uses CheckCount with the table, column and
 * limit given by Run.
 */
using Tessary.Constants.Game;
using Tessary.UI.Data;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds what a screen leaves out, because it has no room or no picture for it.</summary>
static class RoomCheck
{
    const int MaterialRows = 3, WaysToDraw = 3, CampaignPanels = 4;

    static readonly string[] exchangeShops =
        ["ARENA_POINT_SHOP_MST", "EVENT_SHOP_MST", "FRIEND_POINT_SHOP_MST", "RED_CRYSTAL_SHOP_MST", "ZEL_SHOP_MST"];

    public static IEnumerable<ContentException> Run(MasterTables master) =>
        CheckExchange(master).Concat(CheckLimitBreaks(master))
            .Concat(CheckCount(master["GACHA_DETAIL_MST"], "GACHA_ID", WaysToDraw, "buttons to draw with"))
            .Concat(CheckCount(master["CAMPAIGN_SHOP_MST"], "CAMPAIGN_SHOP_GROUP_ID", CampaignPanels, "products"))
            .Concat(CheckCount(
                master["CAMPAIGN_SP_SHOP_MST"], "CAMPAIGN_SP_SHOP_GROUP_ID", CampaignPanels, "products"));

    /// <summary>
    /// Rows keep their order within a group, so those past the limit are blamed, not the whole
    /// page. With room for 4, a group of six yields mistakes for the fifth and sixth rows.
    /// </summary>
    static IEnumerable<ContentException> CheckCount(
        IEnumerable<WrittenRow> rows, string page, int most, string things) =>
        from shown in rows.GroupBy(row => row[page])
        from row in shown.Skip(most)
        select row.Mistake($"{page} {shown.Key} has room for {most} {things}");

    /// <summary>
    /// One unsupported item is enough to report the good, and it is reported once. An empty
    /// ITEM_INFO has no kinds and passes.
    /// </summary>
    static IEnumerable<ContentException> CheckExchange(MasterTables master) =>
        from shop in exchangeShops
        from good in master[shop]
        where !KindsOf(good["ITEM_INFO"]).All(ShopExchangeDataHolder.IsSupportItemType)
        select good.Mistake(
            "ITEM_INFO: exchange shops sell equipment, materials, important items, wishes and beasts");

    static IEnumerable<ContentException> CheckLimitBreaks(MasterTables master) =>
        from step in master["UNIT_DRESS_LIMITBREAK_MST"]
        let kinds = KindsOf(step["CATALYST"])
        where kinds.Length > MaterialRows || kinds.Any(static kind => kind != CmnItemType.CmnItemTypeItemMaterial)
        select step.Mistake($"CATALYST: only materials can stand here, {MaterialRows} at most");

    /// <summary>
    /// Takes what stands before the first colon of each item, so "3:101:5,4:7:1" gives kinds 3 and
    /// 4. Text that can't be read as a kind becomes 0.
    /// </summary>
    static CmnItemType[] KindsOf(string items) =>
        Array.ConvertAll(items.Split(',', StringSplitOptions.RemoveEmptyEntries),
            static item => Enum.TryParse<CmnItemType>(item.Split(':')[0], out var kind) ? kind : 0);
}
