namespace Tessary.UI.Data;

/// <summary>What the shops offer.</summary>
public static partial class ShopExchangeDataHolder
{
    static DataManager Store => DataManager.Instance;

    /// <summary>Null for the events, whose products stand under their schedules.</summary>
    public static List<UIShopExchangeData>? GetDataArrayByCategory(ExchangeShopCategory category) => category switch
    {
        ExchangeShopCategory.RedCrystal => redCrystalShop.Value,
        ExchangeShopCategory.ArenaPoint => arenaShop.Value,
        ExchangeShopCategory.FriendPoint => friendShop.Value,
        ExchangeShopCategory.Zel => zelShop.Value,
        _ => null,
    };

    public static List<UIShopScheduleData> GetScheduleDataByEvent() => eventShops.Value;

    public static bool FindScheduleDataByEvent(int scheduleID, out UIShopScheduleData? data)
    {
        data = eventShops.Value.Find(schedule => schedule.sheduleID == scheduleID);
        return data is not null;
    }

    public static List<UIShopCampaignSlotData> GetCampignDataArray() => campaigns.Value;

    public static List<UIShopCampaignSlotData> GetCampignSpDataArray() => campaignsSp.Value;

    /// <summary>For the way to the shops.</summary>
    public static int GetNewCount() => GetNewCountAllCategory() + CampaignNewCount() + CampaignSpNewCount(true);

    /// <summary>How many products of a tab the player hasn't looked at yet.</summary>
    public static int GetNewCountByCategory(ExchangeShopCategory category)
    {
        if (category != ExchangeShopCategory.Event) return CountNew(GetDataArrayByCategory(category));
        var count = 0;
        foreach (var schedule in eventShops.Value)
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

    public static int CampaignNewCount() => CountNew(campaigns.Value, static slot => slot.datas);

    /// <param name="isPriority">Only counts the first slot, which is all that the shop page shows.</param>
    public static int CampaignSpNewCount(bool isPriority) =>
        CountNew(isPriority ? campaignsSp.Value.Take(1) : campaignsSp.Value, static slot => slot.spDatas);

    /// <summary>The marks of what the player has looked at; empty when there is nothing.</summary>
    public static string GetShopSwitchInfo(int scheId, ShopType type)
    {
        foreach (var info in Store.UserShopSwitchInfoList)
            if (info.ShopScheduleId == scheId && info.ShopType == (int)type) return info.SwitchInfo;
        return "";
    }

    static int CountNew(List<UIShopExchangeData>? products) => products?.Count(static product => product.isNew) ?? 0;

    static int CountNew(
        IEnumerable<UIShopCampaignSlotData> slots, Func<UIShopCampaignSlotData, UIShopCampaignProduct[]?> products) =>
        slots.Sum(slot => products(slot)?.Count(static product => product.isNew) ?? 0);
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
