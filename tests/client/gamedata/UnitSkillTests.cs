/*
 * Checks which skills an outfit ends up with and at which level, and how their effects are read
 * into process parameters. AddSkills and AddPiece queue master rows, the test calls Tables.Load,
 * and CalcUnitStatus then fills info.skills from the outfit, its ability board or the equipped
 * skills, depending on the options. Opened pieces and equipped skills are stored as hex texts of
 * flags, four to a digit with the highest bit first. Passive levels are stored as twice the level,
 * plus one for a personal skill.
 */
using Tessary.Battle.Data;
using SkillMst = Tessary.Master.SkillMst;

namespace Vantrel.Tests;

public class UnitSkillTests : RulesTest
{
    const int Dress = 2001;

    /// <summary>
    /// Filled by the calls under test. The test framework makes a new instance for each test, so it
    /// starts empty.
    /// </summary>
    readonly List<ProcessParam> processes = [];

    /// <summary>
    /// Of the five slots, 500 and 505 are usable; the blank, the x and the 0 must be passed over.
    /// Skill 600 and passive 900 do not belong to the outfit and have to be learned or equipped.
    /// Loading is left to the test, which may add more rows first.
    /// </summary>
    void AddSkills()
    {
        Tables.Add(sheet => new UnitDressMst { UNIT_DRESS_ID = Dress, SKILL_SLOT_INFO = sheet.Text("500::x:505:0"),
            PERSONAL_SKILL = sheet.Text("800:801") });
        Tables.Add(
            _ => new SkillMst { SKILL_ID = 500, SKILL_TYPE = 1, SWITCH_INDEX = 1 },
                _ => new SkillMst { SKILL_ID = 505, SKILL_TYPE = 5, SWITCH_INDEX = 2 },
            _ => new SkillMst { SKILL_ID = 600, SKILL_TYPE = 2, SWITCH_INDEX = 6 });
        Tables.Add(
            sheet => new PassiveSkillMst { PASSIVE_SKILL_ID = 800, SWITCH_INDEX = 0, PROCESS_INFO = sheet.Text("101:5"),
                DISP_INFO = sheet.Text("!") },
            _ => new PassiveSkillMst { PASSIVE_SKILL_ID = 801, SWITCH_INDEX = 1 },
            sheet => new PassiveSkillMst { PASSIVE_SKILL_ID = 900, SWITCH_INDEX = 9,
                PROCESS_INFO = sheet.Text("102:6@103:7") });
    }

    /// <summary>
    /// The param's meaning depends on the piece type. The flags are a comma-separated list, and the
    /// piece counts when they are all set.
    /// </summary>
    void AddPiece(int number, AbilityPieceType type, string param, string flags) =>
        Tables.Add(sheet => new UnitDressAbilityPieceMst
    {
        UNIT_DRESS_ID = Dress,
        PIECE_NO = number,
        ABILITY_PIECE_TYPE = (int)type,
        PARAM = sheet.Text(param),
        SWITCH_INDEX = sheet.Text(flags),
    });

    [Fact]
    public void NothingLearnedStillGivesAllOwnSkills()
    {
        AddSkills();
        Tables.Load();
        var info = new UnitDressInfo { UnitDressID = Dress };
        UnitUtil.CalcUnitStatus(ref info, Dress, 1);
        // With no options given, the outfit's own skills appear even if none was learned: active
        // ones at level 1, personal ones at level 0.
        Assert.Equal([(500, 1), (505, 1), (800, 0), (801, 0)], info.skills!.Select(skill => (skill.id, skill.level)));

        // Asked for the unit alone and without ability skills, the list is emptied, though info
        // still held the four from before.
        UnitUtil.CalcUnitStatus(ref info, Dress, 1, new() { unitOnly = true });
        Assert.Empty(info.skills!);
    }

    [Fact]
    public void TheBoardTeachesRaisesAndReplaces()
    {
        AddSkills();
        AddPiece(1, AbilityPieceType.AbilityPieceTypeHp, "30", "0");
        // Needs flags 0 and 1. Flag 1 is not set, so the 1000 must not show up in the HP.
        AddPiece(2, AbilityPieceType.AbilityPieceTypeHp, "1000", "0,1");
        AddPiece(3, AbilityPieceType.AbilityPieceTypeResistElem, "6:15", "2");
        AddPiece(4, AbilityPieceType.AbilityPieceTypeSkillLearn, "500:3", "2");
        // Teaches 900 at level 2 in place of 800, so 800 is missing from the result.
        AddPiece(5, AbilityPieceType.AbilityPieceTypePersonalLearn, "900:2:800", "3");
        AddPiece(6, AbilityPieceType.AbilityPieceTypeMagicLearn, "600", "3");
        AddPiece(7, AbilityPieceType.AbilityPieceTypePassiveSkillLearn, "801", "0");
        AddPiece(8, AbilityPieceType.AbilityPieceTypeSkillEnhance, "505:2", "2"); // less than the awakening gives
        Tables.Load();
        // The entry for 77 must vanish, since the dictionary is emptied before it is filled.
        var levels = new Dictionary<int, int> { [77] = 4 };
        var info = new UnitDressInfo { UnitDressID = Dress, AwakeLv = 4, AbilityPieceInfo = "B" }; // flags 0, 2 and 3
        UnitUtil.CalcUnitStatus(
            ref info, Dress, 1, new() { unitOnly = true, getAbilitySkill = true, passiveLevels = levels });

        Assert.Equal((30, 15), (info.Param.Hp, info.Param.ResistElem.Dark));
        // Skill 500 has level 3 from its piece. Skill 505 gets 4 from the awakening, and the piece
        // offering 2 does not lower it.
        Assert.Equal([(500, 3), (505, 4), (900, 0)], info.skills!.Select(skill => (skill.id, skill.level)));
        // Level 2 of a personal skill is stored as 2 × 2 + 1 = 5.
        Assert.Equal(new Dictionary<int, int> { [900] = 5 }, levels);
        Assert.Equal([600], info.abilityMagicIDs!);
        Assert.Equal([801], info.abilityPassiveIDs!);
    }

