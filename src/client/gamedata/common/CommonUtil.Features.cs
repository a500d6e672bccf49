namespace Tessary.Util;

public static partial class CommonUtil
{
    public static bool CheckFunctionAchived(FuncitonList functionType) => CheckFunctionAchived((int)functionType);

    /// <summary>Whether the player has opened a feature.</summary>
    public static bool CheckFunctionAchived(int functionType)
    {
        var need = MasterUtil.GetFunctionMstNeedSwitchValue(functionType);
        if (string.IsNullOrEmpty(need)) return true;
        if (!int.TryParse(need, CultureInfo.InvariantCulture, out var switchId)) return false;
        var row = MasterUtil.GetSwitchMst(switchId);
        return DataManager.Instance.IsSwitch(row.SWITCH_TYPE, row.SWITCH_INDEX);
    }

    /// <summary>Whether the player has seen a story.</summary>
    public static bool IsShowAdv(int advId)
    {
        if (advId <= 0) return false;
        var row = MasterUtil.GetAdventureMst(advId);
        return DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(), true);
    }

    /// <summary>Whether to offer skipping: the quest tells a story that the player has seen.</summary>
    public static bool IsShowStorySkipDialog(int questId)
    {
        if (DataManager.Instance.ScenarioSetting.GetBoolValue(ConfigScenarioType.StorySkipNotShow)) return false;
        foreach (var phase in MasterUtil.GetQuestPhaseMstList(questId))
            if (phase.PHASE_TYPE == (int)QuestPhaseType.Adventure && IsShowAdv(phase.ADVENTURE_ID)) return true;
        return false;
    }

    public static int GetDeltaExp(UserTeamInfo curInfo, UserTeamInfo lastInfo) =>
        GetDeltaExp(curInfo.Lv, lastInfo.Lv, curInfo.Exp, lastInfo.Exp);

    /// <summary>The experience gained between two levels, each with what was gained within it.</summary>
    public static int GetDeltaExp(int curLv, int lastLv, int curExp, int lastExp)
    {
        var delta = curExp - lastExp;
        for (var lv = lastLv; lv < curLv; lv++)
            delta += MasterUtil.GetTeamLvMst(lv).EXP;
        return delta;
    }

    /// <summary>Shows what the player's rank and experience gained; false when there is nothing to show.</summary>
    public static bool TryLaunchPlayerRankExpSequence(UserTeamInfo before, UserTeamInfo after)
    {
        if (before.Exp >= after.Exp && before.Lv >= after.Lv) return false;
        var common = CommonUIManager.Instance;
        common.StartGetExpEffect(after.Lv - before.Lv, GetDeltaExp(after, before), 0, true, 0);
        common.SetExpParam(false, 0, 0, 0);
        return true;
    }
}
