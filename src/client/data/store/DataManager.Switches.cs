using Tessary.Master;

namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>The player's progress flags by switch type.</summary>
    public Dictionary<int, UserSwitchTypeInfo> UserSwitchTypeInfoList;
    /// <summary>The notices read, by year.</summary>
    public Dictionary<int, UserNoticeSwitchInfo> UserNoticeSwitchInfoList;
    /// <summary>Switch lists that were reached here and that the server doesn't know yet.</summary>
    public List<string> UpdateSwitchList;
    /// <summary>Notices that were read here and that the server doesn't know of yet.</summary>
    List<(int Year, int Index, int Id)> readNotices;
    public List<OpeNotice> OpeNoticeList;
    public List<NoticeMst> NoticeMstList;

    /// <summary>Whether all switches of a list are on. <paramref name="none"/> answers for an empty list.</summary>
    public bool IsSwitch(string? switchValue, bool none, Accessor<SwitchMst>? acc = null)
    {
        if (string.IsNullOrEmpty(switchValue)) return none;
        acc ??= SwitchAccessor();
        foreach (var piece in switchValue.AsSpan().Split(','))
        {
            _ = int.TryParse(switchValue.AsSpan(piece), CultureInfo.InvariantCulture, out var switchId);
            if (!IsSwitch(switchId, none, acc)) return false;
        }
        return true;
    }

    /// <summary><paramref name="none"/> answers for switch 0; a switch that the master doesn't know is off.</summary>
    public bool IsSwitch(int switchId, bool none, Accessor<SwitchMst>? acc = null)
    {
        if (switchId == 0) return none;
        acc ??= SwitchAccessor();
        return acc is not null && acc.FindInt32(switchId, out var row) >= 0
            && IsSwitch(row.SWITCH_TYPE, row.SWITCH_INDEX);
    }

    public bool IsSwitch(int switchType, int switchIndex) =>
        UserSwitchTypeInfoList.TryGetValue(switchType, out var info)
            && CommonUtil.CheckDecryptor(info.SwitchInfo, switchIndex);

    /// <summary>Whether the switches are on, or were reached here and wait to be reported.</summary>
    public bool IsSwitchWithUpdateSwitch(string? switchValue) =>
        IsSwitch(switchValue, true) || UpdateSwitchList.Contains(switchValue!);

    /// <summary>Whether a notice counts as read; outside its time it always does.</summary>
    public bool IsNoticeSwitch(int year, DateTime startTime, DateTime endTime, int switchIndex) =>
        !UIConst.IsInsideTime(startTime, endTime)
            || readNotices.Exists(read => (read.Year, read.Index) == (year, switchIndex))
            || !Fresh.IsNew(UserNoticeSwitchInfoList.GetValueOrDefault(year).SwitchInfo, switchIndex);

    /// <summary>The player has read it, and the server learns of it.</summary>
    public void ReadNotice(in NoticeMst notice)
    {
        readNotices.Add((notice.CreateYear, notice.SwitchIndex, notice.NoticeId));
        OnEdited();
    }

    /// <summary>
    /// Remembers reached switches for the next report; false when they already are, or there are none.
    /// </summary>
    public bool AddUpdateSwitch(string? switchValue)
    {
        if (string.IsNullOrEmpty(switchValue) || UpdateSwitchList.Contains(switchValue)) return false;
        UpdateSwitchList.Add(switchValue);
        return true;
    }

    public Report<string> ReportSwitches() => new(UpdateSwitchList);

    public Report<(int Year, int Index, int Id)> ReportNotices() => new(readNotices);

    static Accessor<SwitchMst>? SwitchAccessor() =>
        MasterManager.InstanceOrNull is { HasCurrent: true } master
            ? master.Current.GetAccessor<SwitchMst>(MasterConst.SwitchMstCrc32)
            : null;

    void InitializeSwitches()
    {
        UserSwitchTypeInfoList = [];
        UserNoticeSwitchInfoList = [];
        UpdateSwitchList = [];
        readNotices = [];
        OpeNoticeList = [];
        NoticeMstList = [];
    }
}
