/*
 * Writes small worlds with mistakes spread over templates, tables, drawings and skeletons, builds
 * them and compares what the builder tells. Write lays a file into the temporary world; Build runs
 * a new builder over whatever lies there and returns its messages, sorted and with shortened
 * paths. Files stay between two builds of a test, so the second build still sees those of the
 * first unless they are written anew.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Build;

namespace Vantrel.Tests;

public sealed partial class WorldCheckTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("world").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>An author mends all that one start of the game has told, not a line a start.</summary>
    [Fact]
    public void OneBuildTellsAllWithItsPlace()
    {
        Write("palette.txt", "ink #000000");
        Write("master/UI_MSG_MST.tsv", "UI_MSG_ID\tPRIMARY\tSECONDARY\n7\tはい\tYes");
        // The only row name the gifts can be compared with: dungeon.hill is near enough for a
        // suggestion, while banana.peel isn't and gets the hint to escape the sign.
        Write("master/DUNGEON_MST.tsv", "@\tDUNGEON_ID\tNAME\ndungeon.hills\t1\t丘\n");
        Write("master/GIFT_MST.tsv", "GIFT_ID\tGIFT_INFO\n1\t41:@dungeon.hill:3\n2\t41:@banana.peel:3");
        // The second row starts with an empty GACHA_ID, so its 2 is DISPORDER, its 0 is STARTDATE
        // and its date is ENDDATE; the 0 counts as no start. The first row has a start without an
        // end, which isn't told.
        Write("server/GACHA_SCHEDULE_MST.tsv",
            "GACHA_ID\tDISPORDER\tSTARTDATE\tENDDATE\tURL\n1\tone\t2025-01-01 00:00:00\n"
            + "\t2\t0\t2025-01-02 00:00:00\tnews.html");
        // The drawing below gives sun.png, so just sun-en.png and snow.png are missing. Both sides
        // of the | are looked up.
        Write("server/EVENT_SHOP_SCHEDULE_MST.tsv", "ICON_PATH\nsun.png|sun-en.png\nsnow.png");
        Write("server/pages/notice/art.drawing", "sun size=1,1\n  text value=日");
        Write("archives/ui/page.ui",
            "page\n  + UIMsgTextBinder bindTextParameters=[{TargetText=. MsgNo=8}]\n  + Label\n");
        // The whole list is compared, so a message too many fails the test like one too few. In
        // ordinal order capitals come before small letters, which puts "URL" before "with".
        Assert.Equal(
            ["archives/ui/page.ui(2): MsgNo: UI_MSG_MST has no row 8",
                "fonts/Mplus1-Bold.otf: no such font",
                "master/DUNGEON_MST.tsv(2): \"丘\" has no English: write 日本語|English",
                "master/GIFT_MST.tsv(2): no row is named dungeon.hill; did you mean dungeon.hills?",
                "master/GIFT_MST.tsv(3): no row is named banana.peel; write \\@ for the sign itself",
                "server/EVENT_SHOP_SCHEDULE_MST.tsv(2): ICON_PATH: no \"/notice/sun-en.png\" among the server's pages",
                "server/EVENT_SHOP_SCHEDULE_MST.tsv(3): ICON_PATH: no \"/notice/snow.png\" among the server's pages",
                "server/GACHA_SCHEDULE_MST.tsv(2): DISPORDER: not an integer",
                "server/GACHA_SCHEDULE_MST.tsv(2): GACHA_ID: GACHA_MST has no row 1",
                "server/GACHA_SCHEDULE_MST.tsv(3): URL: no \"/notice/news.html\" among the server's pages",
                "server/GACHA_SCHEDULE_MST.tsv(3): with ENDDATE it needs STARTDATE, too",
                "server/pages/notice/art.drawing(1): Japanese without its English: draw sun-en, too"], Build());
        // From here on the files at fault are overwritten, mostly with a bare header, so that the
        // second build tells the new slips and nothing of the first round.
        Write("master/GIFT_MST.tsv", "GIFT_ID");
        // The serial number is padded to six digits in the names of both icons, hence 000003.
        Write("master/DUNGEON_MST.tsv", "DUNGEON_ID\tSERIAL_NUM\n1\t3");
        Write("server/EVENT_SHOP_SCHEDULE_MST.tsv", "ICON_PATH\nsun.png");
        Write("server/GACHA_SCHEDULE_MST.tsv", "GACHA_ID");
        Write("server/pages/notice/art.drawing", "sun size=1,1\n");
        Write("archives/ui/page.ui", "page\n");
        Write("archives/ui/figure.skeleton", "bones\n  root\nslots\n  root sprite=figure-head");
        Write("archives/ui/figure.drawing", "figure-heat size=4,4\n  box size=4,4 fill=ink line=none");
        Assert.Equal(
            ["archives/ui/figure.skeleton(4): no sprite \"figure-head\"; did you mean figure-heat?",
                "master/DUNGEON_MST.tsv(2): archive ui has no \"ot_map_icon_000003\"",
                "master/DUNGEON_MST.tsv(2): archive ui has no \"ot_quest_tab_icon_000003\""], Build());
    }

    [Fact]
    public void WhatNobodyCouldComeToIsTold()
    {
        Write("palette.txt", "ink #000000");
        Write("archives/areamap/AreaMapData_1.json", "{}");
        Write("server/GACHA_SCHEDULE_MST.tsv", "GACHA_ID");
        // Dungeon 2 has a row here, yet with type 4 it doesn't count as opened, so the mistake is
        // still expected below.
        Write("server/DUNGEON_EVENT_SCHEDULE_MST.tsv", "DUNGEON_EVENT_TYPE\tDUNGEON_ID\n4\t2");
        Write("master/GACHA_MST.tsv", "GACHA_ID\n7");
        Write("master/AREA_MST.tsv", "AREA_ID\n1\n900");
        // Dungeon 1 lies in area 1 and is missed in the map's empty layout; dungeon 2 lies in area
        // 900 and is asked for a schedule instead.
        Write("master/DUNGEON_MST.tsv", "DUNGEON_ID\tAREA_ID\n1\t1\n2\t900");
        var mistakes = string.Join("\n", Build());
        Assert.Contains("master/GACHA_MST.tsv(2): no row of GACHA_SCHEDULE_MST has this GACHA_ID", mistakes);
        Assert.Contains("master/DUNGEON_MST.tsv(2): it has no place in the map's layout", mistakes);
        Assert.Contains("master/DUNGEON_MST.tsv(3): no row of DUNGEON_EVENT_SCHEDULE_MST opens it", mistakes);
    }

    /// <summary>They mark a text's beginning, and lay files of their own beside it.</summary>
    [Fact]
    public void WhatEditorsAddIsPassedOver()
    {
        Write("palette.txt", "ink #000000");
        // WriteAllText puts no byte order mark before the text by itself, so the mark is given as
        // the first character.
        Write("archives/areamap/AreaMapData_1.json", "\ufeff{}");
        // A lone question mark is neither Lua nor XML, so a file of these that was read as such
        // would be told.
        foreach (var trace in (string[])["lua/.drop.lua.swp", "lua/drop.lua~", "lua/#drop.lua#", ".idea/drop.xml"])
            Write($"archives/{trace}", "?");
        Assert.Empty(Build());
    }

    IEnumerable<string> Build()
    {
        var builder = new ContentBuilder(Path.Combine(folder, "world"), Path.Combine(folder, "out"));
        builder.Run();
        // For example, /tmp/worldAb/world/master/GIFT_MST.tsv(2) becomes master/GIFT_MST.tsv(2).
        // The temporary folder's own name isn't taken for the world, because no letter may follow
        // the word. Messages that already start inside the world stay as they are.
        return builder.Mistakes.Select(static mistake => TablesFolder().Replace(mistake.Message, "$1/"))
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Mistakes in tables are told with the whole path, with either slash.</summary>
    [GeneratedRegex(@"^.*?\Wworld\W(\w+)\W")]
    private static partial Regex TablesFolder();

    void Write(string place, string text)
    {
        var path = Path.Combine(folder, "world", place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
