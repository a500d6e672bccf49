/*
 * Puts together what a screen shows of a login bonus. A schedule from the store gives the dates
 * and the banner, the master row the name and layout, the player's entry the progress, and the
 * detail table the gift of each day. Nothing is kept between calls: each one reads the store again
 * and returns a new object, so a caller that needs fresh progress has to ask again.
 */
namespace Tessary.UI.Data;

public static class LoginBonusDataHolder
{
    static DataManager Store => DataManager.Instance;

    /// <summary>As it is now; null when there is no such schedule.</summary>
    public static UILoginBonusData? GetTargetScheduleIdData(int loginBonusScheduleId)
    {
        // Searching for the index lets a missing schedule be told apart by −1 before anything is
        // read from it.
        var index = Store.LoginBonusScheduleMstList.FindIndex(
            schedule => schedule.LoginBonusScheduleId == loginBonusScheduleId);
        return index < 0 ? null : CreateUiData(Store.LoginBonusScheduleMstList[index]);
    }

    /// <summary>Blank for a bonus that the master doesn't know.</summary>
    static UILoginBonusData CreateUiData(LoginBonusScheduleMst schedule)
    {
        // The blank object has neither name nor days, and its ids are 0.
        if (!MasterUtil.TryGetLoginBonusMst(out var row, schedule.LoginBonusId)) return new();
        // A player without an entry for this schedule gets the default one: LastIndex is then 0,
        // and ReadDays receives no marks.
        var player = Store.UserLoginBonusInfoList.Values.FirstOrDefault(
            info => info.LoginBonusScheduleId == schedule.LoginBonusScheduleId);
        return new()
        {
            LoginBonusScheduleId = schedule.LoginBonusScheduleId,
            LoginBonusId = schedule.LoginBonusId,
            Name = row.NAMEValue(),
            BannerPath = string.IsNullOrEmpty(schedule.IconPath) ? "" : ResourceUtil.NoticeFrontUrl + schedule.IconPath,
            UiType = row.LOGIN_BONUS_UI_TYPE,
            LineFeedValue = row.LINE_FEED_VALUE,
            SortOrder = schedule.Disporder,
            StartTime = UIConst.ConvertDateTime(schedule.Startdate),
            EndTime = UIConst.ConvertDateTime(schedule.Enddate),
            LastIndex = player.LastIndex,
            Items = ReadDays(schedule.LoginBonusId, player.SwitchInfo),
        };
    }

    static UILoginBonusItemData[] ReadDays(int loginBonusId, string? marks)
    {
        var days = new List<UILoginBonusItemData>();
        var texts = MasterUtil.GetLoginBonusDetailMstAccessor();
        foreach (var row in texts)
        {
            // The table holds the days of all bonuses together, so those of others are passed
            // over.
            if (row.LOGIN_BONUS_ID != loginBonusId) continue;
            var item = ItemUtil.getItemParam(row.ATTACH_INFOValue(texts));
            days.Add(new()
            {
                ItemParam = item,
                Name = ItemUtil.GetTypicalName(item, false),
                FrameType = row.FRAME_TYPE,
                IsGet = CommonUtil.CheckDecryptor(marks, row.SWITCH_INDEX),
                Index = row.INDEX,
            });
        }
        // Sorted here so that the result doesn't depend on the order of the table's rows. Days
        // with the same index keep that order.
        return [.. days.OrderBy(static day => day.Index)];
    }
}

/// <summary>A login bonus as it runs for some time.</summary>
public class UILoginBonusData : UIData
{
    public int LoginBonusScheduleId;
    public int LoginBonusId;
    public string? Name;
    /// <summary>Empty for none.</summary>
    public string? BannerPath;
    public int UiType;
    public int LineFeedValue;
    public int SortOrder;
    public DateTime StartTime;
    public DateTime EndTime;
    /// <summary>The day that the player received last; 0 for none.</summary>
    public int LastIndex;
    /// <summary>
    /// Ordered by Index. Null only in a blank object; a bonus without detail rows has an empty
    /// array.
    /// </summary>
    public UILoginBonusItemData[]? Items;
}
