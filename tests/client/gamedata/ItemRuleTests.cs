/*
 * Checks the rules for items, arks and soul spots: how item texts are read and named, whether a
 * reward still fits, what an ark teaches and costs, and how souls gather over time. Master rows go
 * into Tables, which must be loaded before the first lookup, and the player's belongings go into
 * Store. Most expected values can be worked out from the few rows a test adds.
 */
namespace Vantrel.Tests;

public class ItemRuleTests : RulesTest
{
    /// <summary>
    /// A text reads kind:id:amount. For souls, kind 60, the middle number is the soul type and
    /// lands in extType, with an id of 0. An unknown kind such as 99 empties the whole item, and
    /// numbers that are missing read as 0.
    /// </summary>
    [Theory]
    [InlineData("41:1001:5", 41, 1001, 5, 0)]
    [InlineData("60:2:300", 60, 0, 300, 2)]
    [InlineData("99:1:1", 0, 0, 0, 0)]
    [InlineData("41", 41, 0, 0, 0)]
    [InlineData("", 0, 0, 0, 0)]
    public void ItemTextsArePackedByKind(string text, int type, int id, int amount, int extra)
    {
        var item = ItemUtil.getItemParam(text);
        Assert.Equal(((CmnItemType)type, id, amount, extra), (item.type, item.itemID, item.amount, item.extType));
    }

    [Fact]
    public void ItemListsPassOverEmptyEntries()
    {
        // This reader takes the numbers as they stand: it keeps the unknown kind 99 and leaves the
        // soul type in the id. The unreadable amount becomes 0.
        Assert.Equal(
            [new((CmnItemType)99, 1, 2), new((CmnItemType)60, 2, 0)], ItemUtil.ExctactItemInfoList("99:1:2,,60:2:x")!);
        Assert.Null(ItemUtil.ExctactItemInfoList(""));
        // Here the empty entry keeps its place, so three items come back.
        Assert.Equal(3, ItemUtil.GetItemParams("41:1:2,,60:2:3")!.Length);
    }

    [Fact]
    public void EverythingHasItsName()
    {
        Tables.Add(sheet =>
            new BeastMst { BEAST_ID = 4, NAME = sheet.Text("Leviathan"), NAME_SHORT = sheet.Text("Levi") });
        Tables.Add(sheet => new UiMsgMst { UI_MSG_ID = 10000009, PRIMARY = sheet.Text("赤魂") }).Load();

        Assert.Equal("Leviathan", ItemUtil.GetTypicalName(CmnItemType.CmnItemTypeBeast, 4, false));
        // True asks for the short name.
        Assert.Equal("Levi", ItemUtil.GetTypicalName(ItemUtil.getItemParam("50:4:1"), true));
        Assert.Equal("赤魂", ItemUtil.GetTypicalName(ItemUtil.getItemParam("60:2:300"), true));
        // The name of a soul is a UI message, and only the one for type 2 is loaded, so type 3 has
        // none.
        Assert.Null(ItemUtil.GetTypicalName(CmnItemType.CmnItemTypeSoul, 3, false));
        Assert.Null(ItemUtil.GetTypicalName(CmnItemType.CmnItemTypeBeast, 5, false));
    }

