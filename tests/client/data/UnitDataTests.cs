/*
 * Checks how units are put together for display from master tables, the player's own records and
 * the data of NPCs or friends. The constructor loads a small world of one owned unit with two
 * outfits, and each test adds what it needs to the Store before asking UnitDataHolder. The holder
 * hands out shared unit objects and writes changes back to the Store, so many checks look at both
 * sides. Skill lists are stored as hex text in which the highest bit of the first digit is flag 0.
 */
using Tessary.Battle.Data;
using SkillMst = Tessary.Master.SkillMst;

namespace Vantrel.Tests;

public class UnitDataTests : RulesTest
{
    public UnitDataTests()
    {
        Tables.Add(_ => new UnitMst { UNIT_ID = 5, DISPORDER = 3 });
        // Outfit 601 belongs to unit 6, which has no row and is not owned. It stands for whatever
        // must not turn up with unit 5.
        Tables.Add(
            sheet => new UnitDressMst { UNIT_DRESS_ID = 501, UNIT_ID = 5, NAME_FULL = sheet.Text("Lia"),
                SKILL_COST = 10, ACCE_OPEN_INFO = sheet.Text("20:40") },
            sheet => new UnitDressMst { UNIT_DRESS_ID = 502, UNIT_ID = 5, NAME_FULL = sheet.Text("Lia in blue"),
                COST_UP_INFO = sheet.Text("41:7:3") },
            _ => new UnitDressMst { UNIT_DRESS_ID = 601, UNIT_ID = 6 });
        Tables.Add(
            sheet => new SkillMst { SKILL_ID = 10, SKILL_TYPE = 2, SWITCH_INDEX = 1, NAME = sheet.Text("Fire"),
                COST = 4, INVOKE_COST = 30 },
            _ => new SkillMst { SKILL_ID = 11, SKILL_TYPE = 3, SWITCH_INDEX = 2 },
                _ => new SkillMst { SKILL_ID = 12, SKILL_TYPE = 1, SWITCH_INDEX = 3 });
        // Passive skill 10 shares its id with active skill 10, so a lookup in the wrong table
        // would show up in the results.
        Tables.Add(_ => new PassiveSkillMst { PASSIVE_SKILL_ID = 10, SWITCH_INDEX = 0, COST = 2 },
            _ => new PassiveSkillMst { PASSIVE_SKILL_ID = 20, SWITCH_INDEX = 5 });
        Tables.Load();

        var own = Store.UserUnit.PublicInfo;
        own.UnitInfoList[5] = new() { UnitID = 5, UnitDressID = 501, Level = 9 };
        // The order is deliberately neither rising nor grouped by unit: the unit must list 502
        // before 501 and skip 601.
        foreach (var dress in (int[])[502, 601, 501])
            own.UnitDressInfoList[dress] = new() { UnitDressID = dress, Lv = 1, CostGrowthSkill = 2 };
    }

    [Fact]
    public void AUnitShowsTheOutfitItWears()
    {
        var unit = UnitDataHolder.GetUnit(5);
        // The name comes from the worn outfit and the order from the unit's row. The cost is
        // SKILL_COST 10 plus the growth of 2.
        Assert.Equal(("Lia", 3, 12), (unit.name, unit.order, unit.skillCost));
        Assert.Equal([502, 501], unit.dressInfo.Select(dress => dress.UnitDressID));
        Assert.Equal((501, 20, 40),
            (unit.GetNowDressInfo().UnitDressID, unit.GetNowDressInfo().AccOpenLv1, unit.GetNowDressInfo().AccOpenLv2));

        // Changing the outfit updates the unit object in place and the stored record too, where
        // Level 9 must survive.
        UnitDataHolder.ChangeDress(unit, 502);
        Assert.Equal(("Lia in blue", 502, 3), (unit.name, unit.nowDressID, unit.skillCostInfo.CostCount));
        Assert.Equal((502, 9),
            (Store.UserUnit.PublicInfo.UnitInfoList[5].UnitDressID, Store.UserUnit.PublicInfo.UnitInfoList[5].Level));

        // With true the call also puts the outfit on. The earlier unit object shows the change, so
        // the holder must keep working on that same object.
        Assert.True(UnitDataHolder.TryGetUnitDataByDressID(out _, 501, true));
        Assert.Equal(501, Store.UserUnit.PublicInfo.UnitInfoList[5].UnitDressID);
        Assert.Equal("Lia", unit.name);
        Assert.False(UnitDataHolder.TryGetUnitDataByDressID(out _, 601, false));
    }

