/*
 * Checks which cells of the master tables are refused, with file and line, and which are taken.
 * Most tests write tab-separated sheets into a temporary world, compile them with SheetCompiler
 * and search the messages of MasterCheck. Assets are checked through a whole ContentBuilder run
 * instead, and the board's background through BoardCheck. The test runner makes a new instance for
 * each case, so the sheets of one case can't reach another.
 */
using Vantrel.Content.Build;
using Vantrel.Content.Checks;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

public sealed class MasterCheckTests : IDisposable
{
    readonly string world = Directory.CreateTempSubdirectory("world").FullName;

    public void Dispose() => Directory.Delete(world, recursive: true);

    [Theory]
    [InlineData("GIFT_MST", "GIFT_ID\tGIFT_INFO\n\n1\t41:7:3", "(3): GIFT_INFO: ITEM_MATERIAL_MST has no row 7")]
    [InlineData("GIFT_MST", "GIFT_ID\tGIFT_INFO\n1\t41:7", "(2): GIFT_INFO: \"41:7\" is no item such as 41:7:3")]
    [InlineData("GIFT_MST", "GIFT_ID\tGIFT_INFO\n1\t99:7:3", "(2): GIFT_INFO: no items are of type 99")]
    [InlineData("EVENT_SHOP_MST", "EVENT_SHOP_ID\tITEM_INFO\n1\t31:0:1000", "(2): ITEM_INFO: exchange shops sell")]
    [InlineData("BEAST_MST", "BEAST_ID\n1", "(2): SKILL_ID: needs a row of SKILL_MST")]
    [InlineData("PASSIVE_SKILL_MST", "PASSIVE_SKILL_ID\tPROCESS_INFO\n1\t4:1:2@5:1",
        "(2): PROCESS_INFO: PROCESS_MST has no row 4")]
    [InlineData("PASSIVE_SKILL_MST",
        "PASSIVE_SKILL_ID\tPROCESS_INFO\tPROCESS_EXPLAIN\tPROCESS_EXPLAIN_QUOTE\n1\t0:5\t{0} {1}\t1:1:0,1:2:0",
        "(2): {1} needs a quote such as 1:2:0 of a number in PROCESS_INFO")]
    [InlineData("COLLISION_MST", "COLLISION_ID\tPARAM\n1\t4:5", "(2): PARAM: must be 3 whole numbers apart by \":\"")]
    [InlineData("MONSTER_MST", "MONSTER_ID\tHP\n1\t-5", "(2): HP: -5 is too little: 1 or more can stand here")]
    [InlineData("QUEST_MST", "QUEST_ID\tQUEST_TYPE\n1\t7", "(2): QUEST_TYPE: no QuestType is \"7\"; there are 1, 2")]
    [InlineData("QUEST_PHASE_MST", "QUEST_PHASE_GROUP_ID\tPHASE_NO\tPHASE_TYPE\n1\t1\t3",
        "(2): PHASE_TYPE: no QuestPhaseType is \"3\"; there are 0, 1, 2")]
    [InlineData("MISSION_MST", "MISSION_ID\tMISSION_TYPE\n1\t99", "(2): MISSION_TYPE: no Mission is \"99\"")]
    [InlineData("GACHA_DETAIL_MST", "GACHA_DETAIL_ID\tCOST_BASE_INFO\n1\t70:0",
        "(2): COST_BASE_INFO: \"70:0\" is no item such as 41:7:3")]
    [InlineData("LIMITED_EVENT_BOOST_MST", "EVENT_BOOST_ID\tEVENT_ID\tBOOST_INFO\n1\t1\t10",
        "(2): BOOST_INFO: \"10\" is no kind of item such as 41:7")]
    [InlineData("DUNGEON_MST", "DUNGEON_ID\tNEED_UNIT_DRESS_LV\n1\t5",
        "(2): NEED_UNIT_DRESS_LV: the game doesn't read this column")]
    [InlineData("SWITCH_MST", "SWITCH_ID\tSWITCH_TYPE\tSWITCH_INDEX\n1\t800\t5\n2\t800\t5",
        "(3): SWITCH_INDEX: SWITCH_ID 1 has the same in this SWITCH_TYPE")]
    [InlineData("EVENT_MISSION_MST", "EVENT_MISSION_ID\tSWITCH_INDEX\n1\t5\n2\t5",
        "(3): SWITCH_INDEX: EVENT_MISSION_ID 1 has the same")]
    [InlineData("MISSION_MST", "MISSION_ID\tMISSION_TYPE\tPARAM\n1\t4\t7,1", "(2): PARAM: QUEST_MST has no row 7")]
    [InlineData("MISSION_MST", "MISSION_ID\tMISSION_TYPE\tPARAM\n1\t1\t7,1", "(2): PARAM: nothing is counted as 7")]
    [InlineData("MISSION_MST", "MISSION_ID\tMISSION_TYPE\tPARAM\n1\t23\t0", "(2): PARAM: it needs a second number")]
    [InlineData("MISSION_MST", "MISSION_ID\tMISSION_TYPE\n1\t19", "(2): MISSION_TYPE: nothing counts towards")]
    [InlineData("QUEST_MST", "QUEST_ID\tSWITCH_NEED\tSWITCH_COMP\n1\t8\t7\n2\t7\t8\n3\t\t9",
        "(3): SWITCH_NEED: it waits for itself, or for a quest")]
    [InlineData("GACHA_GROUP_DETAIL_MST", "GACHA_GROUP_DETAIL_ID\tRATE\n1\t-9", "(2): RATE: -9 is too little")]
    [InlineData("GACHA_GROUP_DETAIL_MST", "GACHA_GROUP_DETAIL_ID\tRATE\n1\t0", "(2): RATE: nothing can come out")]
    [InlineData("GACHA_GROUP_DETAIL_MST", "GACHA_GROUP_DETAIL_ID\tRATE\n1\t1",
        "(2): no pool of GACHA_GROUP_MST has this GACHA_GROUP_DETAIL_ID")]
    [InlineData("GACHA_DETAIL_MST", "GACHA_DETAIL_ID\tGACHA_ID\n1\t1\n2\t1\n3\t1\n4\t1",
        "(5): GACHA_ID 1 has room for 3 buttons to draw with")]
    [InlineData("TUTORIAL_MST", "TUTORIAL_ID\tTUTORIAL_TYPE\n1030\t1\n1039\t1", "(3): no chain of lessons names")]
    [InlineData("ARK_LV_MST", "ARK_ID\tLV\n0\t65536", "(2): LV can't be more than 65535")]
    [InlineData("UI_MSG_MST", "UI_MSG_ID\tPRIMARY\n1\tはい", "(2): SECONDARY: the English text is missing")]
    [InlineData("UI_MSG_MST", "UI_MSG_ID\tSECONDARY\n1\t3 日", "(2): SECONDARY: \"日\" isn't English")]
    [InlineData("UI_MSG_MST", "UI_MSG_ID\tPRIMARY\tSECONDARY\n1\t{0}日\t{1} d", "(2): SECONDARY: it needs the same")]
    [InlineData("UNIT_DRESS_MST", "UNIT_DRESS_ID\tLIST_DISP\tPERSONAL_SKILL\n1\t1\t7",
        "(2): PERSONAL_SKILL: no piece of its board teaches 7")]
    [InlineData("BULLET_MST", "BULLET_ID\n1", "(2): BULLET_LV_INFO_MST has no row for it")]
    [InlineData("BULLET_LV_INFO_MST", "BULLET_ID\tLV\n1\t2", "(2): LV counts from 1 without gaps; 1 is missing")]
    [InlineData("PROCESS_MST", "PROCESS_ID\tOPE_INFO\n1\t1000", "(2): PROCESS_COND: what a unit may wear")]
    [InlineData("FUNCTION_MST", "FUNCTION_ID\n4", "(2): battles need a switch for this feature")]
    [InlineData("QUEST_PHASE_MST", "QUEST_PHASE_GROUP_ID\tPHASE_NO\n1\t1\n1\t3",
        "(3): PHASE_NO counts from 1 without gaps; 2 is missing")]
    [InlineData("QUEST_PHASE_MST", "QUEST_PHASE_GROUP_ID\tPHASE_NO\tPHASE_TYPE\n1\t1\t2",
        "(2): BATTLE_GROUP_INFO: such a phase")]
    [InlineData("SOUL_TANK_LV_MST", "SOUL_TYPE\tLV\tNEXT_LV\n1\t1\t2\n1\t2\t4", "(3): NEXT_LV: there is no LV 4")]
    [InlineData("AREA_TREASURE_MST", "AREA_TREASURE_ID\tSWITCH_COMP\n1\t7\n2\t7\n3",
        "(3): SWITCH_COMP: AREA_TREASURE_MST.tsv(2) has the same")]
    [InlineData("AREA_TREASURE_MST", "AREA_TREASURE_ID\tSWITCH_COMP\n1", "(2): it needs a SWITCH_COMP of its own")]
    [InlineData("ARK_MST", "ARK_ID\tLEARNING_SKILL_INFO\n1\t1:0:6:7", "(2): LEARNING_SKILL_INFO: no skill of that")]
    [InlineData("UNIT_DRESS_ABILITY_PIECE_MST", "UNIT_DRESS_ID\tPIECE_NO\tABILITY_PIECE_TYPE\tPARAM\n1\t1\t70\t7",
        "(2): PARAM: SKILL_MST has no row 7")]
    [InlineData("ARENA_LEAGUE_MST", "ARENA_LEAGUE_ID\tLOW_TROPHY\n1\t5", "(2): LOW_TROPHY: nobody can enter")]
    [InlineData("DEFINE_MST", "DEFINE_KEY\tDEFINE_VALUE\nDEFINE_BGM_HOME\tloud",
        "(2): DEFINE_BGM_HOME: must be a whole number")]
    [InlineData("DEFINE_MST", "DEFINE_KEY\tDEFINE_VALUE\nDEFINE_BGM_HOME\t1",
        ": the game can't do without DEFINE_BGM_RESULT")]
    [InlineData("QUEST_MST", "QUEST_ID\tJOIN_UNIT_DRESS_INFO\n1\t1:2@1:3",
        "(2): JOIN_UNIT_DRESS_INFO: must be 2 whole numbers apart by")]
    [InlineData("MONSTER_DICT_MST", "MONSTER_DICT_ID\tCHARACTER_SUB_INFO\n1\t0:7",
        "(2): CHARACTER_SUB_INFO: CHARACTER_MST has no row 7")]
    public void WhatWouldStopTheGameIsToldWithItsPlace(string table, string rows, string expected)
    {
        Write($"master/{table}.tsv", rows);
        // Only the written sheets exist here, so a reference into another table finds no row
        // unless the test wrote that table as well.
        var master = new MasterTables(SheetCompiler.Compile(Path.Combine(world, "master")).Rows);
        // Such a bare world breaks other rules too, so the expected message need only be among
        // those told. A case therefore doesn't show that its cell is the only mistake.
        Assert.Contains($"{table}.tsv{expected}",
            string.Join("\n", MasterCheck.Run(master).Select(static mistake => mistake.Message)));
    }