    /// <summary>
    /// The second value stands in for the amount owned, and -1 takes it from Store. Filling up
    /// exactly is allowed: 990 + 9 and 989 + 10 both make 999. The limit of a soul tank depends on
    /// its type and level: 8 + 3 fits the blue one, which takes 11, but not the red one, which
    /// takes 10.
    /// </summary>
    [Theory]
    [InlineData("41:7:9", -1, false)] // 990 of 999
    [InlineData("41:7:10", -1, true)]
    [InlineData("41:7:10", 989, false)]
    [InlineData("20:7:99999", -1, false)]
    [InlineData("80:0:1", 0, true)]
    [InlineData("31:0:51", -1, true)] // 50 of 100
    [InlineData("31:0:50", -1, false)]
    [InlineData("60:2:3", -1, true)] // 8 in a tank for 10
    [InlineData("60:1:3", -1, false)]
    public void RewardsNeedRoom(string item, int owned, bool isOver)
    {
        Tables.Add(_ => new ItemMaterialMst { ITEM_MATERIAL_ID = 7, MAX_POSSESSION = 999 });
        Tables.Add(sheet =>
            new DefineMst { DEFINE_KEY = sheet.Text("DEFINE_ZEL_POSSESSION_LIMIT"), DEFINE_VALUE = sheet.Text("100") });
        Tables.Add(_ => new SoulTankLvMst { SOUL_TYPE = 1, LV = 3, TANK_MAX = 11 },
            _ => new SoulTankLvMst { SOUL_TYPE = 2, LV = 1, TANK_MAX = 10 }).Load();
        Store.UserItem.ItemMaterialInfoList[7] = new() { ItemMaterialID = 7, Possession = 990 };
        Store.UserItem.SoulInfo = new() { Blue = 8, BlueTankLv = 3, Red = 8, RedTankLv = 1 };
        Store.UserTeamInfo.zel = 50;

        Assert.Equal(isOver, CommonUtil.CheckPossesionOverflow(item, owned));
        // Kind 80 is checked through its text only; for the others both overloads must agree.
        if (!item.StartsWith("80", StringComparison.Ordinal))
            Assert.Equal(isOver, CommonUtil.CheckPossesionOverflow(ItemUtil.getItemParam(item), owned));
    }

    [Fact]
    public void NewItemsAndSortsAreCounted()
    {
        Tables.Add(
            _ => new ItemImportantMst { ITEM_IMPORTANT_ID = 1, IMPORTANT_TYPE = 3 },
                _ => new ItemImportantMst { ITEM_IMPORTANT_ID = 2, IMPORTANT_TYPE = 3 },
            _ => new ItemImportantMst { ITEM_IMPORTANT_ID = 3, IMPORTANT_TYPE = 1 }).Load();
        for (var id = 1; id <= 3; id++)
            Store.UserItem.ItemImportantInfoList[id] = new() { ItemImportantID = id, NewRecord = id == 2 ? 0 : 1 };

        // Item 2 is of the right type but no longer new, and item 3 is new but of another type,
        // which leaves one.
        Assert.Equal(1, ItemUtil.GetNewMusicScoreNum());
        // On failure pos still holds a valid position, so callers have to look at the result
        // first.
        Assert.False(ItemUtil.GetEquipPosFromEquipType((EquipType)18, out var pos));
        Assert.Equal(EquipPos.EquipPosWeapon, pos);
    }

