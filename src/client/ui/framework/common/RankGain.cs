namespace Tessary.UI;

/// <summary>What growing a unit or an ark gives to the player's own rank.</summary>
public readonly struct RankGain(int level, int exp)
{
    public static RankGain Watch() => new(DataManager.Instance.UserTeamInfo.Lv, DataManager.Instance.UserTeamInfo.Exp);

    /// <summary>Plays the gain that has been noted, if there is one.</summary>
    public static void TellPending()
    {
        var common = CommonUIManager.Instance;
        if (!common.IsPlayerExpChanged) return;
        common.StartGetExpEffect(common.PlayerRankDiff, common.PlayerExpDiff, common.PlayerExpMsgId, true, 0);
        common.SetExpParam(false, 0, 0, 0);
    }

    /// <summary>Leaves what was gained since with the shared interface; false for nothing.</summary>
    public bool Note(UiMsg reason)
    {
        var now = DataManager.Instance.UserTeamInfo;
        if (now.Lv <= level && now.Exp <= exp) return false;
        CommonUIManager.Instance.SetExpParam(
            true, now.Lv - level, CommonUtil.GetDeltaExp(now.Lv, level, now.Exp, exp), reason);
        return true;
    }
}
