/*
 * Checks how skills are built for display from the master tables and how skill ids and switch
 * flags are turned into each other. The constructor loads the same few rows for each test: two
 * active skills that share flag 7, and a passive skill that shares id 1 with an active one.
 */
namespace Vantrel.Tests;

public class SkillDataTests : RulesTest
{
    public SkillDataTests()
    {
        Tables.Add(
            sheet =>
                new SkillMst { SKILL_ID = 1, SKILL_TYPE = 2, NAME = sheet.Text("Fire"), COST = 3, SWITCH_INDEX = 7 },
            _ => new SkillMst { SKILL_ID = 2, SKILL_TYPE = 6, SWITCH_INDEX = 7 });
        Tables.Add(sheet => new SkillExplainMst { SKILL_ID = 1, LV = 1, EXPLAIN_LONG = sheet.Text("It burns."),
            EXPLAIN_SHORT = sheet.Text("Hot") });
        // The explanation is a template: its {0} is filled with the 15 from PROCESS_INFO, giving
        // "Attack +15%".
        Tables.Add(sheet => new PassiveSkillMst
        {
            PASSIVE_SKILL_ID = 1,
            NAME = sheet.Text("Strong"),
            PROCESS_EXPLAIN = sheet.Text("Attack +{0}%"),
            PROCESS_EXPLAIN_QUOTE = sheet.Text("1:1:1"),
            PROCESS_INFO = sheet.Text("101:15"),
        }).Load();
    }

    [Fact]
    public void ActiveAndPassiveSkillsMayShareAnId()
    {
        var active = UISkillDataEx.CreateActiveSkill(1, 4)!;
        Assert.Equal((1, "Fire", "It burns.", 3, SkillType.SkillTypeMagic, 4, false),
            (active.id, active.name, active.flavorText, active.cost, active.skillType, active.level,
                active.isAutoSkill));
        Assert.Equal("Hot", SkillDataHolder.GetData(1, true)!.flavorTextShort);
        var passive = UISkillDataEx.CreatePassiveSkill(1)!;
        Assert.Equal(("Strong", "Attack +15%", true), (passive.name, passive.flavorText, passive.isAutoSkill));

        // Skill 2 has a row, so the result is not null as for the missing skill 3. It stays blank
        // with id 0 but keeps the level asked for.
        var odd = UISkillDataEx.CreateActiveSkill(2, 5)!;
        Assert.Equal((0, 5), (odd.id, odd.level));
        Assert.Null(UISkillDataEx.CreateActiveSkill(3, 1));
        Assert.Null(UISkillDataEx.CreatePassiveSkill(3));
    }

    [Fact]
    public void UnknownSkillsAreBlankWhereThatIsWanted()
    {
        // Id 0 gives null even when blanks are allowed. For the unknown id 3, true gives null and
        // false a blank entry that carries the id.
        Assert.Null(SkillDataHolder.GetData(0, false));
        Assert.Null(SkillDataHolder.GetData(3, true));
        Assert.Equal(3, SkillDataHolder.GetData(3, false)!.id);
    }

    [Fact]
    public void TheFirstSkillOfAFlagCounts()
    {
        // Flag 7 leads to skill 1, the first of the two, while both skills lead to the flag.
        // Unknown values give -1.
        Assert.Equal((1, 7, -1, -1), (SkillDataHolder.SwitchIndexToSkillId(7), SkillDataHolder.SkillIdToSwitchIndex(2),
            SkillDataHolder.SwitchIndexToSkillId(8), SkillDataHolder.SkillIdToSwitchIndex(8)));
        // The row is a value, so a failed search leaves a blank one with id 0.
        Assert.False(SkillDataHolder.GetSkillMstBySwitchIndex(8, out var none));
        Assert.Equal(0, none.SKILL_ID);
    }
}
