/*
 * Plays the arena by taps on a newly signed-up account and compares what the screen promises with
 * what Store holds afterwards. The constructor brings each test to the arena with five wins
 * missing for the chest, so a test body starts there and depends on no other test. Most battles go
 * through the scenes from the search to the result; the four wins before the chest are sent as
 * requests, because only the fifth has to be seen. Where time matters, the clock or the battle
 * timer is moved instead of waited for.
 */
using Tessary.Scene;
using Tessary.UI.Arena;

namespace Vantrel.Tests;

/// <summary>The arena as a player walks through it.</summary>
public sealed class ArenaSceneTests : PlayedGame
{
    const string GrantArks = "20";

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each of them. The log-in bonus
    /// has to be closed before the arena is tapped.
    /// </summary>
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
        // The angle brackets could pass for markup; the screen has to show them as typed.
        Store.UserInfo.HandleName = "a<b>c";
        Store.OnEdited();
        See("a<b>c");
        Tap("search");
        See("+20");
        play.Step(60);
        // A rival that was paid for isn't left unasked.
        play.Press(Key.Escape);
        // Escape brings up a question, and No keeps the rival, so the same fight can still begin.
        Tap("いいえ");
        Tap("しょうぶ！");
        AwaitFight().ForceWin(questClear: false);
        Skip(() => IsIn(SceneTypes.ArenaResult));
        See("+20");
        Until(() => play.TapThrough("つぎへ", "search"));
        See("宝箱まであと4勝");
        // The +20 shown before the fight lands on a new account's zero: 0 + 20 = 20.
        Assert.Equal(20, Store.UserArenaInfo.trophy);

