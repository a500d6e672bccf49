namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <summary>Whether the player has a switch on.</summary>
    public static bool GetSwitch(int switchID)
    {
        if (switchID < 1) return false;
        var row = GetSwitchMst(switchID);
        return DataManager.Instance.UserSwitchTypeInfoList.TryGetValue(row.SWITCH_TYPE, out var info) &&
            CommonUtil.CheckDecryptor(info.SwitchInfo, row.SWITCH_INDEX);
    }

    /// <summary>Whether the player has the switch on that opens a feature.</summary>
    public static bool IsSetSwitchByFunctionMst(FuncitonList functionID)
    {
        var need = GetFunctionMstNeedSwitchValue((int)functionID);
        if (int.TryParse(need, CultureInfo.InvariantCulture, out var switchID)) return GetSwitch(switchID);
        Log.Once($"{functionID} stays closed: it needs \"{need}\", which is no switch.");
        return false;
    }
}
