/*
 * Checks the lookups of MasterUtil whose rules go beyond finding a row by its key: fallbacks for
 * missing rows, sort orders, joins between tables and switches read from the player's flags. Each
 * test fills its own tables and loads them, and the static lookups then read what was loaded last.
 * A miss mostly shows as a default row with id 0, an empty list or an empty text, so the tests
 * look at ids and not for null.
 */
using MstManager = Tessary.Battle.Data.MstManager;
using QuestPhaseMst = Tessary.Master.QuestPhaseMst;

namespace Vantrel.Tests;

public class MasterUtilTests
{
    readonly MasterTables tables = new();

    [Fact]
    public void ATableOutsideTheLoadIsEmptyUntilALoadBringsIt()
    {
        MasterSet.LoadGroups = tables;
        // The attached set has no sheets, so both lookups have to cope with a table that is not
        // there.
        MasterManager.Instance.Attach(new MasterSet([]));
        Assert.Empty(MasterUtil.GetOrbMstAccessor());
        Assert.Equal(0, MstManager.Instance.GetCollisionMst(5).Shape);

        tables.Add(_ => new OrbMst { ORB_ID = 3 }).Add(_ => new CollisionMst { COLLISION_ID = 5, SHAPE = 2 }).Load();
        // The same calls now find the rows, so the empty answers from before must not have been
        // kept.
        Assert.Single(MasterUtil.GetOrbMstAccessor());
        Assert.Equal(2, MstManager.Instance.GetCollisionMst(5).Shape);
    }

    [Fact]
    public void LevelsAboveSixteenBitsOnlyCountWhenTried()
    {
        tables.Add(
            _ => new ArkLvMst { ARK_ID = 1, LV = 4464, HP = 1 },
            _ => new ArkLvMst { ARK_ID = 1, LV = 70000, HP = 2 }).Load();
        // This lookup cuts the level to 16 bits: 70000 - 65536 = 4464, so it finds the other row.
        // The Try form below compares the whole number.
        Assert.Equal(1, MasterUtil.GetArkLvMst(1, 70000).HP);
        Assert.True(MasterUtil.TryGetArkLvMst(out var row, 1, 70000));
        Assert.Equal(2, row.HP);
    }

    [Fact]
    public void OutfitListsKeepTheOrderOfTheSheet()
    {
        tables.Add(
            sheet => new UnitDressVoiceMst { UNIT_DRESS_ID = 5, VOICE_TAG = sheet.Text("win"), SOUND_ID = 1 },
            sheet => new UnitDressVoiceMst { UNIT_DRESS_ID = 2, VOICE_TAG = sheet.Text("win"), SOUND_ID = 2 },
            sheet => new UnitDressVoiceMst { UNIT_DRESS_ID = 5, VOICE_TAG = sheet.Text("dead"), SOUND_ID = 3 });
        tables.Add(
            _ => new UnitDressLimitbreakMst { UNIT_DRESS_ID = 5, LIMITBREAK_LV = 3 },
            _ => new UnitDressLimitbreakMst { UNIT_DRESS_ID = 5, LIMITBREAK_LV = 1 }).Load();
        // The ids come sorted and without repeats, although 5 stands first in the sheet.
        Assert.Equal([2, 5], MasterUtil.GetUnitDressVoiceMstUnitDressIds());
        // Within one outfit the rows keep their sheet order, even with another outfit's row
        // between them.
        Assert.Equal([1, 3], MasterUtil.GetUnitDressVoiceMstList(5).Select(row => row.SOUND_ID));
        var index = MasterUtil.GetSecondaryKeyEntryDict(MasterConst.UnitDressVoiceMstCrc32);
        // The second key counts within the outfit; by position in the sheet it would be 0 and 2.
        Assert.Equal([0, 1], index[5].Select(entry => entry.secondaryPK));
        Assert.Empty(MasterUtil.GetUnitDressVoiceMstList(3));
        // The levels 3 and 1 give 3, and an outfit without rows gives 0.
        Assert.Equal((3, 0), (MasterUtil.GetUnitDressMaskLimitbreakLv(5), MasterUtil.GetUnitDressMaskLimitbreakLv(6)));
    }