    [Fact]
    public void UnitsOfOthersStayBlank()
    {
        // A unit that is not owned comes back blank with its id, never null here; id 0 is the
        // empty unit.
        Assert.Equal((7, 0), (UnitDataHolder.GetUnit(7).id, UnitDataHolder.GetUnit(7).nowDressID));
        Assert.True(UnitDataHolder.GetUnit(0).empty);
        Assert.False(UnitDataHolder.TryGetUnitDressInfo(out _, 5, 601));
        // Outfit id -1 asks for the one being worn.
        Assert.True(UnitDataHolder.TryGetUnitDressInfo(out var worn, 5, -1));
        Assert.Equal(501, worn.UnitDressID);
    }

    [Fact]
    public void SkillsAreMasteredWhenNoPointsAreLeft()
    {
        // Magic flags 1, 2 and 3; passive flag 0.
        var learned = new UnitLearningSkillInfo { UnitID = 5 };
        // 7 is binary 0111 and sets flags 1 to 3; the 8 below is 1000 and sets flag 0.
        learned.SetSkillInfo("7");
        learned.SetPassiveSkillInfo("8");
        Store.UserUnit.UnitLearningSkillInfoList[5] = learned;
        // The entry of unit 6 must be ignored, or skill 10 would not look mastered. Skill 11 has
        // its flag set, but the 40 points left keep it from being mastered.
        Store.UserUnit.UnitSkillInfoList.AddRange(
            [new() { UnitID = 6, SkillID = 10 }, new() { UnitID = 5, SkillID = 11, Ap = 40 }]);
        // Flag 5 of this passive skill is not set; the open entry alone puts it on the list as
        // being learned.
        Store.UserUnit.UnitPassiveSkillInfoList.Add(new() { UnitID = 5, PassiveSkillID = 20, Ap = 50 });

        var unit = UnitDataHolder.GetUnit(5);
        Assert.Equal(
            [(SkillType.SkillTypeMagic, 10, true, 0), (SkillType.SkillTypeCast, 11, false, 40),
                (SkillType.SkillTypeNorm, 12, true, 0),
                (SkillType.SkillTypePassive, 10, true, 0), (SkillType.SkillTypePassive, 20, false, 50)],
            unit.learningSkills.Select(skill => (skill.type, skill.skillId, skill.mastered, skill.curAP)));
        Assert.Equal(
            ("Fire", 4, 30), (unit.learningSkills[0].name, unit.learningSkills[0].cost, unit.learningSkills[0].sp));
        Assert.True(unit.hasAnyLearnedSkill);
        // The counts are filled by this call. Skill 12 is mastered but of the normal type, so just
        // skill 10 counts as magic.
        UnitDataHolder.CalcForSort();
        Assert.Equal((1, 1), (unit.NumLearnedMagics, unit.NumLearnedPassives));

        var ark = new UIArkData { purity = 2 };
        SkillLearningStatus Check(int id, int purity) => UnitDataHolder.CheckSkillLearningStatus(
            unit, ark, new() { type = SkillType.SkillTypePassive, skillId = id, openPurity = purity });
        // Purity is tested first: skill 10 is mastered, yet with purity 2 against a needed 3 it is
        // not opened. Skill 30 is unknown to the unit and so not being learned.
        Assert.Equal(
            [SkillLearningStatus.NotOpened, SkillLearningStatus.Mastered, SkillLearningStatus.Learning,
                SkillLearningStatus.NotLearning],
            [Check(10, 3), Check(10, 2), Check(20, 0), Check(30, 0)]);
    }

