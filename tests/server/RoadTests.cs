/*
 * Walks one player through sign-up, the daily updates and then the quests of the world, in
 * whatever order their switches allow. Play runs a single quest from start to end, and the switch
 * it leaves set can open others, so the loop searches the remaining list anew after each one.
 */
using Tessary.UI.EventDungeon;

namespace Vantrel.Tests;

/// <summary>The way of a new player from the title through every quest of the world, as the game asks for it.</summary>
public class RoadTests : MasteredServerTest
{
    [Fact]
    public void ANewPlayerComesHomeAndThroughEveryQuest()
    {
        SignUp("ヒカリ");
        Assert.Equal(
            ("ヒカリ", UserInfo.LoginStatusTypes.LoginOK), (Store.UserInfo.HandleName, Store.UserInfo.LoginStatus));
        Send(new FriendListRequest(1));
        Assert.NotEmpty(Store.FriendLeadUnitInfoReinList);
        Download();

        Send(new CycleHomeUpdate());
        Assert.Equal(1, Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag);
        Send(new UpdateLoginBonus());
        Assert.Equal([1], Store.UserLoginBonusInfoList.Values.Select(static bonus => bonus.LastIndex));
        // Asked again after the bonus: the flag has to fall from 1 to 0, and three unread mails
        // wait.
        Send(new CycleHomeUpdate());
        Assert.Equal((0, 3), (Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag, Store.OpeCycleHomeUpdate.NoReadMailCnt));
        Send(new NoticeUpdate());
        Assert.NotEmpty(Store.NoticeMstList);
        Send(new CycleAreaUpdate());
        Assert.True(Store.OpeCycleAreaUpdate.NextCycleTime > Store.OpeCycleAreaUpdate.ServerTime);

        // Events go by the calendar, and the units' episodes by their boards.
        var open = MasterUtil.GetQuestMstList().FindAll(static quest =>
            quest.QUEST_CATEGORY != (int)QuestCategory.QuestCategoryUnit
            && MasterUtil.GetDungeonMst(quest.DUNGEON_ID).AREA_ID != UIEventDungeonConst.EventAreaId);
        // Guards against an empty list, with which the loop would pass without playing anything.
        Assert.NotEmpty(open);
        while (open.Count > 0)
        {
            // Takes the first quest whose needed switch is set, or -1 if none is. Each round
            // removes a quest or fails, so the loop ends, and a quest that can't be reached is
            // reported.
            var next =
                open.FindIndex(quest => Store.IsSwitch(quest.SWITCH_NEEDValue(), true));
            Assert.True(next >= 0, $"Nothing opens quest {open[0].QUEST_ID}.");
            Play(open[next]);
            open.RemoveAt(next);
        }

        var mission = MasterUtil.GetMissionMstList().First(static mission => mission.MISSION_TYPE == 4).MISSION_ID;
        Send(new MissionReward(mission, isEvent: false));
        // The same reward can't be fetched twice.
        Assert.False(TrySend(new MissionReward(mission, isEvent: false)));
    }

    /// <summary>
    /// Starts the quest, checks its phases and enemies, reports each enemy as beaten once, and
    /// compares the rewards after the end. The quest's ID is set before the start request, which is
    /// built without arguments.
    /// </summary>
    void Play(Tessary.Master.QuestMst quest)
    {
        var battle = Store.BattleDataInfo;
        battle.Clear();
        QuestRequest.QuestID = quest.QUEST_ID;
        Send(new QuestRequest.StoryStart());
        Assert.Equal(
            Enumerable.Range(1, battle.QuestPhaseMstList.Count),
            battle.QuestPhaseMstList.Select(static phase => phase.PhaseNo));
        // Two empty sequences would also count as equal above, so a quest without phases has to be
        // caught here.
        Assert.NotEmpty(battle.QuestPhaseMstList);
        foreach (var phase in battle.QuestPhaseMstList
            .Where(static phase => phase.PhaseType == (int)Tessary.Constants.Game.QuestPhaseType.Battle))
            Assert.Contains(battle.WaveBattleInfoList, enemy => enemy.PhaseNo == phase.PhaseNo);

        battle.ClearPhase();
        foreach (var enemy in battle.WaveBattleInfoList)
        {
            Assert.True(battle.MonsterMstContainer.ContainsKey(enemy.MonsterID),
                $"Quest {quest.QUEST_ID} has no monster {enemy.MonsterID}.");
            battle.TotalBattleInfo.AddKnockDownMonsterId(enemy.MonsterID, 1);
            if (enemy.DropTreasureInfo.ItemID > 0) battle.TotalBattleInfo.AddDropTreasureInfo(enemy.DropTreasureInfo);
        }
        // Leads from each monster through its dictionary entry to the index of its switch, under
        // which the kills are counted after the end.
        var beaten = battle.MonsterMstContainer.Values.Select(static monster =>
            MasterUtil.GetSwitchMst(MasterUtil.GetMonsterDictMst(monster.MonsterDictID).SWITCH_ID).SWITCH_INDEX)
            .ToList();
        battle.BattleTime = 30;
        var money = Store.UserTeamInfo.zel;
        Send(new QuestRequest.StoryEnd());
        Assert.Equal(quest.QUEST_ID, Assert.Single(Store.QuestResultList).QuestId);
        Assert.Equal(1, Store.UserQuestInfoList[quest.QUEST_ID].ClearCnt);
        Assert.True(Store.IsSwitch(quest.SWITCH_COMPValue(), true));
        // At least the quest's own reward; monsters and drops may add to it, so the sum isn't
        // compared exactly.
        Assert.True(Store.UserTeamInfo.zel >= money + quest.REWARD_ZEL);
        Assert.All(beaten, static mark => Assert.True(Store.UserMonsterDictInfoList[0].GetKnockDownCount(mark) > 0));
    }
}
