/*
 * Checks how a status is put together from outfit growth, awakening, equipment and Ark, and the
 * limits and resistances that go with it. AddDress and AddItems queue shared master rows, the
 * tests add their own, and the rules can look them up after Tables.Load. CalcUnitStatus joins the
 * parts for the menus, while AddEquipParameter covers equipment in battle, where resistances and
 * edits count too. The texts hold blanks, unreadable entries and surplus ones on purpose.
 */
namespace Vantrel.Tests;

/// <summary>All expected numbers are worked out by hand from the rules.</summary>
public class UnitStatusTests : RulesTest
{
    const int Dress = 2001;

    /// <summary>
    /// The order is that of PARAMETER_INFO, so results can be compared with the table texts
    /// position by position.
    /// </summary>
    static int[] Numbers(StatusParam s) => [s.Hp, s.Mp, s.Atk, s.Def, s.Matk, s.Mdef];

    /// <summary>
    /// Each parameter is start-growth, with growth in ten-thousandths per point of the level's
    /// rate. The blank third entry gives 0, and a second dash is a minus sign. Rates are listed by
    /// level, so level 2 has rate 3. The x and the seventh value among the element resistances test
    /// that bad or surplus entries are ignored.
    /// </summary>
    void AddDress(string parameters = "100-15000,50-0,,7-5000,0--5000", string rates = "0,3,x") =>
        Tables.Add(sheet => new GrowthMst
    {
        GROWTH_ID = 1,
        GROWTH_RATE = sheet.Text(rates),
        EXP_MAP = sheet.Text("10,25,60"),
    }).Add(sheet => new UnitDressMst
    {
        UNIT_DRESS_ID = Dress,
        GROWTH_ID = 1,
        PARAMETER_INFO = sheet.Text(parameters),
        RESIST_ELEM_INFO = sheet.Text("0:1:x:-5:0:30:99"),
        RESIST_STATUS_INFO = sheet.Text("49:50:0:0:0:0:9:9:9:70"),
        EQUIP_TYPE_INFO = sheet.Text("10,,30"),
        CHARACTER_INFO = sheet.Text("1:3001@2:3002"),
        CHARACTER_TYPE = 1003,
        VIT = 44,
        SKILL_COST = 20,
        MAGIC_COST = 10,
    });

    /// <summary>
    /// Item 1001 carries resistances and an element, item 3002 a parameter list that stops after
    /// two values; the rest count as 0.
    /// </summary>
    void AddItems() => Tables.Add(
        sheet => new ItemEquipMst
        {
            ITEM_EQUIP_ID = 1001,
            EQUIP_TYPE = 10,
            ELEM = 4,
            PARAMETER_INFO = sheet.Text("0:0:15:0:0:0"),
            RESIST_ELEM_INFO = sheet.Text("1:2:3:4:5:6"),
            RESIST_STATUS_INFO = sheet.Text("6:5:4:3:2:1"),
        },
        sheet => new ItemEquipMst { ITEM_EQUIP_ID = 3002, EQUIP_TYPE = 30, PARAMETER_INFO = sheet.Text("5:6") });

    /// <summary>
    /// With rate 5, growth of 5000 adds 2.5 and gives 2, 15000 adds 7.5 and gives 8, and -3-10000
    /// gives -3 + 5 = 2. A seventh parameter is ignored. An unreadable or blank rate gives zeros,
    /// not the start values.
    /// </summary>
    [Theory]
    [InlineData("100-15000,50-0", "3", new[] { 104, 50, 0, 0, 0, 0 })] // 1.5 × 3 = 4.5, ties to even
    [InlineData("0-5000,0-15000,0--5000,-3-10000", "1", new[] { 0, 2, 0, -2, 0, 0 })]
    [InlineData("0-5000,0-15000,0--5000,-3-10000", "5", new[] { 2, 8, -2, 2, 0, 0 })]
    [InlineData("1-1,2-1,3-1,4-1,5-1,6-1,7-1", "9", new[] { 1, 2, 3, 4, 5, 6 })]
    [InlineData("100-15000", "x", new[] { 0, 0, 0, 0, 0, 0 })]
    [InlineData("100-15000", "", new[] { 0, 0, 0, 0, 0, 0 })]
    public void OutfitsGrowInRoundedSteps(string parameters, string rate, int[] status)
    {
        // The rate under test stands second in the list and so belongs to level 2.
        AddDress(parameters, $"1,{rate}");
        Tables.Load();

        Assert.Equal(status, UnitUtil.GetUnitBasicStatus(Dress, 2));
        // A level past the end of the rates and an unknown outfit both give six zeros.
        Assert.Equal(new int[6], UnitUtil.GetUnitBasicStatus(Dress, 3));
        Assert.Equal(new int[6], UnitUtil.GetUnitBasicStatus(7, 1));
    }

