/*
 * Checks what the player can earn: missions, event missions, beginners' challenges, login bonuses,
 * event rewards and the dungeons of an event. Each test loads its own table rows, puts the
 * player's progress into the Store and reads the matching holder. Received rewards are flags in
 * hex digits, highest bit first, found through a row's SWITCH_INDEX. Where progress changes midway
 * in the mission and challenge tests, Store.OnEdited has to run before the lists are read again.
 */
namespace Vantrel.Tests;

public class MissionDataTests : RulesTest
{
    /// <summary>
    /// The holder asks this static delegate whether a mission's goal is met. Only missions of type
    /// 1 are, which here means mission 12.
    /// </summary>
    public MissionDataTests() => MissionDataHolder.CheckMissionClear =
        (int missionType, string _, out int progressCount, out int maxProgressCount) =>
        {
            progressCount = maxProgressCount = 0;
            return missionType == 1;
        };

    public override void Dispose()
    {
        // The delegate is static and would outlive the test, so it is taken away before the base
        // class cleans up.
        MissionDataHolder.CheckMissionClear = null;
        base.Dispose();
    }

    static IEnumerable<int> Listed => MissionDataHolder.missionList.Select(mission => mission.id);

    [Fact]
    public void MissionsOpenWhenTheLastNeededOneIsReceived()
    {
        Tables.Add(
            _ => new MissionMst { MISSION_ID = 10, SWITCH_INDEX = 0 },
            _ => new MissionMst { MISSION_ID = 11, SWITCH_INDEX = 1 },
            sheet => new MissionMst
            {
                MISSION_ID = 12, SWITCH_INDEX = 2, SWITCH_NEED_INDEX = sheet.Text("0,1"), MISSION_TYPE = 1,
            },
            sheet => new MissionMst { MISSION_ID = 13, SWITCH_INDEX = 3, SWITCH_NEED_INDEX = sheet.Text("2") },
            sheet => new MissionMst { MISSION_ID = 14, SWITCH_INDEX = 4, SWITCH_NEED_INDEX = sheet.Text("99") }).Load();
        // Mission 12 waits for flags 0 and 1 and mission 13 for flag 2. Mission 14 names flag 99,
        // which belongs to no mission, and that doesn't hold it back.
        Assert.Equal([10, 11, 14], Listed);
        Assert.Equal(0, MissionDataHolder.GetClearCount());

        // "8" sets flag 0 only, so mission 12 stays closed. "C" sets flags 0 and 1: it opens and,
        // being met but not received, is the one waiting. Received missions 10 and 11 remain
        // listed.
        foreach (var (received, listed, waiting) in new[] { ("8", "10 11 14", 0), ("C", "10 11 12 14", 1) })
        {
            Store.UserMissionInfoList.Clear();
            Store.UserMissionInfoList.Add(new() { ClearInfo = received });
            Store.OnEdited();
            Assert.Equal((listed, waiting), (string.Join(' ', Listed), MissionDataHolder.GetClearCount()));
        }
    }

    [Fact]
    public void EventsHaveMissionsWhileTheyRun()
    {
        Tables.Add(_ => new EventMissionMst { EVENT_MISSION_ID = 1, EVENT_MISSION_GROUP_ID = 5 },
            _ => new EventMissionMst { EVENT_MISSION_ID = 2, EVENT_MISSION_GROUP_ID = 6 }).Load();
        Store.EventMissionScheduleMstList.AddRange(
            [new() { EventMissionGroupId = 5, Startdate = 100, Enddate = 200 },
                new() { EventMissionGroupId = 6, Startdate = 201, Enddate = 300 }]);
        // The last second of group 5 and one second before group 6, so the end date itself still
        // counts.
        Host.ServerTime = 200;
        Assert.Equal(1, Assert.Single(MissionDataHolder.evtMissionList).id);
    }

