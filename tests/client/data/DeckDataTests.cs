/*
 * Checks how stored decks become editable slots and back, and how arks track their slots, lessons
 * and levels. The constructor sets four slots per deck, loads ark 12 with two levels and stores
 * one quest deck. DeckDataHolder and ArkDataHolder build their objects from the Store; after a
 * change there, Store.OnEdited brings an ark that was already handed out up to date. Guests are
 * laid over a slot through UnitData and ArkData, while the stored ids remain beneath.
 */
namespace Vantrel.Tests;

public class DeckDataTests : RulesTest
{
    const int Quest = (int)UIDeckData.DeckType.Quest, Attack = (int)UIDeckData.DeckType.ArenaAttack;

    public DeckDataTests()
    {
        Tables.Add(sheet => new DefineMst
        {
            DEFINE_KEY = sheet.Text(DefineMstConst.DEFINE_UNIT_DECK_MAX_UNIT_CNT), DEFINE_VALUE = sheet.Text("4"),
        });
        // In each lesson the second field is the purity needed and the last the skill's id. The
        // entry with purity x yields no lesson, and the unreadable item id leaves both id and
        // count at 0.
        Tables.Add(sheet => new ArkMst
        {
            ARK_ID = 12, LEARNING_SKILL_INFO = sheet.Text("3:0:2:40,1:x:2:40,5:2:6:50"),
            MAX_PURITY_GET_ITEM = sheet.Text("41:x:5"),
        });
        Tables.Add(
            sheet => new ArkLvMst { ARK_ID = 12, LV = 1, HP = 10, QUEST_SOUL_COST = sheet.Text("1:30") },
            sheet => new ArkLvMst { ARK_ID = 12, LV = 2, HP = 20, QUEST_SOUL_COST = sheet.Text("2:50") });
        Tables.Add(sheet => new SkillMst { SKILL_ID = 40, NAME = sheet.Text("Fire"), NEED_AP = 70 });
        Tables.Add(sheet => new PassiveSkillMst { PASSIVE_SKILL_ID = 50, NAME = sheet.Text("Strong"), NEED_AP = 90 });
        Tables.Load();
        Store.UserItem.ArkInfoList[12] = new() { ArkID = 12, Lv = 1, NewRecord = 1 };
        Store.UserUnit.PublicInfo.UnitInfoList[101] = new() { UnitID = 101 };
        // Of the units only slot 0 is usable: x is no slot, 9 lies beyond the four slots and slot
        // 2 holds 0. Ark 12 sits in slots 0 and 1, and its slot 5 is dropped.
        Store.UserUnit.DeckInfoList.Add(new(Quest, 0, "First", "0:101-x:7-9:5-2:0", "0:12-1:12-5:12", 3));
    }

    [Fact]
    public void StoredDecksFillTheirSlots()
    {
        var deck = DeckDataHolder.GetData(Quest, 0)!;
        // The deck's id is its type times 256 plus its number, here 1 * 256 + 0.
        Assert.Equal(("First", 256, 4, 3), (deck.name, deck.id, deck.NumSlots, deck.GetEmptyUnitCount()));
        Assert.Equal([12, 12, 0, 0], deck.slots!.Select(slot => slot.ArkID));

        // A deck that was never stored still yields an object, but one without slots, and it can't
        // be converted back.
        var unknown = DeckDataHolder.GetData(Attack, 0)!;
        Assert.Equal((0, 4, 0), (unknown.NumSlots, unknown.GetEmptyUnitCount(), unknown.GetPartyMaxLevel()));
        var info = default(DeckInfo);
        Assert.False(UIDeckData.ConvertToDeckInfo(ref info, unknown, true, true));
    }

    [Fact]
    public void GuestsLeaveTheStoredDeckAlone()
    {
        var deck = DeckDataHolder.GetData(Quest, 0)!;
        deck.CalcSoulCost(out var blue, out var red);
        // Ark 12 costs 30 and sits in two slots, but slot 1 has no unit, so it is paid for once.
        Assert.Equal((30, 0), (blue, red));

        deck.slots![0].UnitData = new() { id = 77, isSupport = true };
        deck.slots[0].ArkData = new() { id = 88, soulCost = 9 };
        deck.slots[2].UnitData = new() { id = 99, isNpc = true };
        deck.CalcSoulCost(out blue, out red);
        // The friend's ark costs the player nothing, and ark 12 in slot 1 still has no unit. Only
        // GetArkCount(true) includes the friend's ark.
        Assert.Equal((0, 0, 1, 2), (blue, red, deck.GetArkCount(false), deck.GetArkCount(true)));

        var info = default(DeckInfo);
        Assert.True(UIDeckData.ConvertToDeckInfo(ref info, deck, excludeNPC: false, excludeSupport: true));
        // Excluding the support writes the stored ids 101 and 12 back into slot 0, while the
        // character 99 stays in slot 2.
        Assert.Equal(new(Quest, 0, "First", "0:101-1:0-2:99-3:0", "0:12-1:12-2:0-3:0", 3), info);
        UIDeckData.ConvertToDeckInfo(ref info, deck, excludeNPC: true, excludeSupport: false);
        Assert.Equal(("0:77-1:0-2:0-3:0", "0:88-1:12-2:0-3:0"), (info.UnitInfo, info.ArkInfo));
    }

