using Tessary;
using Tessary.Common.Debugging;
using Tessary.Connect;
using Tessary.Scene;

namespace Vantrel.Tests;

public class DebugCommandTests : ServerTest
{
    [Fact]
    public void AnOrdinaryServerRefusesThem()
    {
        SignUp();
        var diamonds = Store.TotalDia;
        Assert.False(TrySend(new DebugToolRequest("2")));
        SignOn();
        Assert.Equal(diamonds, Store.TotalDia);
    }

    [Fact]
    public void EachLeavesAPlayerWhoCanSignOnButTheLast()
    {
        RestartServer(debugCommands: true);
        SignUp();
        foreach (var (id, _) in DebugConnectScene.debugMenu[..^1]) Send(new DebugToolRequest(id));
        Assert.False(TrySend(new DebugToolRequest("12345")));
        SignOn();
        Assert.Empty(Store.UserQuestInfoList);
        Assert.All(Store.UserItem.ArkInfoList.Values, static ark => Assert.Equal(1000, ark.Purity));

        Assert.False(TrySend(new DebugToolRequest("999")));
        Assert.Empty(Directory.GetFiles(PlayerFolder, "*.player"));
    }

    [Theory]
    [InlineData(1023, "1023B")]
    [InlineData(1536, "1.5KB")]
    [InlineData(1048575, "1024.0KB")]
    [InlineData(1L << 30, "1.0GB")]
    public void SizesAreToldInTheirUnit(long size, string text) =>
        Assert.Equal(text, MemoryChecker.GetSizeString(size));

    [Fact]
    public void TheListOfStoriesMakesFolders()
    {
        var root = DebugAdvScene.MenuList.Parse("early\r\n// no\n:main:one\nA\n:\nC\n:main:one\nB");
        Assert.Equal(["early", "C"], root.Menus.Select(static entry => entry.Name));
        Assert.Equal(["A", "B"], root.Hierarchy["main"].Hierarchy["one"].Menus.Select(static entry => entry.Name));
    }
}

public class DebugSceneTests : PlayedGame
{
    [Fact]
    public void EachSceneOpensRunsAndIsLeft()
    {
        SignUp();
        Assert.Null(DebugMenu.Instance);
        string[] scenes =
        [
            "DebugConnect", "DebugViewer", "DebugAdv", "DebugEffect", "AudioTest", "BreakTest", "Test", "BossDieTest",
            "EncountTest", "CollisionTest",
        ];
        foreach (var name in scenes)
        {
            TestScene.Open(name);
            Until(() => AppManager.Instance.SceneController.GetCurrentScene() is DebugScene { Enabled: true });
            play.Step(30);
        }
        play.Press(Key.Escape);
        Until(() => IsIn(SceneTypes.Home));
    }
}