    [Fact]
    public void EquippedSkillsGoToTheOutfitAndTheServer()
    {
        var unit = UnitDataHolder.GetUnit(5);
        // 0 is an empty slot and 99 has no row. The text keeps the slot order and the 99 but drops
        // the 0; the flags hold just skills 11 and 10, which are bits 2 and 1, binary 0110 or "6".
        unit.equippedMagics = [0, 11, 10, 99];
        unit.equippedAutoSkills = [];
        UnitDataHolder.SetEquippedSkillsToCurrentDress(unit);

        var saved = Store.UserUnit.PublicInfo.UnitDressEquipInfoList[501];
        Assert.Equal(("6", "", "11,10,99", ""),
            (saved.MagicInfo, saved.PassiveSkillInfo, saved.MagicString, saved.PassiveSkillString));
        // The outfit held by the unit must be updated along with the stored record, or the two
        // would disagree until the next rebuild.
        Assert.Equal("6", unit.GetNowDressInfo().equipInfo.MagicInfo);
    }

    [Fact]
    public void DecksAreToldApartByTheirBits()
    {
        var unit = new UIUnitData();
        // Deck type and number together choose a bit of inPartyFlag. Quest deck 4 must not read
        // the bit of arena deck 0, and clearing brings the flags back to 0.
        unit.SetUnitPartyFlag(UIDeckData.DeckType.ArenaAttack, 0);
        Assert.True(unit.GetUnitPartyFlag(UIDeckData.DeckType.ArenaAttack, 0));
        Assert.False(unit.GetUnitPartyFlag(UIDeckData.DeckType.Quest, 4));
        unit.ClrUnitPartyFlag(UIDeckData.DeckType.ArenaAttack, 0);
        Assert.Equal(0u, unit.inPartyFlag);
    }

    [Fact]
    public void CharactersCanSupport()
    {
        // SKILL_INFO holds pairs of id and level: of 12:4, 10:0 and 99:1 just the first shows
        // among the outfit's skills, as 10 has level 0 and 99 has no row. The slot text skips its
        // unreadable "x". Load runs again because the constructor loaded the tables before this
        // row existed.
        Tables.Add(sheet => new NpcMst
        {
            NPC_ID = 9, NAME = sheet.Text("Guest"), LV = 21, HP = 70, UNIT_DRESS_ID = 501,
            ARK_INFO = sheet.Text("12:3"), EQUIP_INFO = sheet.Text("1:2"),
            SKILL_INFO = sheet.Text("12:4:10:0:99:1"), SKILL_SLOT_INFO = sheet.Text("10,x,11"),
            PASSIVE_SKILL_INFO = sheet.Text("10,20"),
        }).Load();
        var lead = UnitDataHolder.GetNpcFriendData(Tessary.Util.MasterUtil.GetNpcMst(9));
        // Level 21 gives limit break 2. The two-part EQUIP_INFO leaves all four places at 0.
        Assert.Equal(("Guest", 2, 12, 3, "1:0-2:0-3:0-4:0"),
            (lead.HandleName, lead.LimitbreakLV, lead.ArkID, lead.ArkLV, lead.EquipInfo));
        // Each started 20 levels add a step, from 1 up to 20 to 4 up to 80. Beyond that it stays
        // at 5, even for 120.
        Assert.Equal([1, 2, 3, 4, 5, 5], ((int[])[20, 40, 60, 80, 81, 120]).Select(UnitDataHolder.NpcTestLimitedLv));

        // The lead data goes in by reference, so its skill texts are compared after the call: "6"
        // stands for skills 10 and 11, "8" for passive skill 10.
        var unit = UnitDataHolder.GetSupportUnitData(9, true, ref lead);
        Assert.Equal(("6", "8"), (lead.SkillInfo, lead.PassiveInfo));
        Assert.Equal([10, 11], unit.equippedMagics!);
        Assert.Equal([10], unit.equippedAutoSkills!);
        Assert.Equal([(12, 4), (20, 0)], unit.GetNowDressInfo().skills!.Select(skill => (skill.id, skill.level)));
        Assert.Equal([12, 20], UnitDataHolder.GetNpcUnit(9).GetNowDressInfo().skills!.Select(skill => skill.id));
        Assert.Equal((70, 70, true, true, false),
            (unit.GetNowDressInfo().Hp, unit.GetNowDressInfo().Param.Hp, unit.isNpc, unit.isSupport, unit.isFriend));
    }

