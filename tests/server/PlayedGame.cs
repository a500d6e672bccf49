using Ovrane.Pelam;
using Ovrane.Localization;
using Tessary;
using Tessary.Battle;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Data;
using Tessary.Master;
using Tessary.Scene;
using Tessary.Util;
using Vantrel.Platform;
using Vantrel.Server;
using Vantrel.UI;

namespace Vantrel.Tests;

/// <summary>The whole game with its server, played by hand.</summary>
public abstract class PlayedGame : EngineTest
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    readonly string players = Directory.CreateTempSubdirectory("players").FullName;
    readonly GameServer server;
    protected readonly Player play = new(() => Step());

    /// <param name="clock">The server's; the machine's without one.</param>
    protected PlayedGame(TimeProvider? clock = null)
    {
        GameLayers.Define();
        SampleWorld.Open();
        HttpRequest.Carrier = new SystemHttp();
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        server = new GameServer(SampleWorld.Folder, players, clock: clock, debugCommands: true);
        EnvConst.ResourceHost = server.Address;
        Scenes.Load("Splash");
    }

    protected static DataManager Store => DataManager.Instance;

    protected static AreaMapScene Map => SceneObject.FindComponent<AreaMapScene>()!;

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

    protected void SignUp()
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

    /// <summary>It welcomes the player at home, once a day.</summary>
    protected void CloseLoginBonus()
    {
        See("ログインボーナス");
        Until(() =>
        {
            // Its show takes ten seconds.
            if (!ConnectManager.IsAtWork) Step(seconds: 0.25f);
            return play.TapThrough("OK", "quest");
        });
    }

    /// <summary>From home, unless the player is there already.</summary>
    protected void OpenMap()
    {
        if (!IsIn(SceneTypes.AreaMap)) Tap("quest");
        Until(IsOnMap);
    }

    /// <summary>It takes touches, and all that it had to show is shown.</summary>
    protected bool IsOnMap() => IsIn(SceneTypes.AreaMap) && Map.IsIdle() && play.CanTap("souls");

    /// <summary>To its list of quests.</summary>
    protected void OpenDungeon(int dungeonId)
    {
        OpenMap();
        var place = Map.Owner.FindBelow($"iconUI/dungeonRoot/dungeon{dungeonId}")!.Transform.Position;
        Map.LookAt(new(place.X, place.Z));
        Tap($"dungeon{dungeonId}");
    }

    /// <summary>From home or the map through the quest's story into its battle.</summary>
    protected void Depart(string quest, string support = "助っ人なしで行く")
    {
        var texts = MasterUtil.GetQuestMstAccessor();
        OpenDungeon(texts.First(row => row.NAMEValue(texts) == quest).DUNGEON_ID);
        Tap(quest);
        Tap(support);
        Tap("出発！");
        Until(() => !SkipStory() && AppManager.Instance.SceneController.GetScene<BattleScene>() != null);
    }

    /// <summary>Skips the opening of the coming wave, up to the first step of its fight.</summary>
    protected static BattleManager AwaitFight()
    {
        Skip(() => BattleManager.IsValid && BattleManager.Instance.IsNowState(BattleManager.StateType.Main));
        return BattleManager.Instance;
    }

    /// <summary>Ends the coming wave as a quest's script would.</summary>
    protected static void DecideWave(bool isWin, bool canContinue = false)
    {
        var battle = AwaitFight();
        if (isWin) battle.ForceWin(questClear: false);
        else battle.ForceLose(canContinue);
        Until(() => !battle.IsNowState(BattleManager.StateType.Main));
    }

    /// <summary>The story that is being told, if any.</summary>
    protected static PelamHeadquarters? Story =>
        AppManager.Instance.SceneController.GetScene<AdvScene>() is { Exists: true } scene
        && scene.Get<PelamHeadquarters>() is { IsShowSenario: true } story ? story : null;

    /// <returns>There is one.</returns>
    protected static bool SkipStory()
    {
        if (Story is not { Exists: true } story) return false;
        if (!story.FinishScenario()) story.OnSkipCallback!();
        return true;
    }

    /// <summary>Touches whatever the battle shows meanwhile, and skips stories.</summary>
    protected static void Skip(Func<bool> reached) => Until(() =>
    {
        SkipStory();
        if (BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } battle) battle.OnTouchFullscreen();
        return reached();
    });

    /// <summary>From the battle's end through all that the result has to tell, to the map.</summary>
    protected void LeaveResult()
    {
        Skip(() => IsIn(SceneTypes.BattleResult));
        Until(() =>
        {
            foreach (var button in (string[])["OK", "いいえ", "つぎへ", "screenBtn", "FirstGetPage(Clone)", "もどる"])
                if (IsIn(SceneTypes.BattleResult) && play.CanTap(button)) play.Tap(button);
            return IsOnMap();
        });
    }

    protected static void Ask(BaseRequest request)
    {
        var call = ServerCall.SendAlone(request);
        Until(() => call.IsDone);
        Assert.True(call.Succeeded);
    }

    protected static bool IsIn(SceneTypes scene) => Scenes.Active.Name == scene.ToString();

    protected void Reboot()
    {
        AppManager.Instance.SceneController.RebootGame();
        Until(() => Scenes.Active.Name == "Splash");
    }

    protected void EnterName(string name)
    {
        Tap("field");
        play.Type(name);
        Tap("OK");
    }

    protected void LeaveTitle()
    {
        WaitForTitle();
        Tap("start");
    }

    protected static void WaitForTitle() =>
        Until(() => SceneObject.Find("start") is { } area && area.Get<Button>()!.IsInteractable);

    /// <summary>As soon as it can be pressed, and no faster than a hand.</summary>
    protected void Tap(string target)
    {
        play.Step(2);
        Until(() => play.CanTap(target));
        play.Tap(target);
    }

    protected void See(string target) => Until(() => play.Sees(target));

    /// <summary>Time goes slowly while the network works: its limits count in game time.</summary>
    protected static void Until(Func<bool> reached)
    {
        for (var end = DateTime.UtcNow + patience; !reached(); Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, $"It didn't happen in scene {Scenes.Active.Name}.");
            Step(seconds: ConnectManager.IsAtWork ? 0.002f : 1 / 60f);
        }
    }
}