    [Fact]
    public void ALearnedSkillIsRaisedOnlyToHigherLevels()
    {
        List<AbilitySkillInfo> list = [];
        // A base of 0 means that the skill is its own base. Skill 501 then replaces 500 because it
        // has the same base and a higher level, while 502 at level 1 is turned away. The passive
        // 500 is kept apart from the active one.
        UnitUtil.AddMasteredSkill(list, false, 500, 1, 0);
        UnitUtil.AddMasteredSkill(list, false, 501, 2, 500);
        UnitUtil.AddMasteredSkill(list, false, 502, 1, 500);
        UnitUtil.AddMasteredSkill(list, true, 500, 1, 0);

        Assert.Equal([(false, 501, 2, 500), (true, 500, 1, 500)],
            list.Select(s => (s.isPassive, s.skillID, s.level, s.baseSkillID)));
    }

    [Fact]
    public void EquippedSkillsFollowTheOwnOnes()
    {
        AddSkills();
        Tables.Load();
        // Passive flags 1 and 9, magic flag 6; flag 10 is no skill's.
        Store.UserUnit.PublicInfo.UnitDressEquipInfoList[Dress] = new() { PassiveSkillInfo = "406", MagicInfo = "02" };
        var info = new UnitDressInfo { UnitDressID = Dress };
        UnitUtil.CalcUnitStatus(ref info, Dress, 1, new());

        // Equipped passives come first at level 0, magic after them at level 1. With these options
        // the outfit's own slot skills are not added.
        Assert.Equal([(801, 0), (900, 0), (600, 1)], info.skills!.Select(skill => (skill.id, skill.level)));
        UnitUtil.GetUnitEquippedAutoSkillsPassives(processes, info);
        // Passive 801 has no process list and adds nothing; both processes come from 900, in the
        // order of its text.
        Assert.Equal([102, 103], processes.Select(process => process.ProcessID));
    }

    /// <summary>
    /// Up to ten numbers after the id are parameters, and the probability is then 10000. An
    /// eleventh makes the first one the probability. Trailing zeros are kept, and entries with id
    /// 0, no text or an unreadable id are dropped.
    /// </summary>
    [Theory]
    [InlineData("101:5:0:0", 10000, new[] { 5, 0, 0 })]
    [InlineData("101:1:2:3:4:5:6:7:8:9:10", 10000, new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10 })]
    [InlineData("101:5000:1:2:3:4:5:6:7:8:9:10", 5000, new[] { 1, 2, 3, 4, 5, 6, 7, 8, 9, 10 })]
    [InlineData("0:5@@x:3@101:-2", 10000, new[] { -2 })]
    public void ProcessListsAreRead(string text, int probability, int[] parameters)
    {
        Tables.Load();
        UnitUtil.GetProcessParam(text, processes, PassiveAffiliation.Ark, 7, 8, true);

        var process = Assert.Single(processes);
        Assert.Equal((101, probability, 5, 7, 8, true),
            (process.ProcessID, process.Probability, process.Affiliation, process.LocalID, process.PassiveID,
                process.HasPassiveLine));
        Assert.Equal(parameters, process.Params);
    }

    [Fact]
    public void PassiveSkillsTellWhoseTheyAre()
    {
        AddSkills();
        Tables.Add(sheet =>
            new ItemEquipMst { ITEM_EQUIP_ID = 5, EQUIP_TYPE = 21, PASSIVE_SKILL_INFO = sheet.Text("900:7") }).Load();
        var levels = new Dictionary<int, int>();
        // Id 7 has no row and is skipped.
        UnitUtil.GetUnitEquippedAutoSkillsPassives(processes, [800, 900, 7], Dress, levels);

        // Passive 800 has a DISP_INFO and so a line of its own; 900 has none, which holds for both
        // of its processes.
        Assert.Equal([(101, 800, true), (102, 900, false), (103, 900, false)],
            processes.Select(p => (p.ProcessID, p.PassiveID, p.HasPassiveLine)));
        // Both are at level 1: 800 is one of the outfit's personal skills and is stored as 3, 900
        // as 2.
        Assert.Equal(new Dictionary<int, int> { [800] = 3, [900] = 2 }, levels);
        var worn = UnitUtil.GetEquipmentParam(5, true).passiveParams!;
        // For worn items LocalID carries the equipment type, 21, not the item's id.
        Assert.Equal([(7, 21, 900), (7, 21, 900)], worn.Select(p => (p.Affiliation, p.LocalID, p.PassiveID)));
    }

    [Fact]
    public void TheHighestLevelOfAPassiveSkillIsKept()
    {
        var levels = new Dictionary<int, int>();
        UnitUtil.AddPassiveLevel(levels, 7, 1, false);
        Assert.Equal(2, levels[7]);
        // At the same level the personal mark makes the stored number 3 instead of 2, so it wins,
        // and the plain one added next cannot push it out.
        UnitUtil.AddPassiveLevel(levels, 7, 1, true);
        UnitUtil.AddPassiveLevel(levels, 7, 1, false);
        Assert.Equal((1, true), (UnitUtil.DecodePassiveLevel(levels[7], out var isPersonal), isPersonal));
    }

    [Fact]
    public void QuestsNameWhoCanBeSteered() =>
        Assert.Equal([(1, 2001), (3, 2003)], UnitUtil.ParseForceJoinInfo("1:2001-x:5-3:2003-4-5:6:7"));
}