    /// <summary>
    /// These cells look odd but are read by the game: empty parts, negative numbers, fractions and
    /// lists. A rule made stricter must still let them pass.
    /// </summary>
    [Theory]
    [InlineData("MONSTER_MST", "RESIST_STATUS_INFO", "")]
    [InlineData("MONSTER_MST", "RESIST_STATUS_INFO", "0:0:0:0:0:0:0:0:0:50:0:0:0:0:0:0:0:0:0:100")]
    [InlineData("UNIT_DRESS_MST", "PARAMETER_INFO", "350-770,,34--74")]
    [InlineData("QUEST_MST", "REQUIRE_UNIT_DRESS_INFO", "1:2001-3:2003")]
    [InlineData("ITEM_EQUIP_MST", "RARE", "6")]
    [InlineData("ITEM_MATERIAL_MST", "RARE", "6")]
    [InlineData("AREA_OBJECT_MST", "EXECUTE_TYPE", "0")]
    [InlineData("MUSIC_CORPS_MST", "POSITION", "-20.5:3")]
    [InlineData("CHARACTER_MST", "UNIT_SS_VIEW_OFFSET", "0.5:2")]
    [InlineData("UNIT_DRESS_ABILITY_PIECE_MST", "SWITCH_INDEX", "3,4")]
    [InlineData("ARK_MST", "LEARNING_SKILL_INFO", "1:0:1:7:5,1:0:1:7")]
    public void WhatTheGameReadsIsTaken(string table, string column, string cell)
    {
        // These rows are what the cells below refer to, such as 2001, 2003 and skill 7. They must
        // be written first, because a case about UNIT_DRESS_MST itself then replaces this sheet
        // with its own.
        Write("master/UNIT_DRESS_MST.tsv", "UNIT_DRESS_ID\n2001\n2003");
        Write("master/SKILL_MST.tsv", "SKILL_ID\n7");
        // The key columns come from the schema, so a case names only the column it is about. Each
        // key gets a 1: a table with two keys has the row "1", "1" and then the cell.
        var keys = SheetSchema.All[table].KeyColumns;
        Write($"master/{table}.tsv", string.Concat(keys.Select(static key => $"{key.Name}\t")) + column + "\n"
            + string.Concat(keys.Select(static _ => "1\t")) + cell);
        var master = new MasterTables(SheetCompiler.Compile(Path.Combine(world, "master")).Rows);
        // Only messages about this column count. The spaces and colon around its name keep apart
        // columns whose names merely contain it, and other mistakes of the bare world are let
        // through.
        Assert.DoesNotContain(MasterCheck.Run(master), mistake => mistake.Message.Contains($" {column}: "));
    }

