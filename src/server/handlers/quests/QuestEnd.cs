/*
 * Settles the running quest from the client's report. The report's sums and drops pass through
 * Spoils into one QuestResult, which EventBoost may change before anything is granted from it.
 * Then zel, souls, experience and ark points go to the player, and the clear is recorded for the
 * quest, monster book, events and support. Only at the end are the running quest and its enemies
 * cleared, since the steps before still read them.
 */
using Vantrel.Server.Quests;
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;
using MonsterMst = Tessary.Master.MonsterMst;

namespace Vantrel.Server.Handlers;

/// <summary>
/// Rewards a quest that the player has cleared. Only what its enemies had with them can have been taken.
/// </summary>
sealed class QuestEnd() : RequestHandler(URL_S_QUEST_END)
{
    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        var rules = exchange.Rules;
        var report = exchange.Operation;
        var questId = report.GetValueInt(0, P_QUEST_ID);
        // Id 0 means that nothing is running. As the running quest is cleared below, the same
        // report sent twice is refused here.
        if (questId == 0 || questId != player.Running.Value.Quest.QuestId) throw Refusal.NotNow;
        var (quest, texts) = rules.Get<QuestMst>(questId);
        var battleTime = report.GetValueInt(0, P_BATTLE_TIME);
        var spoils = new Spoils(exchange);
        // Read before QuestClear.Record gets the new time. 0 stands for no time yet: after 0, a
        // time of 90 is new; after 90, a time of 95 is not.
        var bestTime = player.Quests[questId].ClearBestTime;
        var result = new QuestResult
        {
            QuestId = questId,
            ExpQuest = quest.REWARD_EXP,
            ExpMonster = Count(P_EXP_MONSTER, static monster => monster.UNIT_EXP),
            ApQuest = quest.REWARD_AP,
            ApMonster = Count(P_AP_MONSTER, static monster => monster.REWARD_AP),
            ZelQuest = quest.REWARD_ZEL,
            ZelMonster = Count(P_ZEL_MONSTER, static monster => monster.REWARD_ZEL),
            SoulBlueTotal = Count(P_SOUL_BLUE_MONSTER, static monster => monster.REWARD_BLUE_SOUL),
            SoulRedTotal = Count(P_SOUL_RED_MONSTER, static monster => monster.REWARD_RED_SOUL),
            MonsterIdEncountValue = report.GetValue(0, P_MONSTER_ID_ENCOUNT),
            MonsterIdKnockdownValue = spoils.Beaten(report.GetValue(0, P_MONSTER_ID_KNOCKDOWN)),
            BattleTime = battleTime,
            BattleTimeNew = battleTime > 0 && (bestTime == 0 || battleTime < bestTime),
            MissionClear = new QuestMissions(exchange, battleTime).Clear(questId),
        };
        result.ExpTotal = result.ExpQuest + result.ExpMonster;
        result.ApTotal = result.ApQuest + result.ApMonster;
        result.ZelTotal = result.ZelTotalAdd = result.ZelQuest + result.ZelMonster;
        result.DropItemValue = spoils.Take(report.GetValue(0, P_DROP_ITEM));
        // The caught spirit goes in front of the drops. Trim takes off the comma that is left over
        // when either side is empty.
        if (report.GetValueInt(0, P_CAPTURE_SPIRIT) == 1)
            result.DropItemValue = $"{Spirits.Catch(exchange, questId)},{result.DropItemValue}".Trim(',');
        result.DropUnitSoulValue = spoils.Take(report.GetValue(0, P_DROP_UNIT_SOUL));
        // Must come after the totals and before the grants, which read them. ExpSingle and
        // ApTotalAdd, used for the party below, are not assigned in this method either.
        EventBoost.Apply(exchange, ref result);

        exchange.Goods.Grant(CmnItemType.CmnItemTypeZel, 0, result.ZelTotal);
        exchange.Goods.Grant(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeBlue, result.SoulBlueTotal);
        exchange.Goods.Grant(CmnItemType.CmnItemTypeSoul, (int)SoulType.SoulTypeRed, result.SoulRedTotal);
        var growth = new Growth(player, rules);
        var learning = new Learning(player, rules);
        foreach (var member in Party.OnQuest(exchange))
        {
            // Each member gets the same experience, on the dress worn now; points go only to
            // members with an ark, as ArkId 0 means none.
            growth.AddExperience(player.Units[member.UnitId].UnitDressID, result.ExpSingle);
            if (member.ArkId != 0) learning.AddPoints(member.UnitId, member.ArkId, result.ApTotalAdd);
        }
        // Null unless this was the first clear. A Newcomer of 0 means that no unit joined.
        if (QuestClear.Record(exchange, quest, battleTime) is { } first)
        {
            result.RewardFirstclearValue = first.Reward;
            if (first.Newcomer != 0) result.RewardFirstUnitDressValue = $"{first.Newcomer}";
        }
        MonsterBook.Record(exchange, result.MonsterIdKnockdownValue);
        // QuestStart stored the seconds as an int; going through uint restores them, even when the
        // stored number is negative.
        var began = exchange.Time.At(unchecked((uint)player.Running.Value.StartTime));
        EventDungeons.Record(exchange, quest.DUNGEON_ID, began);
        LimitedEvents.Record(exchange, questId);
        Support.Thank(exchange, player.QuestRun.Value.SupportFriendId);
        Archives.Update(exchange);
        player.Running.Value = default;
        player.Enemies.All.Clear();
        exchange.Tell<T_QUEST_RESULT, QuestResult>(result);

        // Hands Spoils the reported sum along with what one monster is worth in that column.
        int Count(string column, Func<MonsterMst, int> each) =>
            spoils.Count(report.GetValueInt(0, column), each);
    }
}
