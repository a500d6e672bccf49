/*
 * Builds the slots of the two kinds of campaigns: those paid with what the player has and those
 * sold for money. Both go through MakeCampaignSlotDataList, which calls a fill function for each
 * schedule, and on to MakeProducts, which checks the time, splits the list of products and adds
 * what the player has bought. The two kinds differ in the reader that MakeProducts is given, in
 * the user's purchases and in which array of the slot is filled. The time is checked while a list
 * is built, not when it is shown.
 */
using Ovrane.Localization;

namespace Tessary.UI.Data;

public static partial class ShopExchangeDataHolder
{
    /// <summary>
    /// Sets only datas and leaves spDatas null; the check for empty slots relies on just one of
    /// them being set.
    /// </summary>
    static readonly FromStore<List<UIShopCampaignSlotData>> campaigns = new(static () => MakeCampaignSlotDataList(
        CampaignType.Campaign, Store.CampaignShopScheduleMstList,
        static schedule => new() { datas = MakeCampaignDataList(schedule) }));

    static readonly FromStore<List<UIShopCampaignSlotData>> campaignsSp = new(static () => MakeCampaignSlotDataList(
        CampaignType.CampaignSp, Store.CampaignSpShopScheduleMstList,
        static schedule => new() { spDatas = MakeCampaignSpDataList(schedule) }));

