using Ovrane.Localization;
using Tessary;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Data;
using Tessary.Master;
using Tessary.Util;
using Vantrel.Platform;
using Vantrel.Server;
using Vantrel.UI;

namespace Vantrel.Tests;

/// <summary>The whole game, played by hand from the first picture to the home scene.</summary>
public sealed class GameStartTests : EngineTest
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    readonly string players = Directory.CreateTempSubdirectory("players").FullName;
    readonly GameServer server;
    readonly Player play = new(() => Step());

    public GameStartTests()
    {
        GameLayers.Define();
        SampleWorld.Open();
        HttpRequest.Carrier = new SystemHttp();
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        server = new GameServer(SampleWorld.Folder, players);
        EnvConst.ResourceHost = server.Address;
        Scenes.Sources.Add(static name => name == nameof(SceneTypes.Home) ? new SceneTemplate(name, []) : null);
        Scenes.Load("Splash");
    }

    static DataManager Store => DataManager.Instance;

    public override void Dispose()
    {
        AppManager.Instance.Clear();
        AppManager.Destroy();
        MasterManager.Destroy();
        MasterUtil.ClearCache();
        DataManager.Destroy();
        server.Dispose();
        Directory.Delete(players, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void ANewPlayerComesHomeAndIsKnownTheNextTime()
    {
        LeaveTitle();
        Tap("check");
        Tap("ok");
        Tap("field");
        play.Type("ヒカリ");
        Tap("ok");
        Tap("ok");
        See("size");
        Tap("ok");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal(("ヒカリ", SceneTypes.Home), (Store.UserInfo.HandleName, AppManager.Instance.SceneController.CurrentSceneType));

        AppManager.Instance.SceneController.RebootGame();
        Until(() => Scenes.Active.Name == "Splash");
        LeaveTitle();
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal(0, AppManager.Instance.DownloadSize);
    }

    void LeaveTitle()
    {
        Until(() => SceneObject.Find("start") is { } area && area.Get<Button>()!.IsInteractable);
        Tap("start");
    }

    /// <summary>As soon as it can be pressed, and no faster than a hand.</summary>
    void Tap(string target)
    {
        play.Step(2);
        Until(() => play.CanTap(target));
        play.Tap(target);
    }

    void See(string target) => Until(() => play.Sees(target));

    /// <summary>Time goes slowly while the network works: its limits count in game time.</summary>
    static void Until(Func<bool> reached)
    {
        for (var end = DateTime.UtcNow + patience; !reached(); Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, $"It didn't happen in scene {Scenes.Active.Name}.");
            Step(seconds: ConnectManager.Instance != null && ConnectManager.Instance.IsBusy ? 0.002f : 1 / 60f);
        }
    }
}
