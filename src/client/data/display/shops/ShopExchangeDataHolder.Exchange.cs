/*
 * Builds the products of the exchange shops. Read turns each shop's own table into ShopProduct
 * rows, so that the rest of the code is the same for all. AddProducts then joins the rows to a
 * schedule by their group, reads item and price, and works out stock and marks. MakeDataList puts
 * the products of all schedules of a shop into one sorted list, while MakeScheduleDataList keeps
 * those of each event under its schedule. Both depend on the time at which they run.
 */
namespace Tessary.UI.Data;

public static partial class ShopExchangeDataHolder
{
    /// <summary>
    /// Schedules, purchases and table must belong to the same shop, because purchases are matched
    /// by product id alone.
    /// </summary>
    static readonly FromStore<List<UIShopExchangeData>> redCrystalShop = new(static () => MakeDataList(
        ShopType.ShopTypeRedCrystal, Store.RedCrystalShopScheduleMstList, Store.UserRedCrystalShopInfoList,
        Read(MasterUtil.GetRedCrystalShopMstAccessor(), ShopProduct.Of)));

    static readonly FromStore<List<UIShopExchangeData>> friendShop = new(static () => MakeDataList(
        ShopType.ShopTypeFriendPoint, Store.FriendPointShopScheduleMstList, Store.UserFriendPointShopInfoList,
        Read(MasterUtil.GetFriendPointShopMstAccessor(), ShopProduct.Of)));

    static readonly FromStore<List<UIShopExchangeData>> zelShop = new(static () => MakeDataList(
        ShopType.ShopTypeZelShop, Store.ZelShopScheduleMstList, Store.UserZelShopInfoList,
        Read(MasterUtil.GetZelShopMstAccessor(), ShopProduct.Of)));

    static readonly FromStore<List<UIShopExchangeData>> arenaShop = new(static () => MakeDataList(
        ShopType.ShopTypeArenaPoint, Store.ArenaPointShopScheduleMstList, Store.UserArenaPointShopInfoList,
        Read(MasterUtil.GetArenaPointShopMstAccessor(), ShopProduct.Of)));

    /// <summary>
    /// Events need a list of schedules instead of products, so this goes through
    /// MakeScheduleDataList, which takes schedules and purchases from the store itself.
    /// </summary>
    static readonly FromStore<List<UIShopScheduleData>> eventShops = new(static () => MakeScheduleDataList(
        Read(MasterUtil.GetEventShopMstAccessor(), ShopProduct.Of)));

    /// <summary>Whether an exchange shop can sell it.</summary>
    public static bool IsSupportItemType(CmnItemType type) => type
        is (>= CmnItemType.CmnItemTypeItemEquip and <= CmnItemType.CmnItemTypeItemUnitSoul)
        or CmnItemType.CmnItemTypeBeast;

    /// <summary>
    /// Reads the whole table once, before any schedule is looked at, so AddProducts can go through
    /// the same rows for each schedule.
    /// </summary>
    static List<ShopProduct> Read<T>(Accessor<T> table, Func<T, IAccessHelper, ShopProduct> read)
        where T : unmanaged
    {
        var rows = new List<ShopProduct>(table.NumOfRows);
        foreach (var row in table)
            rows.Add(read(row, table));
        return rows;
    }

    static List<UIShopExchangeData> MakeDataList(
        ShopType type, List<ShopScheduleMst> schedules, List<UserShopInfo> userInfos, List<ShopProduct> rows)
    {
        // Two open schedules with the same group both add its products, so an id can occur twice,
        // told apart by sheduleID.
        var products = new List<UIShopExchangeData>();
        foreach (var schedule in schedules)
            AddProducts(products, type, schedule, userInfos, rows);
        // The schedule's order outweighs the product's: one with order 1 under a schedule of 2
        // stands before one with order 9 under a schedule of 1.
        return
        [
            .. products.OrderByDescending(static product => product.groupOrder)
                .ThenByDescending(static product => product.order),
        ];
    }

