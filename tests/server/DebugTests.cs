/*
 * Checks the debugging tools from two sides. DebugCommandTests sends commands straight to the
 * server and tries two helpers, for sizes and story lists, that need no player. DebugSceneTests
 * plays the game itself: it opens debug scenes, presses keys and taps, and steps the game until
 * the expected state is reached. Its tests lean on Open and IsInDebugScene, which hold back input
 * until a scene is ready.
 */
using Tessary.Common.Debugging;
using Tessary.Scene;

namespace Vantrel.Tests;

public class DebugCommandTests : ServerTest
{
    [Fact]
    public void AnOrdinaryServerRefusesThem()
    {
        // The server isn't restarted with debug commands here, so the command must be refused and
        // the diamonds must be the same after signing on again.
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
        // Leaves out the last menu entry and sends the others to one player in the order of the
        // menu, so their effects add up. Signing on must still work afterwards.
        foreach (var (id, _) in DebugConnectScene.debugMenu[..^1]) Send(new DebugToolRequest(id));
        Assert.False(TrySend(new DebugToolRequest("12345")));
        SignOn();
        Assert.Empty(Store.UserQuestInfoList);
        Assert.All(Store.UserItem.ArkInfoList.Values, static ark => Assert.Equal(1000, ark.Purity));

        // This one ends the player: the request itself fails, and no player file remains. It has
        // to come last, since nothing can be checked on the player after it.
        Assert.False(TrySend(new DebugToolRequest("999")));
        Assert.Empty(Directory.GetFiles(PlayerFolder, "*.player"));
    }

    /// <summary>
    /// The unit is chosen before rounding: 1048575 is one byte short of a megabyte, so it stays in
    /// KB, and 1023.999 is rounded to 1024.0. Below 1024 bytes there is no decimal.
    /// </summary>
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
        // A line with leading colons names the folder for the lines after it, and a lone colon
        // goes back to the root, so C stands beside early. Naming main and one again reopens the
        // same folder, so B joins A. The comment line yields no entry, and both kinds of line
        // ending are accepted.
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
            "EncountTest", "CollisionTest", "UICheck", "UITest", "SafeAreaTest", "ComicViewTest", "FreeLookViewerTest",
            "SceneSoundTest",
        ];
        // Each scene is left by opening the next; Escape then leads from the last one to Home.
        foreach (var name in scenes) Open(name);
        play.Press(Key.Escape);
        Until(() => IsIn(SceneTypes.Home));
    }

    [Fact]
    public void TheMenuLeadsToTheCommandsAndThoseLeadHome()
    {
        SignUp();
        CloseLoginBonus();
        DebugMenu.CreateInstance();
        play.Step();
        // Both taps are near the edge of the screen, and their horizontal place decides which of
        // the two information displays appears.
        play.Tap(20, Screen.Height - 5);
        Assert.NotNull(SceneObject.FindComponent<DebugInformationEx>());
        play.Tap(400, Screen.Height - 5);
        Assert.NotNull(SceneObject.FindComponent<DebugInformation>());

        play.Press(Key.F4);
        foreach (var line in (string[])["+ Viewer", "> デバッグ通信"])
        {
            // The steps give the menu time to show the next line before it is looked for by its
            // text.
            play.Step(10);
            play.Tap(Aim.CenterOf(Aim.Find(line)));
        }
        var crystals = Store.TotalDia;
        Until(IsInDebugScene);
        Tap("ダイヤ無料追加");
        // Waits for the connection to be idle as well as for the crystals, so that Back isn't
        // tapped during a request.
        Until(() => Store.TotalDia > crystals && !ConnectManager.IsAtWork);
        Tap("Back");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
    }

    [Fact]
    public void ThePlaygroundsKeysDoTheirWork()
    {
        SignUp();
        Open("Test");
        foreach (var key in (Key[])[Key.S, Key.H, Key.RightShift, Key.V, Key.K, Key.P, Key.T, Key.T, Key.I])
        {
            play.Press(key);
            play.Step(30);
        }
        Tap("ひだり");
        play.Step(30);
        play.Press(Key.L);
        // The L key leads into a story, which is skipped as soon as that is possible; the scene
        // must then come back.
        Until(SkipStory);
        Until(IsInDebugScene);
    }

    [Fact]
    public void StoriesEffectsAndSoundsArePlayedFromTheirLists()
    {
        SignUp();
        Open("DebugAdv");
        TapUntilStory();
        Until(IsInDebugScene);

        Open("DebugEffect");
        Tap("load");
        var stand = SceneObject.FindComponent<DebugEffectScene>()!.Owner;
        // Loading takes several steps, so stop is tapped only once the effect is there and loaded.
        Until(() => stand.GetBelow<Effects.EffectInstance>() is { Exists: true, IsLoaded: true });
        Tap("stop");
        Tap("play");
        Assert.Null(stand.GetBelow<Effects.EffectInstance>());

        Open("AudioTest");
        var music = SceneObject.Find("BGM")!.Get<AudioTestSlot>()!;
        music.SetupRequest(10);
        Until(static () => Tessary.Sound.GameSound.GetCurrentBgmID() == 10);
        // The button works as a switch: the music was requested in code and is already playing, so
        // tapping play stops it.
        play.Tap(music.Owner.FindBelow("play")!);
        Assert.False(music.IsPlaying());
    }

    [Fact]
    public void ADeathsEffectIsTurnedToItsSide()
    {
        SignUp();
        Open("BossDieTest");
        // The effects can be played only when the manager reports that it is ready, hence the
        // wait.
        Until(static () => SceneObject.FindComponent<BossDieManager>() is { Exists: true, IsReady: true });
        var trial = SceneObject.FindComponent<BossDieManager>()!;
        var unit = trial.Owner.GetBelow<EffectTestUnit>()!;
        trial.PlayEffect(unit, 0, default, DirectionType.Left, 1);
        trial.PlayEffect(unit, 0, default, DirectionType.Right, 1);
        // Left must face along positive X and Right along negative X, in the order of the calls.
        // Rounding takes away the small errors of the rotation.
        Assert.Equal([1, -1], trial.Owner.FindBelow("effects")!.GetAllBelow<Effects.EffectInstance>()
            .Select(static effect => MathF.Round(effect.Transform.Forward.X)));
    }

    /// <summary>The last row leads down the folders to a story.</summary>
    static void TapUntilStory() => Until(static () =>
    {
        // Taps only while a debug scene is ready, so no tap lands in a loading screen or a story.
        // An empty list doesn't match the pattern, and the next round tries again.
        if (IsInDebugScene() && SceneObject.Find("rows")!.GetAllBelow<DebugAdvUI>() is [.., var row])
            play.Tap(row.Owner);
        play.Step(30);
        return SkipStory();
    });

    /// <summary>
    /// A scene counts as reached when no change is under way, it is enabled and the fader is gone;
    /// before that, input could be lost.
    /// </summary>
    static bool IsInDebugScene() => AppManager.Instance.SceneController is { IsChanging: false } scenes
        && scenes.GetCurrentScene() is DebugScene { Enabled: true }
        && !Tessary.UI.CommonUIManager.Instance.IsShowFader();

    static void Open(string name)
    {
        TestScene.Open(name);
        Until(IsInDebugScene);
        play.Step(30);
    }
}
