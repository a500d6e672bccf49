namespace Tessary.Connect;

public struct OpeCycleShopUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleShopMarginSec;
    /// <summary>Above 0 while a stock update waits.</summary>
    public int UpdateShopStockState;

    public void ClearUpdateShopStockState() => UpdateShopStockState = 0;
}

public struct OpeShopBuy
{
    public int CampaignShopId;
    public int CampaignShopScheduleId;
    public int CampaignSpShopId;
    public int CampaignSpShopScheduleId;
    public int RedCrystalShopId;
    public int RedCrystalShopScheduleId;
    public int EventShopId;
    public int EventShopScheduleId;
    public int FriendPointShopId;
    public int FriendPointShopScheduleId;
    public int ZelShopId;
    public int ZelShopScheduleId;
    public int BuyCnt;
}

public struct ShopScheduleMst
{
    public int ShopScheduleId;
    public string Name;
    public int ShopGroupId;
    public string IconPath;
    public int Disporder;
    public long CloseDate;
    public long Startdate;
    /// <summary>0 for a shop without end.</summary>
    public long Enddate;
}

public struct UserCampaignShopInfo
{
    public string UserId;
    public int CampaignShopId;
    public int CampaignShopScheduleId;
    public string StartYmd;
    public string LastAccessYmd;
    public int BuyCnt;
}

public struct UserShopInfo
{
    public string UserId;
    public int ShopId;
    public int ShopScheduleId;
    /// <summary>Empty for the shops whose table has no such column.</summary>
    public string StartYmd = "";
    public string LastAccessYmd;
    public int BuyCnt;

    public UserShopInfo() { }
}

public struct UserShopSwitchInfo
{
    public int ShopScheduleId;
    public int ShopType;
    public string SwitchInfo;
}