    static List<UIShopScheduleData> MakeScheduleDataList(List<ShopProduct> rows)
    {
        var schedules = new List<UIShopScheduleData>();
        foreach (var schedule in Store.EventShopScheduleMstList)
        {
            // Closed shops stay, and say so.
            if (!UIConst.IsInsideTime(schedule.Startdate, 0)) continue;
            // The list must exist before AddProducts is called, which only adds to it.
            var data = new UIShopScheduleData
            {
                sheduleID = schedule.ShopScheduleId,
                order = schedule.Disporder,
                bannerPath = ResourceUtil.NoticeFrontUrl + schedule.IconPath,
                dataList = [],
            };
            // Sets both forms of the close date, so it is used instead of the field.
            data.SetCloseDate(schedule.CloseDate);
            // With 0 for the start, only the close date is tested.
            data.isEndEvent = !UIConst.IsInsideTime(0, schedule.CloseDate);
            // AddProducts tests Enddate by itself, so an event past its end stays in the result
            // with an empty list.
            AddProducts(data.dataList, ShopType.ShopTypeEventShop, schedule, Store.UserEventShopInfoList, rows);
            schedules.Add(data);
        }
        // Only the schedules are sorted; the products within each keep the order of the table.
        return [.. schedules.OrderByDescending(static data => data.order)];
    }

    /// <summary>Adds what the schedule offers now.</summary>
    static void AddProducts(
        List<UIShopExchangeData> products, ShopType type, ShopScheduleMst schedule, List<UserShopInfo> userInfos,
        List<ShopProduct> rows)
    {
        // An end of 0 is converted like any other here, so isNoLimitDate, and not endDate, tells
        // whether there is an end.
        var endDate = UIConst.ConvertDateTime(schedule.Enddate);
        var closeDate = UIConst.ConvertDateTime(schedule.CloseDate);
        // Only the end date stops the products. Past the close date they are still added, with
        // isEventLimit set.
        if (!UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate)) return;
        var marks = GetShopSwitchInfo(schedule.ShopScheduleId, type);
        foreach (var row in rows)
        {
            // The group is compared first, so items and prices are read only for rows of this
            // schedule. A row whose item can't be sold or whose price can't be read is left out.
            if (row.Group != schedule.ShopGroupId || ReadItem(row) is not { } item
                || ItemUtil.ReadPrice(row.Price, $"{type} {row.Id}") is not { } price)
                continue;
            // A stock of 10 with 3 bought leaves 7. Without a limit curStock goes below 0, and
            // IsSoldOut stays false because maxStock is 0.
            products.Add(new()
            {
                id = row.Id,
                order = row.Order,
                sheduleID = schedule.ShopScheduleId,
                shopType = type,
                groupOrder = schedule.Disporder,
                catalystItemType = price.ItemType,
                catalystItemId = price.ItemId,
                price = price.Quantity,
                stockResetDays = row.ResetDays,
                curStock = row.Stock - userInfos.Find(info => info.ShopId == row.Id).BuyCnt,
                maxStock = row.Stock,
                endDate = endDate,
                isNoLimitDate = schedule.Enddate == 0,
                featureStatuses = item.itemType == CmnItemType.CmnItemTypeItemEquip ? GetFeatureStatuses(item) : null,
                rewardItemData = item,
                isNew = Fresh.IsNew(marks, row.SwitchIndex),
                switchIndex = row.SwitchIndex,
                bannerPath = ResourceUtil.NoticeFrontUrl + schedule.IconPath,
                closeDate = closeDate,
                isEventLimit = !UIConst.IsInsideTime(0, schedule.CloseDate),
            });
        }
    }

    /// <summary>Null for what can't be sold here.</summary>
    static UIItemData? ReadItem(ShopProduct row)
    {
        // Type, id and number in this order, so "40:1234:5" would be type 40, id 1234 and a
        // possession of 5.
        var text = new PackedText(row.Items);
        var item = new UIItemData
        {
            itemType = (CmnItemType)text.Number(0),
            id = text.Number(1),
            possession = text.Number(2),
        };
        // Comes before the master lookup, so only supported types reach it; null makes AddProducts
        // skip the row.
        if (!IsSupportItemType(item.itemType)) return null;
        // Must run before the item is returned, since GetFeatureStatuses needs its category and
        // equipParams, which aren't set above.
        ItemDataHolder.InitFromMaster(ref item);
        return item;
    }

    /// <summary>
    /// Called only for equipment. The category picks the order, and one that isn't listed gives an
    /// empty array instead of null.
    /// </summary>
    static UIShopExchangeData.FeatureStatus[] GetFeatureStatuses(UIItemData item)
    {
        var statuses = item.category switch
        {
            ItemCategory.Weapon => FeatureOrder.Weapon,
            ItemCategory.Armor => FeatureOrder.Armor,
            ItemCategory.Accessory => FeatureOrder.Accessory,
            _ => [],
        };
        // A status's number is its index in equipParams; where the array is missing or too short
        // the value is 0, and the status still gets its entry.
        return Array.ConvertAll(statuses, status => new UIShopExchangeData.FeatureStatus(
            status, item.equipParams?.ElementAtOrDefault((int)status) ?? 0));
    }
}