    [Fact]
    public void FriendsLendTheirLeadUnit()
    {
        // An entry under this id is enough to make the lender a friend; its content is blank.
        Store.FriendLeadUnitInfoList[77] = new();
        // Level 30 must win over the player's own outfit 502, which is at level 1. Skill text "4"
        // is binary 0100, flag 1, and so skill 10.
        var lead = new FreindLeadUnitInfo { UnitDressID = 502, UnitDressLV = 30, SkillInfo = "4", PassiveInfo = "",
            EquipInfo = "" };
        var unit = UnitDataHolder.GetSupportUnitData(77, false, ref lead);

        Assert.Equal(("Lia in blue", 30, true), (unit.name, unit.GetNowDressInfo().Lv, unit.isFriend));
        Assert.Equal([10], unit.equippedMagics!);
    }

    [Fact]
    public void StatusesWithPassiveSkillsAreToldWhenTheyAreReady()
    {
        var party = new Party();
        // The factory is static and has to be set before units are created. It is cleared at the
        // end so that later tests do not get this party.
        UnitDataHolder.PassiveManagerFactory = () => party;
        var units = new[] { UnitDataHolder.GetUnit(5), new UIUnitData { id = 6 }, new UIUnitData { id = 7 } };
        // Creation order fixes the places in party.Units: 0 is unit 5, 1 is unit 6 and 2 is unit
        // 7.
        foreach (var unit in units)
            UnitDataHolder.CreatePassiveUnit(unit);
        var told = new List<int>();
        foreach (var unit in units)
            UnitDataHolder.RegisterPassiveCalcCallback(unit, ready => told.Add(ready.id));

        party.Units[1].IsReady = true;
        party.Units[2].IsReady = true;
        // UpdateMe still returns false because unit 5 is not ready, yet the two finished units
        // must be told.
        UnitDataHolder.UpdatePassiveManager();
        Assert.Equal([6, 7], told);
        party.Units[0].IsReady = true;
        UnitDataHolder.UpdatePassiveManager();
        // The second update shows that a callback runs once: nobody is told again.
        UnitDataHolder.UpdatePassiveManager();
        Assert.Equal([6, 7, 5], told);
        UnitDataHolder.PassiveManagerFactory = null;
    }

    /// <summary>
    /// Stands in for the battle's passive calculation, letting the test decide when each unit is
    /// ready.
    /// </summary>
    sealed class Party : IPassiveManager
    {
        public readonly List<Member> Units = [];

        /// <summary>
        /// Ids start at 1 and follow the order of creation, which keeps them apart from a default
        /// of 0.
        /// </summary>
        public IPassiveUnit AddUnitSingle(UnitDressInfo dressInfo)
        {
            Units.Add(new(Units.Count + 1));
            return Units[^1];
        }

        public IPassiveUnit? GetUnitByID(int uid) => Units.Find(unit => unit.GetUniqueID() == uid);

        public bool UpdateMe() => Units.TrueForAll(unit => unit.IsReady);
    }

    /// <summary>
    /// Ignores what it is given and returns a blank status, since just the moment of readiness is
    /// tested.
    /// </summary>
    sealed class Member(int id) : IPassiveUnit
    {
        public bool IsReady { get; set; }

        public int GetUniqueID() => id;

        public void SetEquipments(EquipId equipped)
        {
        }

        public void SetPassives(List<ProcessParam> passives)
        {
        }

        public void SetArk(int arkID, int arkLv)
        {
        }

        public StatusParam GetFinalStatus() => default;
    }
}
