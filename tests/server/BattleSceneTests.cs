/*
 * Pushes the battle scene directly, without a quest, to test its start. Enter waits for a current
 * scene that is enabled, pushes the battle on it and returns the new scene, possibly still
 * loading; the setup in Store.BattleSetupInfo must be set or cleared before that.
 */
using Tessary;
using Tessary.Battle;
using Tessary.Data;
using Tessary.Scene;

namespace Vantrel.Tests;

/// <summary>Battles that belong to no quest.</summary>
public sealed class BattleSceneTests : PlayedGame
{
    [Fact]
    public void ABattleThatWasGotReadyWaitsForItsStart()
    {
        SignUp();
        Store.BattleSetupInfo = new BattleSetupInfo();
        var battle = Enter(new BattleSceneParameters { Preload = true });
        Until(() => !battle.IsLoading);
        // Half a minute of nothing would prove no more: 30 frames after loading, the battle must
        // still be waiting.
        for (var frame = 0; frame < 30; frame++) Step();
        Assert.False(battle.Enabled || play.Sees("負けた"));
        battle.StartBattle(false);
        Assert.True(battle.Enabled);
        Tap("負けた");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));

        // Asked for while it is still loading, it starts at the end.
        Enter(new BattleSceneParameters { Preload = true }).StartBattle(false);
        Tap("勝った");
        Until(() => Scenes.Active.Name == nameof(SceneTypes.BattleResult));
    }

    [Fact]
    public void WithoutABattleTheSceneStaysIdle()
    {
        SignUp();
        Store.BattleSetupInfo = null;
        var battle = Enter(null);
        // With neither setup nor parameters there is nothing to wait for, so frames are simply let
        // pass before looking.
        for (var frame = 0; frame < 90; frame++) Step();
        Assert.False(battle.Enabled || battle.BeShouldResumeBattle(true));
    }

    static BattleScene Enter(SceneParameters? parameters)
    {
        var controller = AppManager.Instance.SceneController;
        Until(() => controller.GetCurrentScene() is { Enabled: true });
        controller.GetCurrentScene()!.ScenePush(SceneTypes.Battle, parameters);
        Until(() => controller.GetEntityScene(SceneTypes.Battle) != null);
        return (BattleScene)controller.GetEntityScene(SceneTypes.Battle)!;
    }
}