    [Fact]
    public void AStatusAddsUpFromOutfitAwakeningEquipmentAndArk()
    {
        AddDress();
        AddItems();
        Tables.Add(
            _ => new UnitDressAwakeMst { UNIT_DRESS_ID = Dress, AWAKE_LV = 1, HP = 10, MDEF = 1 },
            _ => new UnitDressAwakeMst { UNIT_DRESS_ID = Dress, AWAKE_LV = 2, HP = 20, ATK = 3 },
            _ => new UnitDressAwakeMst { UNIT_DRESS_ID = Dress, AWAKE_LV = 3, HP = 500 });
        Tables.Add(_ => new ArkLvMst { ARK_ID = 55, LV = 2, HP = 1000, MDEF = 7 });
        Tables.Add(sheet => new CharacterTypeMst { CHARACTER_TYPE = 1003, NAME = sheet.Text("騎士") });
        Tables.Add(_ =>
            new CharacterMst { CHARACTER_ID = 3002, SERIAL_NUM = 8, LIST_ICON_AB_ID = 9, IMAGE_COLOR_TYPE = 3 });
        Tables.Load();
        // Slot 9 does not exist and must not disturb the others; slot 3 is worn empty.
        Store.UserUnit.PublicInfo.UnitDressEquipInfoList[Dress] =
            new() { UnitDressID = Dress, EquipInfo = "1:1001-3:0-4:3002-9:5" };

        var info = new UnitDressInfo { UnitDressID = Dress, AwakeLv = 2 };
        UnitUtil.CalcUnitStatus(ref info, Dress, 2);
        // HP is 100 + 4 from growth, 10 + 20 from the awakenings up to level 2, and 5 from item
        // 3002. The 500 of awakening 3 is not reached yet. DEF is 7 + 1.5 rounded to 2, and the 1
        // in MDEF comes from awakening 1.
        Assert.Equal([104 + 30 + 5, 50 + 6, 0 + 3 + 15, 7 + 2, 0 - 2, 1], Numbers(info.Param));
        Assert.Equal((44, 25, 5), (info.Param.Vit, info.NextExp, info.MaxAwakeLv));
        Assert.Equal((CharacterType.CharacterTypeKnight, "騎士"), (info.Type, info.TypeName));
        Assert.Equal([10, 0, 30], info.EquipType);
        Assert.Equal((1001, 0, 3002), (info.equipInfo.EquippedId.Weapon, info.equipInfo.EquippedId.Accessories![0],
            info.equipInfo.EquippedId.Accessories[1]));
        // These are the outfit's values alone: item 1001 has resistances too, but they are not
        // added here. The unreadable third value reads as 0.
        Assert.Equal(
            (0, 1, 0, -5, 0, 30), (info.Param.ResistElem.Fire, info.Param.ResistElem.Ice, info.Param.ResistElem.Tree,
            info.Param.ResistElem.Thunder, info.Param.ResistElem.Light, info.Param.ResistElem.Dark));

        // The same info is used again, so the old sums must be replaced and not added to.
        // Equipment is left out this time, and the Ark's 1000 HP and 7 MDEF come on top. Character
        // index 1 selects character 3002, whose row gives the numbers checked below.
        UnitUtil.CalcUnitStatus(
            ref info, Dress, 2, new() { unitOnly = true, arkID = 55, arkLv = 2, characterIndex = 1 });
        Assert.Equal([134 + 1000, 50, 3, 9, -2, 1 + 7], Numbers(info.Param));
        Assert.Equal((8, 9, 3), (info.SerialNum, info.IconBundleId, info.ImageColorType));
    }

