namespace Tessary.Connect;

public struct UserCampaignShopInfo
{
    public string UserId;
    public int CampaignShopId;
    public int CampaignShopScheduleId;
    public string StartYmd;
    public string LastAccessYmd;
    public int BuyCnt;
}
