/*
 * Builds gacha records from the lists that the server sent, joined with the player's own draws,
 * and keeps them by gacha id. GetData is the way in for both first use and refreshes: it reads the
 * details, then the gacha's own fields, then its schedule. Sorting and the search for the friend
 * gacha start from the schedules and go through GetData. The tutorial's gacha comes from master
 * rows instead and isn't kept.
 */
namespace Tessary.UI.Data;

/// <summary>The gachas that the server has offered since the start. Whether one still runs, it tells itself.</summary>
public class GachaDataHolder : DataHolder<UIGachaData>
{
    /// <summary>
    /// Refreshing runs the whole of GetData again. It finds the kept record and overwrites it in
    /// place, so screens that hold the object see the new values.
    /// </summary>
    static GachaDataHolder() => KeepUpToDate(static data => GetData(data.gachaId));

    static DataManager Store => DataManager.Instance;

    /// <summary>Always takes over what the server says now. Null for a gacha that it never offered.</summary>
    public static UIGachaData? GetData(int gachaId)
    {
        var data = datas.GetValueOrDefault(gachaId);
        var index = Store.GachaMstList.FindIndex(gacha => gacha.GachaId == gachaId);
        // A gacha that is no longer in the server's list comes back with its last known values, or
        // as null if it was never kept.
        if (index < 0 || gachaId == 0) return data;
        var details = ReadDetails(gachaId);
        data ??= datas[gachaId] = new() { id = gachaId };
        var gacha = Store.GachaMstList[index];
        data.name = gacha.Name;
        data.gachaId = gachaId;
        data.gachaType = (GachaType)gacha.GachaType;
        data.DispOrder = gacha.Disporder;
        data.BannerId = gacha.BannerId;
        data.Caption = gacha.Caption;
        data.detailList = details;
        ReadSchedule(data);
        return data;
    }

    public static UIGachaData[] GetSortedDataArray()
    {
        // Called for its effect: it creates or refreshes the record of each scheduled gacha before
        // datas is read below.
        foreach (var schedule in Store.GachaScheduleMstList) GetData(schedule.GachaId);
        // Includes kept gachas that have lost their schedule. Equal orders are settled by id:
        // order 1 with id 9 comes before order 1 with id 12, and both before order 2 with id 3.
        return [.. datas.Values.OrderBy(static data => data.order).ThenBy(static data => data.id)];
    }