    [Fact]
    public void ArksKnowTheirSlots()
    {
        var ark = new UIArkData();
        ark.SetOwnerUnit(Quest, 2, 3, false);
        ark.SetOwnerUnit(Attack, 0, 0, false);
        // One bit for each slot: quest deck 2, slot 3 is 2 * 4 + 3 = 11, and the attack decks
        // start at bit 20.
        Assert.Equal([1u << 11 | 1u << 20, 0, 0], ark.ownerPartyUnits);

        // With true the ark moves within its deck: slot 3 is released, or slot 1 would still see
        // it equipped elsewhere.
        ark.SetOwnerUnit(Quest, 2, 1, true);
        Assert.Equal([true, false, true, true],
            ((int[])[0, 1, 2, 3]).Select(slot => ark.CheckOtherEquipped(Quest, 2, slot)));
        ark.ClearOwnerUnit(Quest, 2, 1);
        // Deck 80 lies far beyond the three words of bits, so the call must change nothing.
        ark.SetOwnerUnit(Attack, 80, 0, true);
        Assert.Equal([1u << 20, 0, 0], ark.ownerPartyUnits);
        Assert.False(ark.CheckOtherEquipped(Attack, 80, 1));
    }

    [Theory]
    [InlineData(1, 0, "", 1)]
    [InlineData(1, 0, "1", 0)]
    [InlineData(1, 500, "1", 2)]
    [InlineData(2, 500, "1 2", 0)]
    public void AnArkTeachesItsMagicsAsFarAsItHasGrown(int lv, int purity, string mastered, int next)
    {
        var ark = new UIArkData
        {
            lv = lv, purity = purity, skills =
            [
                new() { skillId = 2, type = SkillType.SkillTypeMagic, openLv = 1, openPurity = 500 },
                new() { skillId = 3, type = SkillType.SkillTypePassive, openLv = 2 },
                new() { skillId = 1, type = SkillType.SkillTypeMagic, openLv = 1 },
            ],
        };
        // Lessons are tried in list order, so 2 comes before 1 once purity reaches 500. Passive
        // skills are passed over, and 0 means nothing is left. The substring test works because
        // these ids have one digit.
        Assert.Equal(next, ark.NextLesson(magic => mastered.Contains($"{magic}")).skillId);
    }

    [Fact]
    public void ArksFollowThePlayersData()
    {
        var ark = ArkDataHolder.GetData(12)!;
        Assert.Equal((false, 10, 30), (ark.isMaxLv, ark.param.Hp, ark.soulCost));
        Store.UserItem.ArkInfoList[12] = new() { ArkID = 12, Lv = 2 };
        Store.OnEdited();
        Assert.Same(ark, ArkDataHolder.GetData(12));
        Assert.Equal((true, 20, SoulType.SoulTypeRed), (ark.isMaxLv, ark.param.Hp, ark.soulType));
        Assert.Equal([(40, "Fire", 70, 0), (50, "Strong", 90, 2)],
            ark.skills!.Select(skill => (skill.skillId, skill.name, skill.requireAP, skill.openPurity)));
        Assert.Equal((CmnItemType.CmnItemTypeItemMaterial, 0, 0),
            (ark.purityGetItem.Type, ark.purityGetItem.ItemId, ark.purityGetItem.Count));

        Assert.Null(ArkDataHolder.GetNpcArkData(1, 12, 0));
        // The first argument alone picks the cached object; asking with another ark id returns the
        // same one.
        Assert.Same(ArkDataHolder.GetNpcArkData(1, 12, 1), ArkDataHolder.GetNpcArkData(1, 13, 1));
        var friends = ArkDataHolder.GetSupportArkData(1, 12, 1)!;
        // The shared object follows the level asked for last, hence the 20 HP of level 2 below.
        Assert.Same(friends, ArkDataHolder.GetSupportArkData(1, 12, 2));
        Assert.Equal((2, 20, 0), (friends.maxLv, friends.param.Hp, friends.soulCost));
    }
}
