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
        SignUp();
        Assert.Equal(("ヒカリ", SceneTypes.Home), (Store.UserInfo.HandleName, AppManager.Instance.SceneController.CurrentSceneType));

        Reboot();
        LeaveTitle();
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal(0, AppManager.Instance.DownloadSize);
    }

    [Fact]
    public void PresentsAreTakenOutOfTheMail()
    {
        SignUp();
        foreach (var request in new BaseRequest[] { new CycleHomeUpdate(), new UpdateLoginBonus(), new MailListRequest() })
            ConnectManager.Instance.AddRequest(request);
        ConnectManager.Instance.ConnectStart(true, false);
        Until(() => !ConnectManager.Instance.IsBusy);
        var present = Assert.Single(Store.UserMailInfoList);
        AppManager.Instance.SceneController.PushScene(SceneTypes.MailList, null, null);
        Until(() => play.Sees(present.Title));
        Tap("take");
        Until(() => play.Sees(present.Title) && !play.Sees("take"));
        Tap("戻る");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
    }

    [Fact]
    public void WhoeverTurnsBackStandsBeforeTheTitleAgain()
    {
        LeaveTitle();
        Tap("cancel");
        LeaveTitle();
        Tap("check");
        Tap("ok");
        Tap("OK");
        See("名前を入力してください");
        Tap("OK");
        EnterName("123456789");
        Tap("はい");
        See("8文字以内で入力してください");
        Tap("OK");
        EnterName("");
        Tap("いいえ");
        Tap("field");
        play.Press(Key.Backspace);
        Tap("OK");
        Tap("はい");
        See("size");
        Tap("いいえ");
        LeaveTitle();
        See("size");
        Assert.Equal("12345678", Store.UserInfo.HandleName);
    }

    [Fact]
    public void AClearedCacheIsFilledAgain()
    {
        SignUp();
        Reboot();
        OpenMenu("キャッシュ削除");
        Tap("はい");
        Until(() => AppManager.Instance.IsAssetBundleManagerInitialized && AppManager.Instance.DownloadSize > 0);
        LeaveTitle();
        See("size");
    }

    [Fact]
    public void AnAccountMovesToAnotherDevice()
    {
        SignUp();
        var (user, issue) = (Store.UserInfo.UserID, new DeviceIssueRequest("12345678"));
        ConnectManager.Instance.AddRequest(issue);
        ConnectManager.Instance.ConnectStart(true, false);
        Until(() => !ConnectManager.Instance.IsBusy);
        var transferId = Store.UserInfo.RegisterID;
        foreach (var key in new[] { "UserId", "DeviceId", "HandleName", "FriendId", "InstallationId" }) Preferences.Remove(key);
        Reboot();
        OpenMenu("データ連携");
        Tap("引き継ぐ");
        Tap("top");
        play.Type(transferId);
        Tap("bottom");
        play.Type("12345678");
        Tap("決定");
        See("ヒカリ");
        Tap("引き継ぐ");
        See("連携完了");
        Tap("OK");
        Tap("close");
        LeaveTitle();
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal((user, "ヒカリ"), (Store.UserInfo.UserID, Store.UserInfo.HandleName));
    }

    void SignUp()
    {
        LeaveTitle();
        Tap("check");
        Tap("はい");
        EnterName("ヒカリ");
        Tap("はい");
        See("size");
        Tap("はい");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
    }

    void Reboot()
    {
        AppManager.Instance.SceneController.RebootGame();
        Until(() => Scenes.Active.Name == "Splash");
    }

    void EnterName(string name)
    {
        Tap("field");
        play.Type(name);
        Tap("OK");
    }

    void OpenMenu(string entry)
    {
        WaitForTitle();
        Tap("menu");
        Tap(entry);
    }

    void LeaveTitle()
    {
        WaitForTitle();
        Tap("start");
    }

    static void WaitForTitle() => Until(() => SceneObject.Find("start") is { } area && area.Get<Button>()!.IsInteractable);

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
