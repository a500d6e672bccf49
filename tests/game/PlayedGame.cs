using Ovrane.Pelam;
using Ovrane.Localization;
using Tessary.Scene;
using Vantrel.Platform;
using Vantrel.Server;

namespace Vantrel.Tests;

/// <summary>The whole game with its server, played by hand.</summary>
public abstract class PlayedGame : EngineTest
{
    readonly WholeGame game;

    /// <param name="clock">The server's; without one it goes with the frames, as the game's does.</param>
    /// <param name="lessons">The new player has yet to have prologue and lessons.</param>
    /// <param name="download">The game has yet to fetch its archives.</param>
    protected PlayedGame(TimeProvider? clock = null, bool lessons = false, int seed = 1, bool download = false)
    {
        Rng.Seed(seed);
        game = new WholeGame(SampleWorld.Folder, Machine, clock, seed, lessons, download);
    }

    protected static Player play { get; } = new(static () => Step());

    protected static DataManager Store => DataManager.Instance;

    protected static AreaMapScene Map => SceneObject.FindComponent<AreaMapScene>()!;

    public override void Dispose()
    {
        game.Dispose();
        base.Dispose();
    }

    protected void SignUp() => play.SignUp();

    protected void CloseLoginBonus() => play.CloseLoginBonus();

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

    protected void StartAnew() => game.Restart(static () => Step());

    /// <summary>The program ends without a chance to save anything, and is started again.</summary>
    protected void Kill() => game.Kill();

    protected void EnterName(string name) => play.EnterName(name);

    protected void LeaveTitle() => play.LeaveTitle();

    protected static void WaitForTitle() => play.WaitForTitle();

    protected void Tap(string target) => play.TapWhenReady(target);

    /// <summary>The back button takes no tap while it slides, nor the second one of a double tap.</summary>
    protected void TapBack()
    {
        play.Step(20);
        Until(static () => !CommonUIManager.Instance.IsAnimateBackButton());
        Tap("もどる");
    }

    protected void See(string target) => Until(() => play.Sees(target));

    protected static void Until(Func<bool> reached) => play.Until(reached);
}
