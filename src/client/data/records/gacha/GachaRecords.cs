/*
 * Groups the gacha records: GachaMst is the root, while GachaDetailMst and GachaScheduleMst point
 * to it by gacha id. UserGachaInfo then counts purchases by detail and schedule.
 */
namespace Tessary.Connect;

/// <summary>
/// The key is spelled GachaID here but GachaId in GachaMst; both are ints.
/// </summary>
public struct GachaDetailMst
{
    public int GachaDetailID;
    public string Name;
    public int GachaID;
    public int Disporder;
    public string Caption;
    public string CostBaseInfo;
    public int MaxRapidCnt;
    public int MaxExecCnt;
    public string CycleInfo;
    public string SwitchForbidden;
    public string SwitchComp;
}

/// <summary>
/// Every field is text, GachaEffectId included, so it needs parsing to match a numeric id.
/// </summary>
public struct GachaLotResult
{
    public string GachaGroupInfo;
    public string GachaGroupDetailInfo;
    public string LotResult;
    public string ExchangeResult;
    public string RewardInfo;
    public string GachaEffectId;
    public string GachaEffectAidResourceInfo;
    public string GachaEffectAdvResourceInfo;
}

public struct GachaMst
{
    public int GachaId;
    public string Name;
    public int GachaType;
    public int Disporder;
    public int BannerId;
    public string Caption;
}

/// <summary>
/// One gacha can have several schedules, each with its own dates and message.
/// </summary>
public struct GachaScheduleMst
{
    public int GachaScheduleId;
    public string Name;
    public int GachaId;
    public int Disporder;
    public string Url;
    public string UrlRate;
    public string Message;
    public bool DispInDate;
    public bool PathFull;
    public long Startdate;
    public long Enddate;
}

public struct OpeCycleGachaUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleGachaMarginSec;
}

/// <summary>
/// Needs both GachaDetailId and GachaScheduleId to tell which draw BuyCnt counts.
/// </summary>
public struct UserGachaInfo
{
    public int UserId;
    public int GachaDetailId;
    public int GachaScheduleId;
    public long LastAccessDate;
    public int BuyCnt;
}
