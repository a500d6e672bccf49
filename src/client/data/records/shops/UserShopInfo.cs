namespace Tessary.Connect;

public struct UserShopInfo
{
    public string UserId;
    public int ShopId;
    public int ShopScheduleId;
    public string StartYmd;
    public string LastAccessYmd;
    public int BuyCnt;
}