    [Fact]
    public void AnItemComesWithItsExplanationWhenThereIsOne()
    {
        tables.Add(_ => new BeastMst { BEAST_ID = 1 }, _ => new BeastMst { BEAST_ID = 2 });
        tables.Add(_ => new BeastExplainMst { BEAST_ID = 1 }).Load();
        var calls = new List<(int, int, bool)>();
        bool Ask(int id) => MasterUtil.GetItemMstWithDelegate<BeastMst, BeastExplainMst>(
            id, MasterConst.BeastMstCrc32, typeof(BeastMst), MasterConst.BeastExplainMstCrc32, typeof(BeastExplainMst),
            (_, item, explain, _, texts) => calls.Add((item.BEAST_ID, explain.BEAST_ID, texts != null)));
        // Beast 2 has no explanation, but the callback still runs, with a default row and null for
        // the texts. Beast 3 does not exist, so the answer is false and the callback is not
        // called.
        Assert.Equal((true, true, false), (Ask(1), Ask(2), Ask(3)));
        Assert.Equal([(1, 1, true), (2, 0, false)], calls);
    }

    [Fact]
    public void ResourcesNameTheirAssetAndArchive()
    {
        tables.Add(
            sheet => new ResourceMst { RESOURCE_ID = 1, FILE_NAME = sheet.Text("bgm"), ASSETBUNDLE_ID = 4 },
            sheet => new ResourceMst { RESOURCE_ID = 2, FILE_NAME = sheet.Text("bgm"), ASSETBUNDLE_ID = 5 });
        tables.Add(sheet => new AssetbundleMst { ASSETBUNDLE_ID = 4, FILE_NAME = sheet.Text("sound") }).Load();
        Assert.True(MasterUtil.GetResourceFile(1, out var asset, out var bundle));
        Assert.Equal(("bgm", "sound"), (asset, bundle));
        // The resource exists but its archive 5 has no row. That still counts as found, with null
        // for the archive.
        Assert.True(MasterUtil.GetResourceFile(2, out asset, out bundle));
        Assert.Equal(("bgm", null), (asset, bundle));
        Assert.False(MasterUtil.GetResourceFile(3, out asset, out bundle));
        Assert.Equal((null, null), (asset, bundle));
        // Two resources share this name, and the first one is returned. Part of a name, as in the
        // next check, matches nothing.
        Assert.Equal(1, MasterUtil.GetResourceMstByAssetName("bgm").RESOURCE_ID);
        Assert.Equal(0, MasterUtil.GetResourceMstByAssetName("bg").RESOURCE_ID);
    }

    [Fact]
    public void SwitchesReadThePlayersFlags()
    {
        tables.Add(_ => new SwitchMst { SWITCH_ID = 9, SWITCH_TYPE = 800, SWITCH_INDEX = 6 },
            _ => new SwitchMst { SWITCH_ID = 10, SWITCH_TYPE = 800, SWITCH_INDEX = 5 },
            _ => new SwitchMst { SWITCH_ID = 11, SWITCH_TYPE = 801 });
        tables.Add(sheet => new FunctionMst { FUNCTION_ID = 4, SWITCH_NEED = sheet.Text("9") }).Load();
        // "02" sets flag 6, as the 2 in the second digit stands for 4 + 2.
        DataManager.Instance.UserSwitchTypeInfoList = new() { [800] = new UserSwitchTypeInfo { SwitchInfo = "02" } };
        // Switch 9 alone is on: 10 looks at flag 5, the player has no flags of type 801 for 11,
        // and the other ids have no row.
        Assert.Equal([9], Enumerable.Range(-1, 14).Where(MasterUtil.GetSwitch));
        Assert.True(MasterUtil.IsSetSwitchByFunctionMst(FuncitonList.FunctionVirtualpad));
        // A feature without a row counts as off here, while CommonUtil.CheckFunctionAchived takes
        // it as open.
        Assert.False(MasterUtil.IsSetSwitchByFunctionMst(FuncitonList.FunctionArena));
    }

