/*
 * Covers a quest from its start to the report of its result. Results are set on the shared battle
 * record and read back from the row that T_QUEST_RESULT builds; starts and restarts are set
 * through static members of QuestRequest and read from the cells that Sent returns. Treasures and
 * resume data go the other way, from received text into the client. The last theory checks what
 * the analytics hear when a story quest ends.
 */
using Codes = Tessary.ConnectkeyConst;
using MonsterMst = Tessary.Data.MonsterMst;

namespace Vantrel.Tests;

public class QuestMessageTests : NetTest
{
    static BattleDataInfo Battle => Store.BattleDataInfo;

    /// <summary>
    /// The monsters of the battle are counted by their master rows: two of monster 5 and one of
    /// monster 3 give 2 x 10 + 20 = 40 experience and 2 x 1 + 4 = 6 AP. Monster 9 has no master row
    /// and drops out of both lists.
    /// </summary>
    [Fact]
    public void AClearedQuestTellsWhatCameOfItsBattles()
    {
        Battle.SetMonsterMst(new() { ID = 3, UnitExp = 20, RewardAp = 4 });
        Battle.SetMonsterMst(new() { ID = 5, UnitExp = 10, RewardAp = 1 });
        Battle.TotalBattleInfo.KnockDownMonsterIds = [(5, 2), (9, 1), (3, 1)];
        Battle.TotalBattleInfo.EncountMonsterIds = [5, 9, 3];
        // Given out of order on purpose: the row sorts drops by type and then by id, so 2:7, 1:9,
        // 2:3 leave as 1:9, 2:3, 2:7.
        Battle.TotalBattleInfo.DropTreasureInfos = [Treasure(2, 7), Treasure(1, 9), Treasure(2, 3)];
        Battle.TotalBattleInfo.UnitSoulInfos = [Treasure(43, 6)];
        Battle.TotalBattleInfo.CapturedSpirits = [SpiritType.SpiritTypeFire];
        Battle.TotalGotZel = 70;
        Battle.TotalBlueSoul = 8;
        Battle.TotalRedSoul = 9;
        // Sent as whole milliseconds, cut off and not rounded: 83.4567 becomes 83456.
        Battle.BattleTime = 83.4567f;

        AssertRow(
            T_QUEST_RESULT.GetJson(12, true),
            (Codes.P_QUEST_ID, "12"), (Codes.P_QUEST_STATE, "1"),
            (Codes.P_MONSTER_ID_KNOCKDOWN, "3:1,5:2"), (Codes.P_MONSTER_ID_ENCOUNT, "3,5"),
            (Codes.P_DROP_ITEM, "1:9:1:0,2:3:1:0,2:7:1:0"), (Codes.P_DROP_UNIT_SOUL, "43:6:1"),
            (Codes.P_EXP_MONSTER, "40"), (Codes.P_AP_MONSTER, "6"),
            (Codes.P_ZEL_MONSTER, "70"), (Codes.P_SOUL_BLUE_MONSTER, "8"), (Codes.P_SOUL_RED_MONSTER, "9"),
            (Codes.P_CAPTURE_SPIRIT, "1"), (Codes.P_BATTLE_TIME, "83456"));
    }

    /// <summary>
    /// Lists with nothing to tell lose their whole column, while sums are sent even as 0. A quest
    /// that was not cleared has the state 2 instead of 1.
    /// </summary>
    [Fact]
    public void MonstersThatTheServerDidNotSendDoNotCount()
    {
        Battle.TotalBattleInfo.KnockDownMonsterIds = [(9, 1)];

        AssertRow(
            T_QUEST_RESULT.GetJson(12, false),
            (Codes.P_QUEST_ID, "12"), (Codes.P_QUEST_STATE, "2"), (Codes.P_EXP_MONSTER, "0"), (Codes.P_AP_MONSTER, "0"),
            (Codes.P_ZEL_MONSTER, "0"), (Codes.P_SOUL_BLUE_MONSTER, "0"), (Codes.P_SOUL_RED_MONSTER, "0"),
            (Codes.P_BATTLE_TIME, "0"));
    }

    [Fact]
    public void AQuestStartsWithItsCampaignsAndOneSupport()
    {
        QuestRequest.QuestID = 12;
        Host.ServerTime = 1000;
        // Both ends of a campaign belong to it. At time 1000 the one that ends at 1000 and the one
        // that starts at 1000 count, the one that ended at 999 does not, which gives "4,6".
        Store.DungeonCampaignScheduleMstList =
        [
            new() { DungeonCampaignScheduleId = 4, Startdate = 0, Enddate = 1000 },
            new() { DungeonCampaignScheduleId = 5, Startdate = 0, Enddate = 999 },
            new() { DungeonCampaignScheduleId = 6, Startdate = 1000, Enddate = 2000 },
        ];
        // The order matters: choosing friend 8 after NPC 7 sets RainforceNpcID back to 0, so only
        // one support is sent. The friend's row is stored before that, because RainUserInfo gets
        // the name Ann from it.
        QuestRequest.SetRainforceNpcData(7, false);
        Store.FriendLeadUnitInfoReinList[8] = new() { HandleName = "Ann" };
        QuestRequest.SetRainforceFriendData(8, true);

        Assert.Equal(["12", "", "4,6", "8", "1", null], Sent(new QuestRequest.StoryStart(true), Codes.T_OPE_QUEST));
        Assert.Equal((0, "Ann"), (QuestRequest.RainforceNpcID, Store.RainUserInfo.HandleName));
    }

