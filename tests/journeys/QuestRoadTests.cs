/*
 * Walks the player's road from the dungeon through helper and party to the fight, the result and
 * the map, and checks what each end leaves in the store. Most tests sign up, reach a quest by taps
 * or by opening its helper page directly, and decide the waves instead of fighting them out. The
 * event tests set the machine's clock before they sign up, because their quests are open only in
 * part of a cycle of 28 days.
 */
namespace Vantrel.Tests;

/// <summary>From home to a quest and back.</summary>
public sealed class QuestRoadTests : PlayedGame
{
    [Fact]
    public void AClearedQuestIsRewardedAndOpensTheNext()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達", "ミナト　ランク12");
        Assert.Equal(200000001, Store.RainUserInfo.FriendID);
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult) && play.CanTap("details"));
        // A reward that is touched early doesn't open under the new rank.
        Store.UserTeamInfo.Lv++;
        var reward = SceneObject.FindComponents<UIRewardRow>().ElementAt(1).Owner.FindBelow("details")!;
        play.Tap(reward);
        See("touchScreen");
        Assert.Null(SceneObject.FindComponent<UIItemDetailDialog>());
        // Closes the announcement of the new rank. The same tap on the same reward now has to open
        // the dialog, so it was the announcement that held it back.
        play.Press(Key.Escape);
        play.Step(60);
        play.Tap(reward);
        Until(static () => SceneObject.FindComponent<UIItemDetailDialog>() != null);
        // The header is there, but there is no crystal shop here.
        See("diamonds");
        Assert.False(CommonUIManager.Instance.HeaderRenderer!.LeadsToCrystalShop);
        play.Press(Key.Escape);
        LeaveResult();
        Assert.Equal(1, Store.UserQuestInfoList[11].ClearCnt);
        OpenDungeon(3);

        // The helper has become a friend meanwhile.
        Store.FriendLeadUnitInfoList[200000001] = Store.FriendLeadUnitInfoReinList[200000001];
        Tap("雨傘たちの行列");
        See("ミナト　ランク12");
        // The helper now stands in both lists under one ID and must still be shown a single time.
        Assert.Single(SceneObject.FindComponents<PlainText>(), static text => text.Text == "ミナト　ランク12");
    }

    [Fact]
    public void ALostQuestLeadsBackWithoutReward()
    {
        SignUp();
        CloseLoginBonus();
        Depart("はじめての配達");
        // Behind the cover nothing waits for the display.
        Until(static () => Screen.IsCovered);
        DecideWave(isWin: false);
        Until(() => Scenes.Active.Name == nameof(SceneTypes.AreaMap));
        // The map is already the active scene while the cover is up; the cover may go only when
        // the map is ready, which IsOnMap waits for.
        Assert.True(Screen.IsCovered);
        Until(IsOnMap);
        Assert.False(Screen.IsCovered);
        // A lost quest leaves no record at all, not one with zero clears, and nothing to resume.
        Assert.Empty(Store.UserQuestInfoList);
        Assert.Equal(0, Store.QuestResumeInfo.QuestId);
    }

    [Fact]
    public void AHardQuestHasItsGuestItsTerrainAndADashBetweenItsWaves()
    {
        const int Ren = 101, Hina = 102, Gou = 103, NightYoru = 501, Unsent = 1402;
        SignUp();
        CloseLoginBonus();
        Ask(new UpdateSwitchInfoRequest(["1001,1002,1003,1004,6001,6002,6003,6004,6005,6006,6007,6016"]));
        OpenDungeon(4);
        Tap("ハード");
        Tap("出さなかった手紙");
        Tap("助っ人なしで行く");
        See("夜番のヨル");
        Tap("出発！");
        var battle = AwaitFight();
        var party = battle.PlayerParty.UnitList;
        // Sorted, because just the membership matters here: the guest is in and Gou is out.
        Assert.Equal([Ren, Hina, NightYoru], party.Select(unit => unit.Status.UnitID).Order());
        Assert.Equal(TerrainEffectType.Curse, battle.Terrain.Type);

        play.Step(30);
        battle.ForceWin(questClear: false);
        // Has to be caught between the waves: the camera follows a target only during the dash,
        // and the checks after AwaitFight prove that it let go and that the units move at normal
        // speed again.
        Until(() => battle.Exit.IsDashing && battle.CameraMng.BgCamera.Target != null);
        AwaitFight();
        Assert.True(battle.CameraMng.BgCamera.Target == null);
        Assert.All(party, unit => Assert.Equal(1, unit.Rindle.Rindle.MotionSpeed));
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        LeaveResult();
        Assert.Equal(1, Store.UserQuestInfoList[Unsent].ClearCnt);
        // The guest had Gou's place.
        Assert.Equal([true, true, false], [.. ((int[])[Ren, Hina, Gou]).Select(HasGrown)]);
    }

    [Fact]
    public void ACharacterWhoSupportsTakesTheFourthPlaceForTheServerToo()
    {
        const int LastLetter = 9221, Mio = 104, NightYoru = 501;
        // The snow's event takes turns with the sun's.
        var snow = DateTimeOffset.FromUnixTimeSeconds(1737298800).AddDays(1);
        while (snow < Machine.Clock.Now) snow = snow.AddDays(28);
        // The loop has stepped in cycles of 28 days to the first second day of the event that
        // isn't before the present, so the clock only ever moves forward. With an event day 30
        // days back, two steps are needed, which lands 26 days ahead.
        Machine.Clock.Now = snow.UtcDateTime;
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest("27"));
        // The deck is written as place:unit, with places counted from 0, so Mio gets place 3, the
        // fourth.
        Store.UserUnit.DeckInfoList[0] =
            Store.UserUnit.DeckInfoList[0] with { UnitInfo = $"0:101-1:102-2:103-3:{Mio}" };
        UIPageManager.Instance.ShowSupport(UIQuestSelectPage.ButtonTypes.List, LastLetter, null, 0,
            QuestDataHolder.GetQuest(LastLetter, null, 0, null, new LimitedEventScheduleMst(), true).NpcId);
        See("当番のミオ");
        // With a supporter in the deck, leaving without a helper isn't offered.
        Assert.False(play.Sees("助っ人なしで行く"));
        play.Step(30);
        Tap("夜番のヨル");
        Tap("出発！");
        var party = AwaitFight().PlayerParty.UnitList;
        // The chosen helper's ID is what the request carries, and the party stays at four: the
        // helper fills Mio's place instead of adding a fifth.
        Assert.Equal((NightYoru, 4), (QuestRequest.RainforceNpcID, party.Count));
        DecideWave(isWin: true);
        DecideWave(isWin: true);
        Skip(() => IsIn(SceneTypes.BattleResult));
        // Both were in the deck, but only the one who fought has gained a level.
        Assert.Equal((true, false), (HasGrown(101), HasGrown(Mio)));
    }

    [Fact]
    public void ThePartyStaysWhenItsEventEndsBeforeItLeaves()
    {
        const int SeedDelivery = 9111;
        var sunflowers = DateTimeOffset.FromUnixTimeSeconds(1736089200).AddDays(1);
        while (sunflowers < Machine.Clock.Now) sunflowers = sunflowers.AddDays(28);
        Machine.Clock.Now = sunflowers.UtcDateTime;
        SignUp();
        CloseLoginBonus();
        UIPageManager.Instance.ShowSupport(UIQuestSelectPage.ButtonTypes.List, SeedDelivery, null, 0, null);
        Tap("助っ人なしで行く");
        Until(() => play.CanTap("出発！"));
        // Moves the server's time from the event's second day to its twenty-third, when it is
        // over, while the party page is still open.
        ConnectHost.Current.AdjustServerTime(sunflowers.AddDays(21).ToUnixTimeSeconds());
        Store.OnEdited();
        See("このイベントは終了しました。");
        Tap("出発！");
        // Two seconds in which a request sent by mistake would take the page away; that the button
        // can still be tapped shows that nothing left.
        play.Step(120);
        Assert.True(play.CanTap("出発！"), "The server was asked, or the quest begins.");
    }

    [Fact]
    public void EachStepOfTheRoadLeadsBack()
    {
        SignUp();
        CloseLoginBonus();
        OpenDungeon(1);
        Tap("はじめての配達");
        Tap("助っ人なしで行く");
        See("出発！");
        // One step back for each page passed: the party, the helpers and the list of quests.
        for (var page = 0; page < 3; page++) TapBack();
        OpenDungeon(1);
        See("はじめての配達");
    }

    /// <summary>
    /// Judges by the level of the dress that the unit wears. It starts at 1 for a new player, so
    /// anything above was earned in this test.
    /// </summary>
    static bool HasGrown(int unit) =>
        Store.UserUnit.PublicInfo is var own && own.UnitDressInfoList[own.UnitInfoList[unit].UnitDressID].Lv > 1;
}
