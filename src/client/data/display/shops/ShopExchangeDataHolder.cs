namespace Tessary.UI.Data;

/// <summary>
/// What the shops offer. Each list is built anew when a screen asks for it, and only as fresh as that; null before.
/// </summary>
public partial class ShopExchangeDataHolder : DataHolder<UIShopExchangeData>
{
    public static List<UIShopExchangeData>? redCrystalShopDataList;
    public static List<UIShopExchangeData>? friendShopDataList;
    public static List<UIShopExchangeData>? zelShopDataList;
    public static List<UIShopExchangeData>? arenaShopDataList;
    public static List<UIShopScheduleData>? eventShopScheduleDataList;
    public static List<UIShopCampaignSlotData>? campaignShopDataList;
    public static List<UIShopCampaignSlotData>? campaignShopSpDataList;

    static ShopExchangeDataHolder() => DataHolders.Cleared += static () =>
    {
        redCrystalShopDataList = friendShopDataList = zelShopDataList = arenaShopDataList = null;
        eventShopScheduleDataList = null;
        campaignShopDataList = campaignShopSpDataList = null;
    };

    static DataManager Store => DataManager.Instance;

    /// <summary>Null for the events, whose products stand under their schedules.</summary>
    public static List<UIShopExchangeData>? GetDataArrayByCategory(ExchangeShopCategory category) => category switch
    {
        ExchangeShopCategory.RedCrystal => redCrystalShopDataList,
        ExchangeShopCategory.ArenaPoint => arenaShopDataList,
        ExchangeShopCategory.FriendPoint => friendShopDataList,
        ExchangeShopCategory.Zel => zelShopDataList,
        _ => null,
    };

    public static List<UIShopScheduleData>? GetScheduleDataByEvent() => eventShopScheduleDataList;

    public static bool FindScheduleDataByEvent(int scheduleID, out UIShopScheduleData? data)
    {
        data = eventShopScheduleDataList?.Find(schedule => schedule.sheduleID == scheduleID);
        return data is not null;
    }

    public static List<UIShopCampaignSlotData>? GetCampignDataArray() => campaignShopDataList;

    public static List<UIShopCampaignSlotData>? GetCampignSpDataArray() => campaignShopSpDataList;

    /// <summary>How many products of a tab the player hasn't looked at yet.</summary>
    public static int GetNewCountByCategory(ExchangeShopCategory category)
    {
        if (category != ExchangeShopCategory.Event) return CountNew(GetDataArrayByCategory(category));
        var count = 0;
        foreach (var schedule in eventShopScheduleDataList ?? [])
            count += CountNew(schedule.dataList);
        return count;
    }

    /// <summary>For the badge of the exchange page, which leaves the zel shop out.</summary>
    public static int GetNewCountAllCategory()
    {
        var count = GetNewCountByCategory(ExchangeShopCategory.RedCrystal)
            + GetNewCountByCategory(ExchangeShopCategory.FriendPoint)
            + GetNewCountByCategory(ExchangeShopCategory.Event);
        return CommonUtil.CheckFunctionAchived(FuncitonList.FunctionArena)
            ? count + GetNewCountByCategory(ExchangeShopCategory.ArenaPoint)
            : count;
    }

    public static int CampaignNewCount() => CountNew(campaignShopDataList, static slot => slot.datas);

    /// <param name="isPriority">Only counts the first slot, which is all that the shop page shows.</param>
    public static int CampaignSpNewCount(bool isPriority) =>
        CountNew(isPriority ? campaignShopSpDataList?.Take(1) : campaignShopSpDataList, static slot => slot.spDatas);

    /// <summary>The marks of what the player has looked at; empty when there is nothing.</summary>
    public static string GetShopSwitchInfo(int scheId, ShopType type)
    {
        foreach (var info in Store.UserShopSwitchInfoList)
        {
            if (info.ShopScheduleId == scheId && info.ShopType == (int)type) return info.SwitchInfo;
        }
        return "";
    }

    static int CountNew(List<UIShopExchangeData>? products) => products?.Count(static product => product.isNew) ?? 0;

    static int CountNew(
        IEnumerable<UIShopCampaignSlotData>? slots, Func<UIShopCampaignSlotData, UIShopCampaignProduct[]?> products) =>
        slots?.Sum(slot => products(slot)?.Count(static product => product.isNew) ?? 0) ?? 0;
}

/// <summary>A page of products on the shop page.</summary>
public class UIShopCampaignSlotData : UIData
{
    public CampaignType campaignType;
    public int sheduleID;
    /// <summary>Null for a special campaign, as the next one for any other.</summary>
    public UIShopCampaignData[]? datas;
    public UIShopCampaignSpData[]? spDatas;
}

/// <summary>The tabs of the exchange page.</summary>
public enum ExchangeShopCategory
{
    RedCrystal = 0,
    ArenaPoint = 1,
    FriendPoint = 2,
    Event = 3,
    Zel = 4,
}

/// <summary>A pack of the premium currency, sold by the device's store.</summary>
public class UIShopCampaignSpData : UIShopCampaignProduct
{
    public string productID;
    /// <summary>What the store calls it.</summary>
    public string productSpecificID;
    public int freeDiamondNum;
    public int payDiamondNum;
    public bool isNoLimitDate;
}

/// <summary>A product of a campaign, paid with what the player has.</summary>
public class UIShopCampaignData : UIShopCampaignProduct
{
    public CmnItemType catalystItemType;
    public int catalystItemId;
    public SimpleItemData[] rewardItemData;
}

public enum CampaignType
{
    Campaign = 0,
    /// <summary>Sells packs of the premium currency for money.</summary>
    CampaignSp = 1,
}