    [Fact]
    public void HalfAResistanceToABadStatusCountsAsOne()
    {
        AddDress();
        Tables.Load();
        var dress = new UnitDressInfo { UnitDressID = Dress };
        UnitUtil.CalcUnitStatus(ref dress, Dress, 1);
        var unit = new UIUnitData { nowDressID = Dress, dressInfo = [dress] };

        // For elements anything above 0 is a resistance, so 1 is enough while 0 and -5 are not.
        Assert.Equal([ElementType.Ice, ElementType.Darkness],
            Enum.GetValues<ElementType>().Where(type => UnitUtil.HasElementResist(unit, type)));
        // For bad statuses the bar is 50: the first value, 49, just misses it, 50 meets it, and
        // the 9s are far below.
        Assert.Equal([BadStatusType.Paralysis, BadStatusType.Seal],
            Enum.GetValues<BadStatusType>().Where(type => UnitUtil.HasStatusResist(unit, type)));
        // The array is indexed by element, with an unused 0 in front of the six values.
        Assert.Equal([0, 0, 1, 0, -5, 0, 30], UnitUtil.GetUnitBasicResistElements(Dress)!);
        Assert.Equal(70, UnitUtil.GetUnitBasicResistBadstatus(Dress)![(int)BadStatusType.Seal]);
        Assert.Null(UnitUtil.GetUnitBasicResistElements(7));
    }

    [Fact]
    public void LimitBreaksOpenLevelsAsFarAsSwitchesAllow()
    {
        Tables.Add(
            _ => new UnitDressLimitbreakMst { UNIT_DRESS_ID = Dress, LIMITBREAK_LV = 1, MAX_LV = 40, NEXT_LV = 50 },
            sheet => new UnitDressLimitbreakMst { UNIT_DRESS_ID = Dress, LIMITBREAK_LV = 2, MAX_LV = 50, NEXT_LV = 60,
                SWITCH_NEED = sheet.Text("11") },
            _ => new UnitDressLimitbreakMst { UNIT_DRESS_ID = Dress, LIMITBREAK_LV = 3, MAX_LV = 60, NEXT_LV = 70 },
            _ => new UnitDressLimitbreakMst { UNIT_DRESS_ID = Dress, LIMITBREAK_LV = 4, MAX_LV = 70 });
        Tables.Add(_ => new SwitchMst { SWITCH_ID = 11, SWITCH_TYPE = 2, SWITCH_INDEX = 5 }).Load();

        // The second limit break needs switch 11, which is not set yet, so the way ends at 50.
        Assert.Equal(50, UnitUtil.GetMaxLimitbreakLv(Dress));
        // Switch 11 is index 5 of type 2. In the text 04 the second digit holds flags 4 to 7 with
        // the highest bit first, so its 4 sets flag 5 and opens the rest up to 70.
        Store.UserSwitchTypeInfoList[2] = new() { SwitchType = 2, SwitchInfo = "04" };
        Assert.Equal((70, 70), (UnitUtil.GetMaxLimitbreakLv(Dress), UnitUtil.GetMaximumLv(Dress)));
        // An outfit without limit breaks still has a limit of 1, while id 0, meaning no outfit,
        // gives 0. Neither has a maximum level.
        Assert.Equal((1, 0), (UnitUtil.GetMaxLimitbreakLv(7), UnitUtil.GetMaximumLv(7)));
        Assert.Equal((0, 0), (UnitUtil.GetMaxLimitbreakLv(0), UnitUtil.GetMaximumLv(0)));
    }

