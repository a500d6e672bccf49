/*
 * Compiles tables written as tab-separated text and reads the binary sheets back through the
 * game's own accessors, so writer and reader are tested together. A test writes its files with
 * Write, calls SheetCompiler.Compile on the folder and wraps the sheet it needs in an Accessor;
 * texts are fetched through that accessor, numbers straight from the row. Mistakes come as a
 * ContentException with file and line.
 */
using Ovrane.BinarySheet;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

public sealed class SheetCompilerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sheets").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void NamesStandForNumbersInEveryTable()
    {
        // Both files for UNIT_MST, in different folders, end up in one sheet ordered by UNIT_ID:
        // 7, 101, 102. The row of unit.rival stops before DISPORDER, which therefore is 0.
        Write("heroes/UNIT_MST.tsv", "@\tUNIT_ID\tDISPORDER\nunit.hero\t101\t2\nunit.rival\t102");
        // The line with # and the blank one are passed over. In the cell, a backslash with t, n or
        // another backslash stands for a tab, a line break or the backslash itself.
        Write("UNIT_MST.tsv", "# the first one\n\nUNIT_ID\tNAME\n7\tA\\tB\\nC\\\\");
        Write("QUEST_MST.tsv", "QUEST_ID\tRELATED_DRESS\tNPC_INFO\tNAME\n" +
            "1\t@unit.hero\t1:@unit.rival:0@2:@unit.hero:1\tme\\@x.y @now");
        var sheets = SheetCompiler.Compile(folder);

        var units = new Accessor<UnitMst>(sheets.Files["UNIT_MST"]);
        Assert.Equal([(7, 0), (101, 2), (102, 0)], units.Select(unit => (unit.UNIT_ID, unit.DISPORDER)));
        Assert.Equal("A\tB\nC\\", units.First().NAMEValue(units));
        var quests = new Accessor<QuestMst>(sheets.Files["QUEST_MST"]);
        var quest = quests.Single();
        Assert.Equal((101, "1:102:0@2:101:1"), (quest.RELATED_DRESS, quest.NPC_INFOValue(quests)));
        Assert.Equal("me@x.y @now", quest.NAMEValue(quests));
        Assert.Equal("102", sheets.Names.ValueOf("@unit.rival"));
    }

    [Fact]
    public void FormulasAndRangesSpareRows()
    {
        Write("UNIT_MST.tsv", "@\tUNIT_ID\nunit.hero\t40");
        // For n from 1 to 4 the formula gives 22.5, 30, 42.5 and 60, and the halves are rounded up
        // to 23 and 43. Then (2 - 5) * -4 is 12, and 40, the number of unit.hero, divided by 8 is
        // 5.
        Write("GROWTH_MST.tsv",
            "GROWTH_ID\tEXP_MAP\tGROWTH_RATE\n1\t$(1..4: 20 + 2.5 * n ^ 2)\t$((2 - 5) * -4):$(@unit.hero / 8)");
        // The range 2..3 makes a row for each level, and a formula can use the row's other cells:
        // 2 * 7 = 14 and 3 * 7 = 21. Level 1 is written last but comes out first, with 0 and null
        // for the cells it lacks.
        Write("ARK_LV_MST.tsv", "ARK_ID\tLV\tHP\tSOUL_INFO\n7\t2..3\t$(LV * ARK_ID)\t41:$(LV):1\n7\t1");
        var sheets = SheetCompiler.Compile(folder).Files;

        var growths = new Accessor<GrowthMst>(sheets["GROWTH_MST"]);
        Assert.Equal(("23,30,43,60", "12:5"),
            (growths.Single().EXP_MAPValue(growths), growths.Single().GROWTH_RATEValue(growths)));
        var levels = new Accessor<ArkLvMst>(sheets["ARK_LV_MST"]);
        Assert.Equal([(1, 0, null), (2, 14, "41:2:1"), (3, 21, "41:3:1")],
            levels.Select(row => (row.LV, row.HP, row.SOUL_INFOValue(levels))));
    }

    [Fact]
    public void ValuesOfAnEnumHaveNames()
    {
        // Sub and QuestTypeBattle both stand for 2 in their columns. A plain number is taken as
        // well, and an empty cell gives 0.
        Write("QUEST_MST.tsv", "QUEST_ID\tQUEST_CATEGORY\tQUEST_TYPE\n1\tSub\tQuestTypeBattle\n2\t3\t");
        var quests = new Accessor<QuestMst>(SheetCompiler.Compile(folder).Files["QUEST_MST"]);
        Assert.Equal([(2, 2), (3, 0)], quests.Select(quest => (quest.QUEST_CATEGORY, quest.QUEST_TYPE)));
    }

    [Fact]
    public void EveryTableComesOut()
    {
        // Nothing is written into the folder, so even tables without a source must yield a sheet,
        // one with no rows.
        var sheets = SheetCompiler.Compile(folder).Files;
        foreach (var info in MasterConst.masterInfos)
        {
            var accessor = AccessorManager.CreateAccessorInstance(sheets[info.Name], info.Type);
            Assert.Equal((info.Name, 0), (accessor.SheetName, accessor.NumOfRows));
        }
    }

    [Theory]
    [InlineData("NO_MST.tsv", "A\n1", 0, "no master table")]
    [InlineData("UNIT_MST.tsv", "\nUNIT_ID\tCOLOUR", 2, "no column COLOUR")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\n1\t2", 2, "2 cells")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tSEX\n1\tf", 2, "SEX is \"f\"")]
    [InlineData("QUEST_MST.tsv", "QUEST_ID\tQUEST_TYPE\n1\tBatle", 2, "is called Batle; did you mean Battle?")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tSEX\n\t1", 2, "no UNIT_ID")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\n1\n2\n1", 4, "(2) already has UNIT_ID 1")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tNAME\n1\t@unit.gone", 2, "no row is named unit.gone")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tNAME\n1\ta\\b", 2, "after a \\")]
    [InlineData("UNIT_MST.tsv", "@\tUNIT_ID\nhero\t1", 2, "is no name")]
    [InlineData("UNIT_MST.tsv", "@\tUNIT_ID\nunit.a\t1\nunit.a\t2", 3, "another row is named unit.a")]
    [InlineData("DEFINE_MST.tsv", "@\tDEFINE_KEY\ndefine.a\tA", 2, "needs a number as its DEFINE_KEY")]
    [InlineData("ARK_LV_MST.tsv", "ARK_ID\tLV\n1\t1\n1\t2\n1\t1", 4, "already has ARK_ID 1 LV 1")]
    [InlineData("ARK_LV_MST.tsv", "ARK_ID\tLV\n1\t1..4\n1\t3", 3, "(2) already has ARK_ID 1 LV 3")]
    [InlineData("ARK_LV_MST.tsv", "ARK_ID\tLV\n1\t4..1", 2, "LV: 4..1 can't stand for a row each")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID  SEX\n", 1, "apart by tabs")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tSEX\n1\t$(2 * )", 2, "a formula expects a number")]
    [InlineData("UNIT_MST.tsv", "UNIT_ID\tSEX\n1\t$(1 / 0)", 2, "a formula gives")]
    [InlineData("ARK_LV_MST.tsv", "COMPOSITE_KEY\tARK_ID\tLV", 1, "no column COMPOSITE_KEY")]
    public void AMistakeIsToldWithItsPlace(string file, string text, int line, string message)
    {
        Write(file, text);
        // Compile throws instead of gathering mistakes, so a case can check just one.
        var mistake = Assert.Throws<ContentException>(() => SheetCompiler.Compile(folder));
        Assert.Equal((file, line), (Path.GetFileName(mistake.File), mistake.Line));
        Assert.Contains(message, mistake.Message);
    }

    void Write(string file, string text)
    {
        var path = Path.Combine(folder, file);
        // Needed for tables in folders of their own, such as heroes, since WriteAllText makes
        // none.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
