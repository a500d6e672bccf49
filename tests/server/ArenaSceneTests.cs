using Tessary;
using Tessary.Data;
using Tessary.Scene;

namespace Vantrel.Tests;

/// <summary>In and out of the arena.</summary>
public sealed class ArenaSceneTests : PlayedGame
{
    [Fact]
    public void TheFirstVisitMakesAMemberAndTheWayLeadsBackHome()
    {
        SignUp();
        Go(SceneTypes.Arena);
        See("ここにアリーナが入ります。");
        Assert.NotEqual(0, Store.UserArenaInfo.arena_league_id);
        Assert.NotNull(Scenes.Find("ot_stage_011"));
        Tap("ホームへ");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Null(Scenes.Find("ot_stage_011"));
    }

    [Fact]
    public void AResultLeadsBackToTheArena()
    {
        SignUp();
        Go(SceneTypes.ArenaResult);
        Tap("つぎへ");
        See("ここにアリーナが入ります。");
    }

    static void Go(SceneTypes scene)
    {
        Until(() => AppManager.Instance.SceneController.GetCurrentScene() is { Enabled: true });
        AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(scene);
    }
}