    [Fact]
    public void ArksTellWhatTheyTeachAndCost()
    {
        // An entry holds two position numbers, a kind and a skill id. Kind 6 is looked up among
        // the passive skills and kind 2 among the skills. The empty entry and the short 5:6 are
        // passed over.
        Tables.Add(sheet => new ArkMst { ARK_ID = 1, LEARNING_SKILL_INFO = sheet.Text("1:2:6:800,,3:4:2:600,5:6"),
            ARK_SS_VIEW_OFFSET = sheet.Text("1:2:3:4") });
        Tables.Add(sheet => new PassiveSkillMst { PASSIVE_SKILL_ID = 800, NAME = sheet.Text("Guard"), NEED_AP = 30 });
        Tables.Add(sheet => new SkillMst { SKILL_ID = 600, NAME = sheet.Text("Fire"), NEED_AP = 40, SKILL_ROLE = 1 });
        Tables.Add(
            sheet => new ArkLvMst { ARK_ID = 1, LV = 1, QUEST_SOUL_COST = sheet.Text("2:15"),
                SOUL_INFO = sheet.Text("7:8") },
            sheet => new ArkLvMst { ARK_ID = 1, LV = 2, QUEST_SOUL_COST = sheet.Text("2:15:1") });
        Tables.Add(
            _ => new ArkPurityMst { ARK_ID = 1, DISPORDER = 1, PURITY_HIGH = 10 },
            _ => new ArkPurityMst { ARK_ID = 1, DISPORDER = 2, PURITY_LOW = 10, PURITY_HIGH = 20 }).Load();

        Assert.Equal([new(800, "Guard", 6, 0, 1, 2, 30), new(600, "Fire", 2, 1, 3, 4, 40)],
            ArkUtil.GetArkSkillInfo(MasterUtil.GetArkMst(1))!);
        Assert.Null(ArkUtil.GetArkSkillInfo(default));
        Assert.True(ArkUtil.TryGetQuestSoulCost(1, 1, out var soulType, out var souls));
        Assert.Equal((2, 15), (soulType, souls));
        // A cost has exactly two numbers. The third one at level 2 makes the call fail, with both
        // results at 0.
        Assert.False(ArkUtil.TryGetQuestSoulCost(1, 2, out soulType, out souls));
        Assert.Equal((0, 0), (soulType, souls));
        Assert.Equal([7, 8],
            ArkUtil.GetLevelUpRequirementSouls(MasterUtil.GetArkLvMstAccessor(), MasterUtil.GetArkLvMst(1, 1))!);
        // Both steps touch 10, and it belongs to the lower one. 21 lies above every step, so
        // nothing is found and the step is 0.
        Assert.True(ArkUtil.TryGetArkPurityMst(out _, out var step, 1, 10));
        Assert.Equal(1, step);
        Assert.False(ArkUtil.TryGetArkPurityMst(out _, out step, 1, 21));
        Assert.Equal(0, step);
        // The offset is made of the first three numbers; the fourth is not part of it.
        Assert.Equal(new(1, 2, 3), ArkUtil.GetArkSSOffset(ArkUtil.ArkSSType.Viewer, 1));
    }

    /// <summary>
    /// The share is shown in percent with one smaller decimal, so 0.251 becomes 25.1. A full 1
    /// drops the decimal.
    /// </summary>
    [Theory]
    [InlineData(0.125f, true, "12.<size=-3>5</size><size=-3>%</size>")]
    [InlineData(0.251f, false, "25.<size=-3>1</size>")]
    [InlineData(0, false, "0.<size=-3>0</size>")]
    [InlineData(1, false, "100")]
    public void PurityShowsTenthsUntilItIsFull(float purity, bool withPercent, string text) =>
        Assert.Equal(text, ArkUtil.GetArkPurityIndicatorString(purity, withPercent));

    /// <summary>
    /// Only whole periods count: 599 s give nothing, and 7140 s give 11 periods of 10 souls, cut to
    /// the capacity of 100. Stolen souls are subtracted and may take the result below 0. A period
    /// of 0 adds nothing and must not be divided by.
    /// </summary>
    [Theory]
    [InlineData(599, 0, 600, 0)]
    [InlineData(600, 0, 600, 10)]
    [InlineData(7140, 0, 600, 100)] // 110, but no more than fit
    [InlineData(3600, 30, 600, 30)]
    [InlineData(300, 30, 600, -30)]
    [InlineData(300, 30, 0, -30)]
    public void SoulSpotsFillUp(int seconds, int stolen, int period, long souls)
    {
        // Japan is nine hours ahead of UTC, so this turns the host's time into UTC for
        // LastRetrieveTime.
        var now = Host.GetNowJST().AddHours(-9);
        var spot = new SoulSpotInfo { LastRetrieveTime = now.AddSeconds(-seconds), StealSoul = stolen };

        Assert.Equal(souls,
            SoulSpotUtil.calcAccumrateSoul(spot, new() { ACCUMULATE = 10, ACCUMU_SEC = period, CAPACITY = 100 }));
    }
}