    [Fact]
    public void NoPieceSellsTheSpecialThatAwakeningsRaise()
    {
        Write("master/SKILL_MST.tsv", "SKILL_ID\tSKILL_TYPE\n7\t5\n8\t1");
        WhatWouldStopTheGameIsToldWithItsPlace("UNIT_DRESS_ABILITY_PIECE_MST",
            "UNIT_DRESS_ID\tPIECE_NO\tABILITY_PIECE_TYPE\tPARAM\n1\t1\t51\t8:2\n1\t2\t51\t7:2", "(3): a special rises");
    }

    [Fact]
    public void AssetsMustBeWhereTheRulesLookForThem()
    {
        // The "@" column gives rows names, by which the sheet below refers to them instead of by
        // number.
        Write("master/ASSETBUNDLE_MST.tsv", "@\tASSETBUNDLE_ID\tFILE_NAME\narchive.art\t1\tart\narchive.lost\t2\tlost");
        Write("master/RESOURCE_MST.tsv",
            "RESOURCE_ID\tASSETBUNDLE_ID\tFILE_NAME\n1\t@archive.art\tdot\n2\t@archive.art\tdash\n3\t@archive.lost\tdot");
        Write("palette.txt", "ink #000000");
        Assert.Empty(Build());
        Write("archives/art/dot.drawing", "dot size=4,4\n  box size=4,4 fill=ink line=none");
        Assert.Equal(["master/RESOURCE_MST.tsv(3): archive art has no \"dash\"",
            "master/RESOURCE_MST.tsv(4): no archive \"lost\""], Build());
    }