    [Fact]
    public void AnEventBoostsTheFirstMatchingItem()
    {
        tables.Add(
            sheet => new LimitedEventBoostMst { EVENT_BOOST_ID = 1, EVENT_ID = 2, BOOST_INFO = sheet.Text("40:7") },
            sheet => new LimitedEventBoostMst { EVENT_BOOST_ID = 2, EVENT_ID = 1, BOOST_INFO = sheet.Text("40:7") },
            sheet => new LimitedEventBoostMst { EVENT_BOOST_ID = 3, EVENT_ID = 1, BOOST_INFO = sheet.Text("40:7") },
            sheet => new LimitedEventBoostMst { EVENT_BOOST_ID = 4, EVENT_ID = 3, BOOST_INFO = sheet.Text("40") },
            sheet => new LimitedEventBoostMst { EVENT_BOOST_ID = 5, EVENT_ID = 3, BOOST_INFO = sheet.Text("40:0") });
        tables.Load();
        // Row 1 has the right item but another event. Rows 2 and 3 both match, and the earlier one
        // wins.
        Assert.True(MasterUtil.GetLimitedEventBoostMst(1, CmnItemType.CmnItemTypeItemEquip, 7, out var boost));
        Assert.Equal(2, boost.EVENT_BOOST_ID);
        Assert.False(MasterUtil.GetLimitedEventBoostMst(1, CmnItemType.CmnItemTypeItemMaterial, 7, out boost));
        Assert.Equal(0, boost.EVENT_BOOST_ID);
        // Row 4 has no id in its text, and that is not taken for id 0, so the search goes on to
        // row 5.
        Assert.True(MasterUtil.GetLimitedEventBoostMst(3, CmnItemType.CmnItemTypeItemEquip, 0, out boost));
        Assert.Equal(5, boost.EVENT_BOOST_ID);
    }

    [Fact]
    public void SpecialLookupsFollowTheirOwnRules()
    {
        tables.Add(
            sheet => new DiamondMst { DIAMOND_ID = 1, PLATFORM = 1, PRODUCT_ID = sheet.Text("gem") },
            sheet => new DiamondMst { DIAMOND_ID = 2, PLATFORM = 2, PRODUCT_ID = sheet.Text("gem") });
        tables.Add(_ => new OrbMst { ORB_ID = 1, ORB_TYPE = 1 }, _ => new OrbMst { ORB_ID = 2, ORB_TYPE = 1 });
        tables.Add(
            _ => new MonsterCollectorDetailMst { MONSTER_COLLECTOR_ID = 1, INDEX = 1 },
            sheet => new() { MONSTER_COLLECTOR_ID = 1, INDEX = 2, SWITCH_NEED = sheet.Text("5") });
        tables.Add(_ => new QuestMst { QUEST_ID = 3, QUEST_PHASE_GROUP_ID = 30 });
        tables.Add(_ => new QuestPhaseMst { QUEST_PHASE_GROUP_ID = 30, PHASE_NO = 2 },
            _ => new QuestPhaseMst { QUEST_PHASE_GROUP_ID = 30, PHASE_NO = 1 },
            _ => new QuestPhaseMst { QUEST_PHASE_GROUP_ID = 3, PHASE_NO = 9 });
        tables.Add(sheet => new DefineMst { DEFINE_KEY = sheet.Text("A"), DEFINE_VALUE = sheet.Text("5") }).Load();

        // Both platforms sell the same product, and the row of platform 2 is the one returned.
        Assert.Equal(2, MasterUtil.GetDiamondMst("gem").DIAMOND_ID);
        // Both orbs have ORB_TYPE 1, so that column cannot tell them apart.
        Assert.Equal(1, MasterUtil.GetOrbMst(OrbManager.OrbType.Special).ORB_ID);
        Assert.Equal(2, MasterUtil.GetOrbMst(OrbManager.OrbType.Nomal).ORB_ID);
        // True lists the entry without a SWITCH_NEED, false the one that has it.
        Assert.Equal([1], MasterUtil.GetMonsterCollectorDetailMstList(1, true).Select(row => row.INDEX));
        Assert.Equal([2], MasterUtil.GetMonsterCollectorDetailMstList(1, false).Select(row => row.INDEX));
        // The quest's id is first turned into its phase group, 30, so the row of group 3 stays
        // out. The phases come sorted by number, not in sheet order.
        Assert.Equal([1, 2], MasterUtil.GetQuestPhaseMstList(3).Select(row => row.PHASE_NO));
        // An unknown key gives an empty text and not null, and so does an arena league without a
        // row.
        Assert.Equal(("5", ""), (MasterUtil.GetDefineMstValue("A"), MasterUtil.GetDefineMstValue("B")));
        Assert.Equal("", MasterUtil.GetArenaLeagueName(1));
    }
}