        Assert.Equal(1, Store.OpeCycleHomeUpdate.ArenaAttackedFlag);
        Tap("log");
        Tap("attacks");
        // Nobody sends the record, and later somebody does.
        Machine.Http.Answer = static _ => null;
        Tap("再生");
        Tap("閉じる");
        // Lets FakeHttp answer again, so the second tap on the same button gets the record that
        // the first one missed.
        Machine.Http.Answer = FakeHttp.Fetch;
        Tap("再生");
        Until(() => BattleManager.IsValid && BattleManager.Instance.IsPlayback);
        Assert.Equal(0, Store.OpeCycleHomeUpdate.ArenaAttackedFlag);
    }

    [Fact]
    public void TheRankingNamesEverybodyOnceByTrophies()
    {
        // Read before the ranking opens, to be compared with the player's own row at the end.
        var place = SceneObject.Find("rank")!.GetBelow<Label>()!.Text;
        Tap("ranking");
        Until(static () => UIArenaRanking.Instance!.Owner.GetBelow<UIItemGrid>() is { NumDatas: > 0 });
        foreach (var button in (string[])["自分の順位", "トップ"]) Tap(button);
        // The last tap was on トップ, so these rows are the top of the list.
        var rows = UIArenaRanking.Instance!.Owner.GetBelow<UIItemGrid>()!.Datas.Cast<UIArenaRankingItem.Parameter>()
            .ToList();
        Assert.True(rows.Count > 3);
        Assert.Equal(rows.Count, rows.DistinctBy(static row => row.PlayerName).Count());
        // The sort is stable: rows with equal trophies keep their order, so a tie can't fail this,
        // only a row that stands below a smaller number.
        Assert.Equal(rows.OrderByDescending(static row => row.Trophy), rows);
        var own = rows.Single(static row => row.IsPlayer);
        Assert.Equal((Store.UserArenaInfo.trophy, place), (own.Trophy, $"{own.Place}"));
    }

    [Fact]
    public void FiveWinsOpenTheChestOnceAndADefeatCostsWhatWasShown()
    {
        for (var win = 0; win < 4; win++)
        {
            // A win without its scenes: matching, start and result go out in this order, and the
            // next round waits for the answer to this one. Four of these and the fight below make
            // five.
            Ask(new ArenaMatchingRequest());
            Ask(new ArenaBattleStartRequest());
            var isAnswered = false;
            QuestPhaseDirector.Instance.SendArenaResult(true, [], [3, 0], () => isAnswered = true);
            Until(() => isAnswered);
        }
        Fight(isWin: true);
        // Read after the fifth win, so that the chest's 1000 is the only gain counted.
        var zel = Store.TotalZel;
        Tap("chest");
        See("宝箱の中身を受け取りました。");
        Assert.Equal(zel + 1000, Store.TotalZel);
        play.Step(30);
        Tap("window/close");

        var trophies = Store.UserArenaInfo.trophy;
        Fight(isWin: false);
        See("きょうは受取済み");
        Assert.Equal(trophies - 10, Store.UserArenaInfo.trophy);

        void Fight(bool isWin)
        {
            Tap("search");
            // The -10 has to be on the screen before the battle; after the defeat the same 10 is
            // taken from the trophies.
            Until(() => play.CanTap("しょうぶ！") && play.Sees("-10"));
            // The time for thinking runs out.
            Machine.Clock.Advance(99);
            // Nobody taps しょうぶ！ here: the battle has to begin by itself once the countdown is
            // over.
            DecideWave(isWin);
            Skip(() => IsIn(SceneTypes.ArenaResult));
            Until(() => play.TapThrough("つぎへ", "search"));
        }
    }

    [Fact]
    public void ABattleTakesTheSoulsThatWereShownAndIsLostWhenTimeRunsOut()
    {
        const int Dusk = 4, HalfItsCost = 2;
        Ask(new DebugToolRequest(GrantArks));
        var decks = Store.UserUnit.DeckInfoList;
        var attackers = decks.FindIndex(static deck => deck.DeckType == (int)UIDeckData.DeckType.ArenaAttack);
        // The changed deck is a copy, so it goes back into the list by its index before it is
        // sent.
        decks[attackers] = decks[attackers] with { ArkInfo = $"0:{Dusk}" };
        Ask(new DeckEditRequest(Store.UserActualInfo, [decks[attackers]]));
        DataHolders.Clear();
        var souls = Store.UserItem.SoulInfo;
        Tap("search");
        Until(() => play.CanTap("しょうぶ！"));
        Assert.Equal($"{HalfItsCost}", Aim.Find("start/cost/souls/red/text").Get<Label>()!.Text);

        // One soul short, 2 - 1 = 1, is the smallest lack that must stop the battle; the state
        // then stays 0 and nothing has begun.
        Store.UserItem.SoulInfo.Red = HalfItsCost - 1;
        Tap("しょうぶ！");
        Tap("OK");
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);
        Store.UserItem.SoulInfo.Red = souls.Red;
        Tap("しょうぶ！");
        var battle = AwaitFight();
        // Only red pays, and only the 2 that were shown; blue stays as it was.
        Assert.Equal((souls.Blue, souls.Red - HalfItsCost),
            (Store.UserItem.SoulInfo.Blue, Store.UserItem.SoulInfo.Red));

        // Puts the timer at its limit, which ends the battle without playing out its whole length.
        battle.battleTimer.TotalElapsedTime = battle.battleTimer.LimitTime;
        Until(() => battle.IsNowState(BattleManager.StateType.TimeUp));
        Skip(() => IsIn(SceneTypes.ArenaResult));
        Until(() => play.TapThrough("つぎへ", "search"));
        See("宝箱まであと5勝");
        Assert.Equal((0, 0), (Store.UserArenaInfo.arena_battle_state, Store.UserArenaInfo.trophy));
    }

    [Fact]
    public void TheHelpPageLoads()
    {
        Tap("ways/help");
        Until(() => Machine.Http.Sent.Exists(static request =>
            request.Url.Contains("arena_help") && request is { IsDone: true, Status: 200 }));
    }

    [Fact]
    public void LeavingARivalStopsTheCountdownAndTheWayLeadsBackHome()
    {
        Tap("search");
        Until(() => play.CanTap("やめる"));
        play.Step(30);
        // What opens from there would lie over the countdown.
        Assert.False(play.CanTap("diamonds") || play.CanTap("tanks"));
        Tap("やめる");
        Tap("はい");
        // More than the 99 seconds that start a battle in the chest's test; a countdown still
        // running would have begun one by now.
        Machine.Clock.Advance(120);
        Until(() => play.CanTap("search"));
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);

        Tap("もどる");
        Until(() => IsIn(SceneTypes.Home));
        Assert.Null(Scenes.Find("ot_stage_011"));
    }
}
