/*
 * Signs up and enters the arena in the constructor, then either wins a rival's battle and replays
 * it from the log, or backs out of one. Both tests check the player's stored arena state along
 * with the pages.
 */
using Tessary;
using Tessary.Battle;
using Tessary.Data;
using Tessary.Scene;

namespace Vantrel.Tests;

/// <summary>The arena as a player walks through it.</summary>
public sealed class ArenaSceneTests : PlayedGame
{
    public ArenaSceneTests()
    {
        SignUp();
        CloseLoginBonus();
        Tap("arena");
        See("宝箱まであと5勝");
    }

    [Fact]
    public void AWinBooksWhatWasPromisedAndStandsInTheLog()
    {
        Tap("search");
        See("+20");
        Tap("しょうぶ！");
        AwaitFight().ForceWin(questClear: false);
        Skip(() => IsIn(SceneTypes.ArenaResult));
        Until(() => play.TapThrough("つぎへ", "search"));
        See("宝箱まであと4勝");
        Assert.Equal(20, Store.UserArenaInfo.trophy);

        // The win raises the flag, and watching the log's replay has to clear it again.
        Assert.Equal(1, Store.OpeCycleHomeUpdate.ArenaAttackedFlag);
        Tap("log");
        Tap("attacks");
        Tap("再生");
        Until(() => BattleManager.IsValid && BattleManager.Instance.IsPlayback);
        Assert.Equal(0, Store.OpeCycleHomeUpdate.ArenaAttackedFlag);
    }

    [Fact]
    public void LeavingARivalStopsTheCountdownAndTheWayLeadsBackHome()
    {
        Tap("search");
        Tap("やめる");
        Tap("はい");
        // Well past the countdown: if it were still running, it would start the battle instead of
        // leaving the search open.
        Machine.Clock.Advance(120);
        Until(() => play.CanTap("search"));
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);

        Tap("もどる");
        Until(() => IsIn(SceneTypes.Home));
        Assert.Null(Scenes.Find("ot_stage_011"));
    }
}
