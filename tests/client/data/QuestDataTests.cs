/*
 * Checks quests, dungeon shops, arena opponents and player profiles, mostly by how they read the
 * text fields of tables and server entries. Switch 1 is on and switch 2 off throughout, so a test
 * picks a state by naming one of them. The constructor only adds the switch rows; a test that
 * depends on them calls Tables.Load after adding its own. Results come from the holders, from
 * UIArenaMatchingData.Create or from Store.ProfileData.
 */
namespace Vantrel.Tests;

public class QuestDataTests : RulesTest
{
    public QuestDataTests()
    {
        Tables.Add(_ => new SwitchMst { SWITCH_ID = 1, SWITCH_TYPE = 100, SWITCH_INDEX = 0 },
            _ => new SwitchMst { SWITCH_ID = 2, SWITCH_TYPE = 100, SWITCH_INDEX = 1 });
        Store.UserSwitchTypeInfoList[100] = new() { SwitchInfo = "8" };
    }

    /// <summary>
    /// The quest's own switch decides first: while it is off the quest is New, even with its
    /// missions done. Once it is on, a mission still open lowers Complete to Clear, and a quest
    /// without mission rows has nothing left to do.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "1", "1", UIQuestData.Status.Complete)]
    [InlineData(2, 1, "1", "2", UIQuestData.Status.Clear)]
    [InlineData(2, 1, "2", "2", UIQuestData.Status.New)]
    [InlineData(2, 2, "1", "1", UIQuestData.Status.Clear)] // side quests have no missions
    [InlineData(1, 1, "1", "1", UIQuestData.Status.Clear)] // nor have stories
    [InlineData(2, 1, "1", null, UIQuestData.Status.Complete)]
    [InlineData(2, 1, "2", null, UIQuestData.Status.New)]
    [InlineData(2, 1, "2", "1", UIQuestData.Status.New)]
    public void QuestsAreCompleteWithAllMissions(
        int type, int category, string cleared, string? mission, UIQuestData.Status status)
    {
        Tables.Add(sheet => new QuestMst
        {
            QUEST_ID = 5, QUEST_TYPE = type, QUEST_CATEGORY = category, SWITCH_COMP = sheet.Text(cleared),
        });
        if (mission is not null)
        {
            Tables.Add(
                sheet => new QuestMissionMst { QUEST_ID = 5, MISSION_NO = 1, SWITCH_COMP = sheet.Text("1") },
                sheet => new QuestMissionMst
                {
                    QUEST_ID = 5, MISSION_NO = 3, SWITCH_COMP = sheet.Text(mission), REWARD = sheet.Text("41:7:x"),
                });
        }
        Tables.Load();
        var quest = QuestDataHolder.GetQuest(5);
        Assert.Equal(status, quest.status);
        // Mission 3 is at position 2 although there is no row for mission 2, so places follow
        // MISSION_NO. The item id 7 is read even though the last field of the reward is not a
        // number.
        Assert.Equal(mission is null || quest.mission is null ? 0 : 7, quest.mission?[2].itemID ?? 0);
    }

    [Fact]
    public void CampaignsRunInTheirTime()
    {
        Tables.Load();
        Host.ServerTime = 1000;
        Store.DungeonCampaignScheduleMstList.AddRange(
            [new() { DungeonCampaignType = 1, Param = "1.5", Startdate = 900, Enddate = 1000 },
                new() { DungeonCampaignType = 2, Param = "twice", Startdate = 1000, Enddate = 2000 },
                new() { DungeonCampaignType = 3, Startdate = 1001, Enddate = 2000 }]);
        Store.UserQuestInfoList[5] = new() { ClearBestTime = 3_725_000, DropItemInfo = "" };
        var quest = QuestDataHolder.GetQuest(5, diff: 2);
        // The unreadable "twice" becomes a factor of 1. The best time is 3725 seconds, or 1:02:05,
        // and only the part below the hour is kept: 2 * 60 + 5 = 125.
        Assert.Equal((2, 1f, 125), (quest.campaign, quest.campaignParam, quest.bestTime));
        Assert.Empty(quest.alreadyDropItemList!);

        Host.ServerTime = 2001;
        Assert.Equal(0, QuestDataHolder.GetQuest(5).campaign);
    }

