namespace Tessary.Connect;

/// <summary>The age bracket that limits what the player may spend in a month.</summary>
public struct UserPurchaseSettingInfo
{
    public string UserId;
    public string Platform;
    public int PurchaseAgeLimitId;
    public int BirthSettingYear;
    public int BirthSettingMonth;
    public int MonthAmount;
    public int TotalAmount;
}