    /// <summary>The one that the tutorial lets the player draw from.</summary>
    public static UIGachaData[] GetTutorialDataArray()
    {
        // The define names a detail, and the detail's row leads to the gacha that it belongs to.
        var detailId = MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_TUTORIAL_GACHA_DETAIL_ID) ?? 0;
        var detail = GetGachaDetailInfoFromBinary(detailId);
        var row = MasterUtil.GetGachaMst(detail.BaseGachaId);
        return
        [
            new()
            {
                // Only gachaId is set and id stays 0. There is no schedule either, so dates and
                // page addresses are left at their defaults.
                name = row.NAMEValue()!,
                gachaId = row.GACHA_ID,
                gachaType = GachaType.GachaTypeDia,
                DispOrder = row.DISPORDER,
                BannerId = row.BANNER_ID,
                Caption = row.CAPTIONValue()!,
                AttentionMessage = "",
                detailList = [detail],
            },
        ];
    }

    /// <summary>
    /// Builds a detail from master rows alone, so it has no buy count or last access of the player.
    /// </summary>
    public static GachaDetailInfo GetGachaDetailInfoFromBinary(int detailID)
    {
        var row = MasterUtil.GetGachaDetailMst(detailID);
        var detail = new GachaDetailInfo
        {
            DetailId = detailID,
            BaseGachaId = row.GACHA_ID,
            DispOrder = row.DISPORDER,
            Caption = row.CAPTIONValue()!,
            RapidCount = row.MAX_RAPID_CNT,
            ExecCount = row.MAX_EXEC_CNT,
            SwitchForbidden = "",
            SwitchComplete = "",
        };
        detail.SetCostAndCycle(row.COST_BASE_INFOValue(), row.CYCLE_INFOValue());
        return detail;
    }

    /// <summary>The gacha for friend points; null when none is on offer.</summary>
    public static UIGachaData? GetFriendGachaData()
    {
        foreach (var schedule in Store.GachaScheduleMstList)
        {
            // GetData refreshes the record first, so the check uses the current schedule. The
            // first running friend gacha in the order of the schedules wins, and a schedule whose
            // gacha is unknown is passed over.
            if (GetData(schedule.GachaId) is { gachaType: GachaType.GachaTypeFriend } gacha && gacha.CheckOnSchedule())
                return gacha;
        }
        return null;
    }

    /// <summary>A draw for friend points that comes back at set hours is there again.</summary>
    public static bool HasFreeDraw(DateTime now) => GetFriendGachaData() is { detailList: { } draws }
        && draws.Exists(draw => draw.CycleCount > 0
            && FreeDraw.TimeLeft(draw.CycleTimes, draw.LastAccessDate, now) is null);

    static List<GachaDetailInfo>? ReadDetails(int gachaId)
    {
        var details = new List<GachaDetailInfo>();
        foreach (var row in Store.GachaDetailMstList)
            if (row.GachaID == gachaId && ReadDetail(row) is { } detail) details.Add(detail);
        // Gives null instead of an empty list, so a caller that tests detailList for null also
        // covers a gacha whose details were all unreadable.
        return details is [] ? null : [.. details.OrderBy(static detail => detail.DispOrder)];
    }

    /// <summary>Null for one that can't be read.</summary>
    static GachaDetailInfo? ReadDetail(GachaDetailMst row)
    {
        // Draws are recorded for each detail, not for the gacha as a whole. HasFreeDraw later
        // works out the waiting time from the last access taken here.
        var player = Store.UserGachaInfoList.Find(info => info.GachaDetailId == row.GachaDetailID);
        var detail = new GachaDetailInfo
        {
            DetailId = row.GachaDetailID,
            BaseGachaId = row.GachaID,
            DispOrder = row.Disporder,
            Caption = row.Caption,
            RapidCount = row.MaxRapidCnt,
            ExecCount = row.MaxExecCnt,
            SwitchForbidden = row.SwitchForbidden,
            SwitchComplete = row.SwitchComp,
            LastAccessDate = player.LastAccessDate,
            BuyCount = player.BuyCnt,
        };
        // A detail whose cost or cycle can't be read is dropped, and the gacha keeps its other
        // ones.
        return detail.SetCostAndCycle(row.CostBaseInfo, row.CycleInfo) ? detail : null;
    }

    static void ReadSchedule(UIGachaData data)
    {
        var index = Store.GachaScheduleMstList.FindIndex(schedule => schedule.GachaId == data.gachaId);
        // Without a schedule, the order, message, addresses and dates stay as they were last read.
        if (index < 0) return;
        var schedule = Store.GachaScheduleMstList[index];
        // Pages are either complete addresses already or paths below the notice folder, and the
        // schedule's PathFull tells which.
        var folder = schedule.PathFull ? "" : ResourceUtil.NoticeFrontUrl;
        data.order = schedule.Disporder;
        data.AttentionMessage = schedule.Message;
        data.DetailURL = Address(schedule.Url);
        data.ProbabilityURL = Address(schedule.UrlRate);
        data.PathFull = schedule.PathFull;
        data.IsDispInDate = schedule.DispInDate;
        data.StartDate = schedule.Startdate;
        data.EndDate = schedule.Enddate;

        // A missing page stays empty. Otherwise the folder alone would look like an address.
        string Address(string? page) => string.IsNullOrEmpty(page) ? "" : folder + page;
    }
}