    [Fact]
    public void DungeonsSellWhatThePlayerMaySee()
    {
        Tables.Add(sheet => new ItemEquipMst
        {
            ITEM_EQUIP_ID = 3, EQUIP_TYPE = 30, PARAMETER_INFO = sheet.Text("1:2:3:4:5:6"), NAME = sheet.Text("Ring"),
        });
        Tables.Add(
            sheet => new DungeonShopMst
            {
                DUNGEON_SHOP_ID = 1, DUNGEON_ID = 9, PRODUCT_INFO = sheet.Text("40:3"), ZEL_BUY = 500,
                SWITCH_COMP = sheet.Text("2"),
            },
            sheet => new DungeonShopMst { DUNGEON_SHOP_ID = 2, DUNGEON_ID = 9, SWITCH_NEED = sheet.Text("2") },
            sheet => new DungeonShopMst { DUNGEON_SHOP_ID = 3, DUNGEON_ID = 9, PRODUCT_INFO = sheet.Text("20:3") });
        Tables.Load();

        var products = QuestShopDataHolder.GetProducts(9);
        // Product 2 needs switch 2, which is off, so it isn't offered at all.
        Assert.Equal([1, 3], products.Select(static product => product.dungeonShopID));
        var ring = products[0];
        var ark = products[1];
        Assert.Equal(("Ring", 500, false), (ring.name, ring.price, ring.isSoldOut));
        Assert.Equal([1, 2, 3, 4, 5, 6], ring.status!.Select(status => status.value));
        // This product has no SWITCH_COMP and counts as sold out, whereas the ring names a switch
        // that is still off.
        Assert.True(ark.isSoldOut);
        Assert.Null(ark.status);
    }

    [Fact]
    public void OpponentsOfferWhatCanBeRead()
    {
        var data = UIArenaMatchingData.Create(
            new()
            {
                FriendId = "12", HandleName = "Ada", Trophy = "x", WinRewardSoulInfo = "5", StealSoulInfo = "1:2@3:4:5",
                StealSoulSpotInfo = "7-1:2:3@8-1:2@9-1:2:3", WinTrophyInfo = "10:x:30",
            },
            [new() { UserID = 3, UnitDressId = "501" }]);
        Assert.Equal((12, false, "Ada", 3, 0), (data.id, data.empty, data.name, data.User.UserId, data.User.Trophy));
        // Souls are paired across the two groups, first with first and second with second, so the
        // 5 has no partner and is left out.
        Assert.Equal([new(1, 3), new(2, 4)], data.User.LootRewardSouls);
        // Spot 8 has too few numbers. Spot 9 is well formed but comes after it and is not listed
        // either.
        Assert.Equal([7], data.User.LootSoulSpots.Select(spot => spot.SpotId));
        Assert.Equal([10, 0, 30], data.User.WinTrophyPoints!);
        Assert.Null(data.User.LoseTrophyPoints);
        // One unit was given, and the list is filled up to four with empty ones.
        Assert.Equal([501, 0, 0, 0], data.Units.Select(unit => unit.UnitDressId));
    }

    [Fact]
    public void ProfilesShowTheLeaderAndKnownAchievements()
    {
        Tables.Add(_ => new UnitDressMst { UNIT_DRESS_ID = 501, UNIT_ID = 5, SKILL_COST = 1 }).Load();
        Store.FriendLeadUnitInfoReinList[77] = new()
        {
            HandleName = "Ada", UnitDressID = 501, UnitDressLV = 30, ArkID = 12, ArkLV = 4, EquipInfo = "1:1001",
            ArchiveInfo = "1003:7200,9999:1,1021:35:1,1021:36",
        };
        Store.SetProfileDataFromSupportUser(UIProfileData.UIProfileType.FriendInfo, 77);
        var profile = Store.ProfileData;
        Assert.Equal(("Ada", 30, 12, 1001),
            (profile.UserName, profile.DressInfo.Lv, profile.LeaderArkId,
                profile.DressInfo.equipInfo.EquippedId.Weapon));
        // The list has a fixed set of five places, so 9999 finds none. The 1021 entry with three
        // fields is skipped and the plain one gives 36.
        Assert.Equal(["7200", null, null, null, "36"],
            profile.GetArchiveList().Select(archive => archive.ArchiveValue));

        Store.SetProfileDataFromMySelf(UIProfileData.UIProfileType.MySelf);
        // This is the same object as before, so whatever the friend left in it, achievements
        // included, has to be gone.
        Assert.Equal((0, 0), (profile.LeaderUnitDressId, profile.LeaderArkLevel));
        Assert.All(profile.GetArchiveList(), archive => Assert.Null(archive.ArchiveValue));
    }
}