    /// <summary>
    /// A piece needs a light with its own number and, for each piece it depends on, a line both on
    /// and off. No dependency counts as 0, hence line000_008. Either order of the two numbers will
    /// do: line008_001 serves piece 8 depending on 1, though messages put the other piece first.
    /// </summary>
    [Theory]
    [InlineData("8\t1", null)]
    [InlineData("1\t", "open_eff001")]
    [InlineData("8\t", "line000_008_off")]
    [InlineData("8\t1:7", "line007_008_on")]
    public void EachPieceHasItsLightAndLines(string piece, string? missing)
    {
        Write("archives/bg_other/ot_abilityboard_001.scene",
            "  open_eff008 : light\n  line008_001_off : line\n  line008_001_on : line\n  line007_008_off : line");
        Write("master/UNIT_DRESS_ABILITY_PIECE_MST.tsv", $"PIECE_NO\tDEPENDENT_PIECE_INFO\n{piece}");
        Write("palette.txt", "ink #000000");
        // The first quoted word of the first message is the missing name, so the order of checks
        // matters: piece 1 lacks its lines too, but its light is told first. Without mistakes this
        // is null.
        Assert.Equal(missing, BoardCheck.CheckBackground(World.Open(world)).FirstOrDefault()?.Message.Split('"')[1]);
    }

    IEnumerable<string> Build()
    {
        var builder = new ContentBuilder(world, Path.Combine(world, "out"));
        builder.Run();
        // The whole message is treated as a path, which strips the world's folder from its start;
        // the slashes are then made the same on every system. This works only for messages that
        // begin with a full path.
        return builder.Mistakes.Select(mistake => Path.GetRelativePath(world, mistake.Message).Replace('\\', '/'));
    }

    void Write(string place, string text)
    {
        // The folder is made when needed, and a second text for the same place replaces the first,
        // which tests here rely on.
        var path = Path.Combine(world, place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
