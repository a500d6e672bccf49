namespace Tessary.Connect;

public struct BootResult
{
    public int IsTutorial;
}

public struct OpeCycleHomeUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleHomeMarginSec;
    public int NoReadMailCnt;
    public int LoginBonusReceiveFlag;
    public int ArenaAttackedFlag;

    public void SetNoReadMailCnt(int count) => NoReadMailCnt = count;
}

public struct UserDiamondFreeInfo
{
    public string UserId;
    public int Free;
    public int Give;
}

public struct UserDiamondPayInfo
{
    public string UserId;
    public string Platform;
    public int Pay;
}

/// <summary>The age bracket that limits what the player may spend in a month.</summary>
public struct UserPurchaseSettingInfo
{
    public string UserId;
    public string Platform;
    public int PurchaseAgeLimitId;
    /// <summary>Year and month in one number, as in 199912.</summary>
    public int BirthSettingYm;
    public int MonthAmount;
    public int TotalAmount;

    public readonly int BirthSettingYear => BirthSettingYm / 100;

    public readonly int BirthSettingMonth => BirthSettingYm % 100;
}
