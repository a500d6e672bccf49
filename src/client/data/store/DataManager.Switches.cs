using Tessary.Connect;
using Tessary.Util;

namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>The player's progress flags by switch type.</summary>
    public Dictionary<int, UserSwitchTypeInfo> UserSwitchTypeInfoList;
    /// <summary>The notices read, by year.</summary>
    public Dictionary<int, UserNoticeSwitchInfo> UserNoticeSwitchInfoList;
    /// <summary>Switch lists that were reached here and that the server doesn't know yet.</summary>
    public List<string> UpdateSwitchList;
    public List<OpeNotice> OpeNoticeList;
    public List<NoticeMst> NoticeMstList;

    public bool IsSwitch(int switchType, int switchIndex) =>
        UserSwitchTypeInfoList.TryGetValue(switchType, out var info) && CommonUtil.CheckDecryptor(info.SwitchInfo, switchIndex);

    /// <summary>Remembers reached switches for the next report; false when they already are, or there are none.</summary>
    public bool AddUpdateSwitch(string? switchValue)
    {
        if (string.IsNullOrEmpty(switchValue) || UpdateSwitchList.Contains(switchValue))
            return false;
        UpdateSwitchList.Add(switchValue);
        return true;
    }

    public bool CheckUpdateSwitch() => UpdateSwitchList.Count > 0;

    void InitializeSwitches()
    {
        UserSwitchTypeInfoList = [];
        UserNoticeSwitchInfoList = [];
        UpdateSwitchList = [];
        OpeNoticeList = [];
        NoticeMstList = [];
    }
}
