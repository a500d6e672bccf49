/*
 * Builds a small world with a slip in it for each case, and expects the build to fail and to name
 * the file, the line and, in many cases, the word that was probably meant. A case gets the same
 * base of palette, scripts and tables, then its own file on top, and then one build. Its expected
 * text starts at the line number, since the test puts the file's name before it.
 */
using Vantrel.Content.Build;

namespace Vantrel.Tests;

/// <summary>Slips that leave the build running and the game without something: an author has to be told.</summary>
public sealed class SlipTests : IDisposable
{
    /// <summary>
    /// Constants, because an attribute's arguments must be. No table names drop.lua, while the test
    /// ties quest.lua to a quest and foe.lua to a monster.
    /// </summary>
    const string Map = "archives/areamap/AreaMapData_1.json", Script = "archives/lua/drop.lua",
        Page = "archives/ui/page.ui";

    /// <summary>
    /// xUnit makes a new object of the class for each case, so no case sees another's files.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("slips").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(Map, "{\n  \"goldMineInfos\": [{ \"GoldMineId\": 1 }] }",
        "(2): \"GoldMineId\" means nothing here; did you mean GoldMineID?")]
    [InlineData(Map, "{ \"dungeonInfos\": [{ \"DungeonId\": 7 }] }", "(1): DungeonId: DUNGEON_MST has no row 7")]
    [InlineData(Map, "{\n  \"dungeonInfos\": [{ \"Position\": [5] }] }", "(2): ")]
    [InlineData(Map, "{ \"areaInfos\": [] }\n}", "(2): '}' is invalid after a single JSON value.")]
    [InlineData(Page, "page fill\n  ok dock=topp", "(2): dock: expected center")]
    [InlineData(Page, "first at=x\nsecond at=y", "(2): at: expected")]
    [InlineData(Page, "page\n  + UISimpleDialog okButton=okk\n  ok", "(2): okButton: no object \"okk\" in this")]
    [InlineData(Page, "page\n  + UISimpleDialog okButton=ok\n  ok", "(2): okButton: \"ok\" has no UIProxyButton")]
    [InlineData(Page, "page\n  + UISimpleDialog", "(2): UISimpleDialog needs ")]
    [InlineData(Script, "function start()\n  atack(2)\nend\nfunction attack() end",
        "(2): no function is called atack; did you mean attack?")]
    [InlineData(Script, "require 'aiCommon'\nattack { far = 1,\n fat = 2 }", "(3): attack doesn't know fat")]
    [InlineData(Script, "attack(2)", "(1): attack needs the line: require \"aiCommon\"")]
    [InlineData(Script, "require 'aiComon'\nattack(2)", "(1): no library is called aiComon; did you mean aiCommon?")]
    [InlineData(Script, "local guest = 7\nAddNpc(guest, 1)", "(2): NPC_MST has no row 7")]
    [InlineData(Script, "DrawText(GetText(7))", "(1): UI_MSG_MST has no row 7")]
    [InlineData(Script, "function start()\n  = 2\nend", "(2): unexpected symbol near '='")]
    [InlineData("archives/lua/foe.lua", "function start()\n  DrawText('?')\nend",
        "(2): a unit's script can't call DrawText")]
    [InlineData("archives/lua/foe.lua", "function start()\n  InvokeQuestFunc('chim')\nend",
        "(2): no quest's script has a function chim; did you mean chime?")]
    [InlineData("archives/lua/quest.lua", "function chime() end\nfunction OnBatleWaveIn() end",
        "(2): nothing calls OnBatleWaveIn; did you mean OnBattleWaveIn?")]
    [InlineData("archives/lua/quest.lua", "function chime()\n  ChangePhase(14, 1, 20)\nend",
        "(2): quest 1 has no phase 14")]
    [InlineData("archives/ui/twins.icons", "dot size=4,4\ndot size=5,5",
        "(2): archives/ui/twins.icons(1) has an icon dot, too")]
    [InlineData("server/pages/a.html", "<a href=\"app:close\">\n<a href=\"app:evnt/7\">",
        "(2): app:evnt/7 leads nowhere; did you mean event?")]
    [InlineData("server/pages/a.html", "<a href=\"app:event/7\">", "(1): app:event/7 leads nowhere")]
    [InlineData("server/NOTICE_MST.tsv", "NOTICE_ID\n1\n1", "(3): NOTICE_ID: line 2 has the same")]
    [InlineData("server/FRIEND_LEAD_UNIT_INFO.tsv", "FRIEND_ID\tLAST_ACCESS_DATE\n7\tyesterday",
        "(2): LAST_ACCESS_DATE: must be a date such as 2025-04-01 05:00:00")]
    [InlineData("server/LIMITED_EVENT_SCHEDULE_MST.tsv", "EVENT_STARTDATE\tPUBLISH_ENDDATE\tEVENT_ENDDATE\n5\t7\t9",
        "(2): PUBLISH_ENDDATE lies before EVENT_ENDDATE")]
    [InlineData("server/CAMPAIGN_SHOP_SCHEDULE_MST.tsv", "CAMPAIGN_SHOP_GROUP_ID\tICON_PATH\n\t7:pie.png",
        "(2): ICON_PATH: this group has no product 7")]
    [InlineData("server/DUNGEON_EVENT_SCHEDULE_MST.tsv", "DAY_OF_THE_WEEK_INFO\n1101",
        "(2): DAY_OF_THE_WEEK_INFO: must be a 0 or 1 for each day")]
    public void EachIsToldWithItsPlace(string file, string text, string mistake)
    {
        Write("palette.txt", "ink #000000");
        // The body of attack reads way.far and nothing else of way, which makes far a known field
        // and fat a mistake. The empty go gives the call in attack a function to find.
        Write("archives/lua/aiCommon.lua", "function attack(way) go(way.far) end\nfunction go() end");
        // The misspelt chim of a unit's script is compared with this function.
        Write("archives/lua/quest.lua", "function chime() end");
        // These rows give the scripts their roles: quest 1 has resource 1, quest.lua, as its
        // battle script, and monster 1 has resource 2, foe.lua, as its AI. The cases about what a
        // unit's script can't call, and about functions that nothing calls, rest on them.
        Write("master/RESOURCE_MST.tsv", "RESOURCE_ID\tFILE_NAME\n1\tquest.lua\n2\tfoe.lua");
        Write("master/QUEST_MST.tsv", "QUEST_ID\tBATTLE_SCRIPT_ID\n1\t1");
        Write("master/MONSTER_MST.tsv", "MONSTER_ID\tAI_RESOURCE_ID\n1\t2");
        // Comes after the base, so that a case about quest.lua replaces the script written above.
        Write(file, text);
        var builder = new ContentBuilder(Path.Combine(folder, "world"), Path.Combine(folder, "out"));
        // The build must count as failed, not just list the mistake.
        Assert.False(builder.Run());
        // Looks for a part of the joined messages, so a longer path before the file's name and
        // further mistakes do no harm. Backslashes are turned because a path may be told as the
        // system writes it.
        Assert.Contains($"{file}{mistake}",
            string.Join("\n", builder.Mistakes.Select(static fault => fault.Message.Replace('\\', '/'))));
    }

    void Write(string place, string text)
    {
        var path = Path.Combine(folder, "world", place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
