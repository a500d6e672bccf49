using Vantrel.Platform;

namespace Tessary.UI.Data;

/// <summary>A gacha with its ways to draw.</summary>
public class UIGachaData : UIData
{
    public int gachaId;
    public GachaType gachaType;
    /// <summary>In display order; null when there is none.</summary>
    public List<GachaDetailInfo>? detailList;
    public int DispOrder;
    public int BannerId;
    public string Caption;
    public string DetailURL;
    public string ProbabilityURL;
    /// <summary>The two addresses are complete ones.</summary>
    public bool PathFull;
    public string AttentionMessage;
    public bool IsDispInDate;
    /// <summary>In seconds since 1970, as the next one; 0 sets no limit.</summary>
    public long StartDate;
    public long EndDate;

    /// <summary>As <see cref="CheckOnSchedule"/> last found it.</summary>
    public bool IsOnSchedule { get; private set; }

    /// <summary>Whether it runs now.</summary>
    public bool CheckOnSchedule() =>
        IsOnSchedule = Schedule.IsOpen(StartDate, EndDate, ConnectHost.Current.GetNowTime());

    /// <summary>−1 for none.</summary>
    public int FindDetailInfoIndex(int detailId) => detailList?.FindIndex(detail => detail.DetailId == detailId) ?? -1;
}
