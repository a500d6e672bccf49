namespace Vantrel.Server.Quests;

/// <summary>What a cleared quest leaves in the player's records.</summary>
static class QuestClear
{
    /// <returns>Whether it was the first time, which brings the first reward.</returns>
    public static bool Record(Exchange exchange, QuestMst quest, int battleTime = 0)
    {
        var (player, texts) = (exchange.Player, exchange.Rules.All<QuestMst>());
        ref var record = ref player.Quests[quest.QUEST_ID];
        var isFirst = record.ClearCnt++ == 0;
        if (isFirst) (record.FirstClearDate, record.FirstClearLv) = (exchange.Time.Day, player.Team.Value.Lv);
        if (battleTime > 0 && (record.ClearBestTime == 0 || battleTime < record.ClearBestTime))
            record.ClearBestTime = battleTime;
        if (isFirst)
        {
            exchange.Goods.Grant(quest.FIRST_REWARDValue(texts));
            if (JoiningDress(quest, exchange.Rules) is > 0 and var dress)
                exchange.Goods.Grant(CmnItemType.CmnItemTypeUnitDress, dress, 1);
        }
        exchange.Progress.TurnOn(quest.SWITCH_COMPValue(texts));
        exchange.Progress.AddExperience(quest.REWARD_EXP);
        return isFirst;
    }

    /// <summary>0 when nobody joins the player after the quest.</summary>
    public static int JoiningDress(QuestMst quest, MasterRules rules) =>
        Numbers.List(quest.JOIN_UNIT_DRESS_INFOValue(rules.All<QuestMst>()), ':') is [not 0, var dress] ? dress : 0;
}