    [Fact]
    public void BeginnersGetOneChallengeAfterTheOther()
    {
        Tables.Add(_ => new ChallengeMst { CHALLENGE_ID = 1 }, _ => new ChallengeMst { CHALLENGE_ID = 2 });
        Tables.Add(_ => new ChallengeDetailMst { CHALLENGE_DETAIL_ID = 10, CHALLENGE_ID = 1, SWITCH_INDEX = 1 },
            _ => new ChallengeDetailMst { CHALLENGE_DETAIL_ID = 20, CHALLENGE_ID = 2, SWITCH_INDEX = 1 }).Load();
        (int, int, bool) Init()
        {
            Store.OnEdited();
            return (MissionDataHolder.beginnerMissionId,
                MissionDataHolder.beginnerMissionList.Sum(mission => mission.id),
                MissionDataHolder.beginnerMissionAllReceived);
        }

        Assert.Equal((1, 10, false), Init());
        Store.UserChallengeInfoList.AddRange(
            [new() { ChallengeId = "1", CompleteType = "1" },
                new() { ChallengeId = "2", CompleteType = "0", ClearInfo = "4" }]);
        // Challenge 1 is complete, so challenge 2 follows. Its only mission has index 1, which "4"
        // marks as received.
        Assert.Equal((2, 20, true), Init());
        Store.UserChallengeInfoList.RemoveAt(1);
        // Without progress the first challenge is shown, but once challenge 1 is complete and
        // there is no entry for challenge 2, there is none and the id is -1.
        Assert.Equal((-1, 0, false), Init());
    }

    [Fact]
    public void LoginBonusesMarkTheDaysReceived()
    {
        Tables.Add(_ => new LoginBonusMst { LOGIN_BONUS_ID = 3 });
        Tables.Add(
            sheet => new LoginBonusDetailMst { LOGIN_BONUS_ID = 3, INDEX = 1, ATTACH_INFO = sheet.Text("30:0:50") },
            _ => new LoginBonusDetailMst { LOGIN_BONUS_ID = 3, INDEX = 2, SWITCH_INDEX = 1 }).Load();
        Store.LoginBonusScheduleMstList.AddRange(
            [new() { LoginBonusScheduleId = 7, LoginBonusId = 3 },
                new() { LoginBonusScheduleId = 8, LoginBonusId = 3 }]);
        // The entry's key is 0, so it has to be found by its schedule id. "8" marks index 0, which
        // is day 1, as received.
        Store.UserLoginBonusInfoList[0] = new() { LoginBonusScheduleId = 7, LastIndex = 1, SwitchInfo = "8" };
        Assert.Equal([(1, 50, true), (2, 0, false)], LoginBonusDataHolder.GetTargetScheduleIdData(7)!.Items!.Select(
            day => (day.Index, day.ItemParam.amount, day.IsGet)));
        // Both schedules use bonus 3, but days received under schedule 7 must not show up under
        // schedule 8.
        Assert.DoesNotContain(LoginBonusDataHolder.GetTargetScheduleIdData(8)!.Items!, day => day.IsGet);
    }

    [Fact]
    public void EventRewardsAreReachedAtTheirPoints()
    {
        Tables.Add(
            _ => new LimitedEventCumurativeRewardMst { EVENT_REWARD_ID = 1, EVENT_ID = 5, POINT = 50, SORT_ORDER = 1 },
            _ => new LimitedEventCumurativeRewardMst
            {
                EVENT_REWARD_ID = 2, EVENT_ID = 5, POINT = 100, SORT_ORDER = 2, SWITCH_INDEX = 1,
            }).Load();
        Store.UserLimitedEventCumulativeRewardInfoList.Add(new() { EventId = 5, RewardInfo = "8" });
        // Reward 2 needs 100 points: 99 fall short and exactly 100 reach it. Reward 1 is received
        // through flag 0 and stays behind reward 2 in both rounds.
        foreach (var (points, isClear) in new[] { (99, false), (100, true) })
        {
            Store.UserLimitedEventInfoList.Clear();
            Store.UserLimitedEventInfoList.Add(new() { EventId = 5, EventPoint = points });
            Assert.Equal([(2, isClear, false), (1, true, true)], LimitedEventRewardDataHolder.GetDataList(5).Select(
                reward => (reward.LimitedEventRewardId, reward.IsClear, reward.IsReceive)));
        }
    }

    [Fact]
    public void EventDungeonsAreListedWhileTheyAreOpen()
    {
        Tables.Add(_ => new QuestMst { QUEST_ID = 1, DUNGEON_ID = 9 });
        Tables.Add(sheet => new LimitedEventDungeonMst
        {
            EVENT_ID = 5, DUNGEON_ID = 9, STARTDATE = sheet.Text("1970-01-01 09:01:00"),
            ENDDATE = sheet.Text("1970-01-01 10:00:00"),
        }).Load();
        Host.ServerTime = 59;
        Assert.Empty(LimitedEventDataHolder.GetOpenDungeons(5));
        Host.ServerTime = 60;
        Assert.Equal(9, Assert.Single(LimitedEventDataHolder.GetOpenDungeons(5)).dungeonId);
    }
}