    /// <summary>When a stock that was last touched on a day, such as "20250401", fills up again.</summary>
    public static DateTime GetStockResetDate(string? lastAccessYMD, int resetDays)
    {
        // A text that is no date gives the default DateTime, which callers must not take for a
        // real reset.
        if (!UIConst.ConvertDateTimeYMD(lastAccessYMD, out var date)) return default;
        // The reset falls on the hour at which the game's day changes, or on midnight if none is
        // defined. With "20250401", 7 days and an hour of 4, it is 8 April 2025, 4:00.
        var hour = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_SWITCHING_TIME_OF_THE_DAY) ?? 0;
        return date.AddDays(resetDays).AddHours(hour);
    }

    /// <summary>A slot for each schedule that offers something.</summary>
    static List<UIShopCampaignSlotData> MakeCampaignSlotDataList(
        CampaignType type, List<ShopScheduleMst> schedules, Func<ShopScheduleMst, UIShopCampaignSlotData> fill)
    {
        // Slots keep the order of the schedules and are not sorted by their own order field.
        // CampaignSpNewCount counts only the first one when asked for priority, so this order
        // matters.
        var slots = new List<UIShopCampaignSlotData>();
        foreach (var schedule in schedules)
        {
            var slot = fill(schedule);
            slot.campaignType = type;
            slot.sheduleID = schedule.ShopScheduleId;
            slot.order = schedule.Disporder;
            // An empty array drops the slot, but a null one doesn't match the pattern, so the
            // array that the other kind uses does no harm.
            if (slot is not ({ datas: [] } or { spDatas: [] })) slots.Add(slot);
        }
        return slots;
    }

    static UIShopCampaignData[] MakeCampaignDataList(ShopScheduleMst schedule) =>
        MakeProducts(ShopType.ShopTypeCampaign, schedule, Store.UserCampaignShopInfoList, ReadCampaignProduct);

    static UIShopCampaignSpData[] MakeCampaignSpDataList(ShopScheduleMst schedule) =>
        MakeProducts(ShopType.ShopTypeCampaignSp, schedule, Store.UserCampaignSpShopInfoList, ReadCampaignSpProduct);

    /// <summary>
    /// Finds the products of a campaign, which names them together with their banners, as in "12:a.png@15:b.png".
    /// </summary>
    static T[] MakeProducts<T>(
        ShopType type, ShopScheduleMst schedule, List<UserCampaignShopInfo> userInfos, Func<int, T?> read)
        where T : UIShopCampaignProduct
    {
        // An end of 0 means that the campaign doesn't end, shown as the largest date.
        var endDate = schedule.Enddate == 0 ? DateTime.MaxValue : UIConst.ConvertDateTime(schedule.Enddate);
        // The empty result makes MakeCampaignSlotDataList leave the whole slot out.
        if (!UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate) || string.IsNullOrEmpty(schedule.IconPath))
            return [];
        // The marks belong to the schedule and the shop type together, so one lookup serves all
        // its products.
        var marks = GetShopSwitchInfo(schedule.ShopScheduleId, type);
        var products = new List<T>();
        foreach (var piece in schedule.IconPath.Split(UtilityConst.Atmark))
        {
            var entry = new PackedText(piece);
            // One unreadable product is skipped, and the others of the campaign still show.
            if (read(entry.Number(0)) is not { } product) continue;
            product.scheduleID = schedule.ShopScheduleId;
            product.endDate = endDate;
            product.isNew = Fresh.IsNew(marks, product.switchIndex);
            product.bannerPath = ResourceUtil.NoticeFrontUrl + Bilingual.Pick(entry[1]);
            // Starts from the full stock, since a player who hasn't bought any has no entry. A
            // stock of 0 with 3 bought gives −3, which IsSoldOut ignores because it looks at
            // maxStock first.
            product.curStock = product.maxStock;
            // Without an entry stockResetDate stays at its default, as there is no last access to
            // count from.
            var index = userInfos.FindIndex(info => info.CampaignShopId == product.id);
            if (index >= 0)
            {
                product.curStock -= userInfos[index].BuyCnt;
                product.stockResetDate = GetStockResetDate(userInfos[index].LastAccessYmd, product.stockResetDays);
            }
            products.Add(product);
        }
        // The largest order comes first; equal ones stay as the campaign names them, because the
        // sort is stable.
        return [.. products.OrderByDescending(static product => product.order)];
    }

    /// <summary>Null for one whose price can't be read.</summary>
    static UIShopCampaignData? ReadCampaignProduct(int shopId)
    {
        var row = MasterUtil.GetCampaignShopMst(shopId);
        // The text with the id only tells ReadPrice which product it is reading.
        if (ItemUtil.ReadPrice(row.CATALYSTValue(), $"Campaign {shopId}") is not { } price) return null;
        // A missing ITEM_INFO is split as an empty text, which still gives one piece, so
        // rewardItemData has at least one entry.
        return new()
        {
            id = row.CAMPAIGN_SHOP_ID,
            order = row.DISPORDER,
            maxStock = row.STOCK_CNT,
            stockResetDays = row.STOCK_RESET_DAYS,
            switchIndex = row.SWITCH_INDEX,
            catalystItemType = price.ItemType,
            catalystItemId = price.ItemId,
            price = price.Quantity,
            rewardItemData = Array.ConvertAll(
                (row.ITEM_INFOValue() ?? "").Split(UtilityConst.Connma), static item => new SimpleItemData(item)),
        };
    }

    /// <summary>
    /// The stock and order come from the campaign's row, but the price and the paid and free
    /// diamonds come from the pack that its PRODUCT_ID names. It never gives null, so MakeProducts
    /// skips none of these.
    /// </summary>
    static UIShopCampaignSpData ReadCampaignSpProduct(int shopId)
    {
        var row = MasterUtil.GetCampaignSpShopMst(shopId);
        var productId = row.PRODUCT_IDValue() ?? "";
        var pack = MasterUtil.GetDiamondMst(productId);
        return new()
        {
            id = row.CAMPAIGN_SP_SHOP_ID,
            order = row.DISPORDER,
            maxStock = row.STOCK_CNT,
            stockResetDays = row.STOCK_RESET_DAYS,
            switchIndex = row.SWITCH_INDEX,
            productID = productId,
            productSpecificID = pack.PRODUCT_SPECIFIC_IDValue() ?? "",
            price = pack.AMOUNT,
            payDiamondNum = pack.PAY,
            freeDiamondNum = pack.FREE,
        };
    }
}
