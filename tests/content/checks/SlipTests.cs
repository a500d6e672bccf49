using Vantrel.Content.Build;

namespace Vantrel.Tests;

/// <summary>Slips that leave the build running and the game without something: an author has to be told.</summary>
public sealed class SlipTests : IDisposable
{
    const string Map = "archives/areamap/AreaMapData_1.json", Script = "archives/lua/drop.lua";

    readonly string folder = Directory.CreateTempSubdirectory("slips").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(Map, "{\n  \"goldMineInfos\": [{ \"GoldMineId\": 1 }] }",
        "(2): \"GoldMineId\" means nothing here; did you mean GoldMineID?")]
    [InlineData(Map, "{ \"dungeonInfos\": [{ \"DungeonId\": 7 }] }", "(1): DungeonId: DUNGEON_MST has no row 7")]
    [InlineData(Map, "{ \"areaInfos\": [] }\n}", "(2): '}' is invalid after a single JSON value.")]
    [InlineData(Script, "function start()\n  atack(2)\nend\nfunction attack() end",
        "(2): no function is called atack; did you mean attack?")]
    [InlineData(Script, "local guest = 7\nAddNpc(guest, 1)", "(2): NPC_MST has no row 7")]
    [InlineData(Script, "DrawText(GetText(7))", "(1): UI_MSG_MST has no row 7")]
    [InlineData(Script, "function start()\n  = 2\nend", "(2): unexpected symbol near '='")]
    [InlineData("archives/ui/twins.icons", "dot size=4,4\ndot size=5,5",
        "(2): archives/ui/twins.icons(1) has an icon dot, too")]
    public void EachIsToldWithItsPlace(string file, string text, string mistake)
    {
        Write("palette.txt", "ink #000000");
        Write(file, text);
        var builder = new ContentBuilder(Path.Combine(folder, "world"), Path.Combine(folder, "out"));
        Assert.False(builder.Run());
        Assert.Contains($"{file}{mistake}",
            string.Join("\n", builder.Mistakes.Select(static fault => fault.Message)));
    }

    void Write(string place, string text)
    {
        var path = Path.Combine(folder, "world", place);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