    /// <summary>
    /// The second table carries a start of 0, which must not wipe out the start that is already
    /// known; the restart still sends 1600000000.
    /// </summary>
    [Fact]
    public void AQuestTakenUpAgainNamesItsStart()
    {
        Receive(Codes.T_QUEST_RESUME_INFO, T_QUEST_RESUME_INFO.Write([(new() { QuestId = 12 }, 1600000000)]));
        Receive(Codes.T_QUEST_RESUME_INFO, T_QUEST_RESUME_INFO.Write([(new() { QuestId = 12 }, 0)]));
        Receive(Codes.T_FRIEND_LEAD_UNIT_INFO_RESUME, new([Codes.P_FRIEND_ID, Codes.P_HANDLE_NAME], ["31", "Ann"]));

        Assert.Equal([$"{QuestRequest.QuestID}", "1600000000"], Sent(new QuestRequest.Restart(), Codes.T_OPE_QUEST));
        Assert.Equal((31, "Ann"), (QuestRequest.RainforceFriendID, Store.RainUserInfo.HandleName));
    }

    /// <summary>
    /// Type, id and amount come first, and rarity may be left out and is then 0. Parts after the
    /// fourth are ignored, and an empty text gives a treasure with zeros throughout.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0, 0, 0)]
    [InlineData("3:101:2", 3, 101, 2, 0)]
    [InlineData("3:101:2:4:9", 3, 101, 2, 4)]
    public void TreasuresComePacked(string text, int type, int id, int amount, int rarity) => Assert.Equal(
        new DropTreasureInfo { ItemType = type, ItemID = id, Amount = amount, Rarity = rarity },
        WaveBattleInfoResponse.ParseDropItemInfo(text));

    /// <summary>
    /// A text that is not empty needs at least three parts, each of them a number. Here the error
    /// must come out of Receive itself and not be swallowed on the way.
    /// </summary>
    [Theory]
    [InlineData("3:101")]
    [InlineData("3:x:2")]
    public void ABrokenTreasureBreaksTheReply(string text) => Assert.Throws<WireFormatException>(
        () => Receive(Codes.T_WAVE_BATTLE_INFO, new([Codes.P_DROP_TREASURE_INFO], [text])));

    /// <summary>
    /// Quest 7 has just ended. It is reported only if it is a story quest, category 1, and lies
    /// beyond the latest one reported: 5 gives 7, while 7 and 8 give nothing. With 0 the master
    /// rows decide: quests 1 and 2 count as cleared, quest 4 waits for switch 99, which is not set,
    /// and so quest 5 behind it is not reached and 2 is reported.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2)] // Nothing reported yet: the last story quest cleared in a row.
    [InlineData(1, 5, 7)]
    [InlineData(1, 7, 0)]
    [InlineData(1, 8, 0)]
    [InlineData(2, 5, 0)]
    public void TheAnalyticsHearHowFarTheStoryIs(int category, int latest, int reported)
    {
        new MasterTables()
            .Add(
                sheet => new QuestMst { QUEST_ID = 1, QUEST_CATEGORY = 1 },
                sheet => new QuestMst { QUEST_ID = 2, QUEST_CATEGORY = 1 },
                sheet => new QuestMst { QUEST_ID = 3, QUEST_CATEGORY = 3 },
                sheet => new QuestMst { QUEST_ID = 4, QUEST_CATEGORY = 1, SWITCH_COMP = sheet.Text("99") },
                sheet => new QuestMst { QUEST_ID = 5, QUEST_CATEGORY = 1 })
            .Load();
        QuestRequest.QuestID = 7;
        QuestRequest.QuestCategory = category;
        Host.LatestQuestId = latest;

        new QuestRequest.StoryEnd().OnKpiEvent();

        string[] expected = reported == 0 ? ["BattleEnd"] : ["BattleEnd", $"WorldmapClearStory = {reported}"];
        Assert.Equal(expected, Host.Reports);
    }

    /// <summary>
    /// Rarity stays unset, which is why the packed drops above end in ":0".
    /// </summary>
    static DropTreasureInfo Treasure(int type, int id) => new() { ItemType = type, ItemID = id, Amount = 1 };

    /// <summary>
    /// Pairs each column with its cell and compares them in order, so a column that is left out or
    /// moved fails as well. Single demands exactly one row.
    /// </summary>
    static void AssertRow(JsonKeyValue table, params (string Column, string Cell)[] cells) =>
        Assert.Equal(cells, table.P_KEYS.Zip(table.P_VALUES.Single()!).Select(cell => (cell.First, cell.Second!)));
}
