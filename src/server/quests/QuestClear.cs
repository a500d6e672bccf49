namespace Vantrel.Server.Quests;

/// <summary>What a cleared quest leaves in the player's records.</summary>
static class QuestClear
{
    /// <summary>What the first clear has brought.</summary>
    /// <param name="Newcomer">The outfit that has joined; 0 for none.</param>
    public readonly record struct First(string Reward, int Newcomer);

    /// <returns>Null for a quest that was cleared before.</returns>
    public static First? Record(Exchange exchange, QuestMst quest, int battleTime = 0)
    {
        var player = exchange.Player;
        ref var record = ref player.Quests[quest.QUEST_ID];
        var isFirst = record.ClearCnt++ == 0;
        if (isFirst)
        {
            record.FirstClearDate = exchange.Time.Day;
            record.FirstClearLv = player.Team.Value.Lv;
        }
        if (battleTime > 0 && (record.ClearBestTime == 0 || battleTime < record.ClearBestTime))
            record.ClearBestTime = battleTime;
        First? first = isFirst ? Reward(exchange, quest) : null;
        exchange.Progress.TurnOn(quest.SWITCH_COMPValue(exchange.Rules.All<QuestMst>()));
        exchange.Progress.AddExperience(quest.REWARD_EXP);
        return first;
    }

    /// <summary>Who was drawn before she joins brings what any duplicate does.</summary>
    static First Reward(Exchange exchange, QuestMst quest)
    {
        var quests = exchange.Rules.All<QuestMst>();
        var reward = quest.FIRST_REWARDValue(quests) ?? "";
        var dress = Numbers.List(quest.JOIN_UNIT_DRESS_INFOValue(quests), ':') is [not 0, var joining] ? joining : 0;
        if (dress != 0 && exchange.Player.Dresses.Has(dress))
        {
            var (known, texts) = exchange.Rules.Get<UnitDressMst>(dress);
            reward = $"{reward},{known.DUPLICATE_GET_ITEMValue(texts)}".Trim(',');
            dress = 0;
        }
        exchange.Goods.Grant(reward);
        if (dress != 0) exchange.Goods.Grant(CmnItemType.CmnItemTypeUnitDress, dress, 1);
        return new(reward, dress);
    }
}
