namespace Tessary.Connect;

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
