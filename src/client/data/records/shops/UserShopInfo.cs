namespace Tessary.Connect;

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
