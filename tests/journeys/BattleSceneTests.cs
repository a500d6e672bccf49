/*
 * Pushes the battle scene straight onto the running one, without a quest being chosen, and checks
 * when a battle begins, stays idle or leaves. Prepare writes the battle into Store and has to come
 * before Enter, since the scene takes its battle from there. Enter returns as soon as the scene
 * exists, which can be before it has loaded.
 */
using Tessary.Scene;

namespace Vantrel.Tests;

/// <summary>Battles that belong to no quest.</summary>
public sealed class BattleSceneTests : PlayedGame
{
    /// <summary>Who loses it is back on the map.</summary>
    const int Delivery = 11;

    [Fact]
    public void ABattleThatWasGotReadyWaitsForItsStart()
    {
        SignUp();
        Prepare();
        var battle = Enter(new BattleSceneParameters { Preload = true });
        Until(() => !battle.IsLoading);
        // Loading is over, so these frames would show a battle that starts unasked.
        for (var frame = 0; frame < 30; frame++) Step();
        Assert.False(battle.Enabled || BattleManager.Instance.waveStarted);
        battle.StartBattle(false);
        Assert.True(battle.Enabled);
        DecideWave(isWin: false);
        Until(IsOnMap);

        // Asked for while it is still loading, it starts at the end.
        Prepare();
        Enter(new BattleSceneParameters { Preload = true }).StartBattle(false);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult));
    }

    [Fact]
    public void WithoutABattleTheSceneStaysIdle()
    {
        SignUp();
        Store.BattleSetupInfo = null;
        var battle = Enter(null);
        for (var frame = 0; frame < 90; frame++) Step();
        Assert.False(battle.Enabled || battle.BeShouldResumeBattle(true));
    }

    [Fact]
    public void AQuestWithoutABattleSaysSoAndLeaves()
    {
        SignUp();
        CloseLoginBonus();
        Prepare();
        // The setup from Prepare stays and only the battle data goes, which leaves a quest with
        // nothing to fight.
        Store.BattleDataInfo.Clear();
        Enter(null);
        Tap("OK");
        Until(() => IsIn(SceneTypes.Home));
    }

    /// <summary>The player's party on the arena's stage, against nobody.</summary>
    static void Prepare()
    {
        Store.BattleDataInfo.Clear();
        Store.InitArenaStage();
        Store.BattleSetupInfo = Store.CreateArenaBattleSetupInfo();
        // Made for the arena, then turned into a quest's battle, so that its end leads to the map
        // or the quest's result.
        Store.BattleSetupInfo.BattleType = BattleType.Quest;
        QuestRequest.QuestID = Delivery;
    }

    static BattleScene Enter(SceneParameters? parameters)
    {
        var controller = AppManager.Instance.SceneController;
        Until(() => controller.GetCurrentScene() is { Enabled: true });
        controller.GetCurrentScene()!.ScenePush(SceneTypes.Battle, parameters);
        // Waits for the scene to exist, not for its loading; a caller who needs it loaded waits
        // for IsLoading.
        Until(() => controller.GetEntityScene(SceneTypes.Battle) != null);
        return (BattleScene)controller.GetEntityScene(SceneTypes.Battle)!;
    }
}
