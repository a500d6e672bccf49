namespace Tessary.Connect;

public struct UserShopSwitchInfo
{
    public int ShopScheduleId;
    public int ShopType;
    public string SwitchInfo;
}