    [Fact]
    public void InBattleItemsGiveResistancesAndBearEdits()
    {
        AddItems();
        Tables.Load();
        // Edits apply when both the equipment type and the status match. Item 1001 is a sword, so
        // the axe edit must not touch it, and the Vit edit must leave Atk alone.
        List<LogEditEquip> edits =
        [
            new() { EquipType = EquipType.EquipTypeSword, Type = StatusType.Atk, Mul = 0.5f },
            new() { EquipType = EquipType.EquipTypeAxe, Type = StatusType.Atk, Mul = 9 },
            new() { EquipType = EquipType.EquipTypeSword, Type = StatusType.Vit, Mul = 9 },
        ];
        var status = new StatusParam { Atk = 100, ResistElem = new() { Fire = 10 } };
        UnitUtil.AddEquipParameter(ref status, null, 1001, edits);

        // The item's 15 Atk is halved to 7.5, and 107.5 is cut to 107. The resistances are added
        // to those already there, so Fire becomes 10 + 1.
        Assert.Equal(
            (107, 11, 6, 1), (status.Atk, status.ResistElem.Fire, status.ResistElem.Dark, status.ResistStat.Silence));
        Assert.Equal(10, UnitUtil.GetEquipmentType(1001, out var elem));
        Assert.Equal(ElementType.Thunder, elem);
    }

    [Fact]
    public void EquipmentIsReadAndWrittenAsText()
    {
        // Slot 2 is missing, slot 9 is unknown and x is unreadable. Written back, the text names
        // the four slots in order, with 0 for an empty one.
        var equip = new UnitDressEquipInfo { EquipInfo = "1:1001-3:0-4:3002-9:5-x" };
        UnitUtil.DecodeEquipMasterIds(ref equip);
        Assert.Equal("1:1001-2:0-3:0-4:3002", UnitUtil.EncodeEquipmentIds(equip));

        // The struct still holds the ids decoded before; an empty text has to clear them.
        equip.EquipInfo = "";
        UnitUtil.DecodeEquipMasterIds(ref equip);
        Assert.Equal("1:0-2:0-3:0-4:0", UnitUtil.EncodeEquipmentIds(equip));
    }

    [Fact]
    public void CharactersWearOnlyItemsThatExist()
    {
        AddItems();
        // Here the items are listed by position, without slot numbers. Ids 7 and 1 have no item
        // row, so slots 2 and 4 stay empty.
        Tables.Add(sheet => new NpcMst { NPC_ID = 9, HP = 5, VIT = 6, EQUIP_INFO = sheet.Text("1001:7:3002:1"),
            RESIST_STATUS_INFO = sheet.Text("3") }).Load();
        var info = new UnitDressInfo();
        UnitUtil.CalcNpcStatus(ref info, MasterUtil.GetNpcMstAccessor(), MasterUtil.GetNpcMst(9));

        // HP stays at the row's 5 although item 3002 would give 5 more, so worn items do not raise
        // these numbers.
        Assert.Equal((5, 6, 3), (info.Param.Hp, info.Param.Vit, info.Param.ResistStat.Poison));
        Assert.Equal("1:1001-2:0-3:3002-4:0", UnitUtil.EncodeEquipmentIds(info.equipInfo));
    }

    [Fact]
    public void OnlyThePlayersOutfitsCanCarrySkills()
    {
        AddDress();
        Tables.Load();
        // The outfit exists in the master table, but the player does not own it yet, so there are
        // no caps to give.
        Assert.False(UnitUtil.GetUnitBasicSkillCostCaps(Dress, out _, out _));
        Store.UserUnit.PublicInfo.UnitDressInfoList[Dress] = new() { CostGrowthMagic = 1, CostGrowthSkill = 2 };
        Assert.True(UnitUtil.GetUnitBasicSkillCostCaps(Dress, out var magic, out var skill));
        // The caps are the outfit's base costs plus the player's growth: 10 + 1 for magic and 20 +
        // 2 for skills.
        Assert.Equal((11, 22), (magic, skill));
    }
}
