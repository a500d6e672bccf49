/*
 * Compares what the client's screens would offer with what the server accepts, along an event that
 * comes round every 28 days. Each test gets a new player at the start of a round, then moves with
 * TurnTo, which counts seconds from that start and has the server renew the event state in Store.
 * TryClear plays a quest by requests alone and tells whether its start was granted. Where a test
 * compares an offer with an answer, the offer is read first, because the request changes the Store
 * it is read from.
 */
using Tessary.UI.EventDungeon;
using Tessary.UI.Mission;

namespace Vantrel.Tests;

/// <summary>What the screens of events and missions offer is what the server grants.</summary>
public sealed class EventRuleTests : MasteredServerTest
{
    const int Hour = 3600, Day = 24 * Hour;
    const int Sunflowers = 1, SeedDelivery = 9111, FirstPrize = 11, KeyDungeon = 905, Story = 9110;

    /// <summary>The sunflowers' event begins in Japan, on a Monday at midnight.</summary>
    static readonly DateTimeOffset roundStart = DateTimeOffset.FromUnixTimeSeconds(1736089200).AddDays(70 * 28);

    public EventRuleTests()
    {
        // The clock is set before the server starts and the player signs up, so nothing of the
        // account is older than the round. The test framework builds the class anew for each case,
        // so this runs before each one.
        Machine.Clock.Now = roundStart;
        RestartServer(debugCommands: true);
        SignUp();
        Download();
        // The mission lists ask through this delegate, which here gets the same check that the
        // pages use.
        MissionDataHolder.CheckMissionClear = UIMissionUtil.CheckMissionClear;
    }

    static int Points => Store.GetUserLimitedEventInfo(Sunflowers).EventPoint;

    [Fact]
    public void AQuestStartsExactlyWhenThePageOffersIt()
    {
        // Each quest must be met both open and closed at the moments below. The key dungeon is
        // opened at second 1, so 1799 and 1802 lie on either side of half an hour later.
        int[] quests = [9011, 9021, 9031, 9041, 9051, 9111, 9211];
        // Around the ends of a shower, a key's time, the game's day, a weekday and an event.
        int[] moments =
        [
            0, 1, 2, 1799, 1802, 3 * Hour - 1, 3 * Hour, 5 * Hour - 1, 5 * Hour, 6 * Hour, Day - 1, Day,
            14 * Day - 1, 14 * Day, 21 * Day, 28 * Day,
        ];
        HashSet<(int, bool)> seen = [];
        foreach (var moment in moments)
        {
            TurnTo(moment);
            // At second 0 the dungeon is still met without its key's time; the command at the end
            // of that pass comes before the opening here.
            if (moment == 1) Send(new EventDungeonOpen(KeyDungeon));
            foreach (var quest in quests)
            {
                var isOffered = EventSchedules.IsOffered(MasterUtil.GetQuestMst(quest).DUNGEON_ID);
                Assert.True(isOffered == TryClear(quest), $"Quest {quest} at second {moment}: {isOffered}.");
                seen.Add((quest, isOffered));
                // A start that failed for want of orbs would look like a closed quest, so orbs are
                // filled up again after each quest that costs some.
                if (MasterUtil.GetQuestMst(quest).USE_ORB_COUNT > 0) RefillOrbs();
            }
            if (moment == 0) Send(new DebugToolRequest("23"));
        }
        // Seven quests in two states make 14 pairs; fewer would mean that some quest was only ever
        // open or only ever closed.
        Assert.Equal(2 * quests.Length, seen.Count);
    }

    [Fact]
    public void AMissionIsClearedExactlyWhenItPaysAndPaysOnce()
    {
        var paid = 0;
        // Nothing, quests, items, levels, and nothing more.
        foreach (var commands in (string[][])[[], ["40"], ["22", "23"], ["53", "55"], []])
        {
            foreach (var command in commands) Send(new DebugToolRequest(command));
            Claim(MissionDataHolder.missionList, static id => new MissionReward(id, isEvent: false));
            Claim(MissionDataHolder.evtMissionList.FindAll(static mission => mission.eventId == Sunflowers),
                static id => new MissionReward(id, isEvent: true));
            Claim(MissionDataHolder.beginnerMissionList, static id => new ChallengeReward(id, isWhole: false));
        }
        // Without this floor the test would also pass if client and server agreed that nothing is
        // ever due.
        Assert.True(paid >= 10, $"Only {paid} have paid.");

        void Claim(List<UIMissionData>? missions, Func<int, BaseRequest> request)
        {
            // Works on a copy, as a granted request may renew the list that is being walked.
            foreach (var mission in missions!.ToArray())
            {
                // Read before the request, which would mark the mission as received.
                var isDue = !mission.isReceived
                    && UIMissionUtil.CheckMissionClear(mission.missionType, mission.parameter!, out _, out _);
                Assert.True(isDue == TrySend(request(mission.id)), $"{mission.name}: {isDue}.");
                if (isDue) paid++;
            }
        }
    }

    [Fact]
    public void APrizePaysAtItsPointsOnceARound()
    {
        // The second pass begins 28 days later and expects 0 points and no waiting prize again,
        // though the first ended with 100.
        foreach (var start in (int[])[0, 28 * Day])
        {
            TurnTo(start);
            Assert.Equal((0, 0), (Points, EventSchedules.CountWaitingRewards(Sunflowers)));
            Assert.False(TakePrize());
            Assert.True(TryClear(SeedDelivery));
            Assert.Equal((100, 1), (Points, EventSchedules.CountWaitingRewards(Sunflowers)));

            // The week after the event is for fetching.
            TurnTo(start + 20 * Day);
            var zel = Store.TotalZel;
            Assert.True(TakePrize());
            Assert.False(TakePrize());
            // The prize is worth 500 zel and is gone from the waiting ones; the refused second try
            // adds nothing.
            Assert.Equal((zel + 500, 0), (Store.TotalZel, EventSchedules.CountWaitingRewards(Sunflowers)));
        }

        bool TakePrize() =>
            TrySend(new LimitedEventReceiveRewardRequest((int)EventRewardType.EventRewardTypeCumulative, FirstPrize));
    }

    /// <summary>Twice, some rounds ahead or back.</summary>
    [Theory]
    [InlineData(28), InlineData(-28), InlineData(728)]
    public void ARoundOutlivesAVisitWithAWrongClock(int days)
    {
        const int FirstDelivery = 1;
        TurnTo(Day);
        Assert.True(TryClear(SeedDelivery));
        Send(new MissionReward(FirstDelivery, isEvent: true));
        Send(new LimitedEventReceiveRewardRequest((int)EventRewardType.EventRewardTypeCumulative, FirstPrize));
        for (var i = 0; i < 2; i++)
        {
            // Leads to the same day of another round: 28 is one ahead, -28 one back and 728 is 26
            // ahead. The time may lie before roundStart.
            TurnTo((1 + days) * Day);
            Assert.Equal(0, Points);
            TurnTo(Day);
            // The first return finds the 100 points of the first delivery. The delivery at the end
            // of that pass adds 100, so the second return finds 200.
            Assert.Equal(100 + 100 * i, Points);
            Assert.False(TrySend(new MissionReward(FirstDelivery, isEvent: true)));
            Assert.False(TrySend(new LimitedEventReceiveRewardRequest(
                (int)EventRewardType.EventRewardTypeCumulative, FirstPrize)));
            Assert.True(TryClear(SeedDelivery));
        }
    }

    [Fact]
    public void WhatWasBegunInTimeCountsForThatTime()
    {
        const int Daily = 9011, Seed = 310020;
        // The game's day changes at five, so this quest begins a minute before the change and ends
        // a minute after it. It uses up the old day's try, and the new day still has one, but only
        // one.
        TurnTo(5 * Hour - 60);
        QuestRequest.QuestID = Daily;
        Send(new QuestRequest.StoryStart());
        TurnTo(5 * Hour + 60);
        Send(new QuestRequest.StoryEnd());
        Assert.True(TryClear(Daily));
        Assert.False(TryClear(Daily));

        // A minute past the event's fourteen days the story is still accepted and brings its 10
        // items.
        TurnTo(14 * Day + 60);
        Send(new QuestAdv(Story, 0));
        Assert.Equal(10, Store.UserItem.ItemImportantInfoList[Seed].Possession);
    }

    [Fact]
    public void AnEventsShopIsFullAgainInEachOfItsRounds()
    {
        const int Ware = 101, Shop = 1;
        Send(new QuestAdv(Story, 0));
        TurnTo(13 * Day);
        Send(new EventShopBuy(Ware, Shop, 2));
        Assert.Equal(2, Store.UserEventShopInfoList.Find(static bought => bought.ShopId == Ware).BuyCnt);
        // The two bought wares belong to the former round; in the next one the count is back at 0.
        TurnTo(28 * Day);
        Send(new UpdateShopStock());
        Assert.Equal(0, Store.UserEventShopInfoList.Find(static bought => bought.ShopId == Ware).BuyCnt);
    }

    [Fact]
    public void AnEventsMissionPaysOnceInEachOfItsRounds()
    {
        const int FirstDelivery = 1;
        foreach (var start in (int[])[0, 28 * Day])
        {
            TurnTo(start);
            // In the second round this also proves that the delivery of the first no longer
            // counts.
            Assert.False(TryTake());
            Assert.True(TryClear(SeedDelivery));
            Assert.True(TryTake());
            Assert.False(TryTake());
        }

        bool TryTake() => TrySend(new MissionReward(FirstDelivery, isEvent: true));
    }

    [Theory]
    [InlineData(14, "42:310020:10"), InlineData(21, "42:310020:10 31:0:500"), InlineData(28, "42:310020:10,31:0:500")]
    public void WhatWasNotFetchedInTimeComesByMailOnce(int days, string presents)
    {
        Assert.True(TryClear(SeedDelivery));
        // The sign-up and the delivery may have brought mail of their own, so only what comes
        // after this count is compared.
        var former = Store.UserMailInfoList.Count;
        // The last one was away for the whole time.
        for (var day = days == 28 ? days : 1; day <= days; day++) TurnTo(day * Day + 60);
        // A second visit a minute later must bring no further mail. With 14 days only the
        // mission's items have come, with 21 the prize's 500 follow in a mail of their own, and
        // after a single visit at 28 both share one mail.
        TurnTo(days * Day + 120);
        Send(new MailListRequest());
        Assert.Equal(presents.Split(' '), Store.UserMailInfoList.Skip(former).Select(static mail => mail.AttachInfo));
    }

    [Fact]
    public void FavouredOutfitsBringMoreInTheirEventOnly()
    {
        Assert.True(TryClear(SeedDelivery));
        var result = Store.QuestResultList[0];
        var drops = ItemUtil.GetItemParams(result.DropItemValue)!;
        // Multiplied before it is divided, so 101 points would become 151.
        Assert.Equal(result.ExpTotal * 3 / 2, result.ExpTotalAdd);
        // The last drop is the bonus and repeats an item found before; it holds half of the sum,
        // rounded down. 5 found would bring 2 more and leave 7 in the bag.
        var found = drops[..^1].Where(drop => drop.itemID == drops[^1].itemID).Sum(static drop => drop.amount);
        Assert.Equal(found / 2, drops[^1].amount);
        Assert.Equal(found + found / 2, Store.UserItem.ItemImportantInfoList[drops[^1].itemID].Possession);

        // A quest outside this event pays the plain experience to the same outfits.
        Assert.True(TryClear(9011));
        Assert.Equal(Store.QuestResultList[0].ExpTotal, Store.QuestResultList[0].ExpTotalAdd);
    }

    [Fact]
    public void ASkippedDayLosesNoPresent()
    {
        // The first day brings one present, each further day two.
        foreach (var (second, days) in ((int, int[])[])
            [(0, [1]), (5 * Hour - 1, [1]), (5 * Hour, [2, 1]), (9 * Day, [3, 2])])
        {
            // Midnight plus five hours is where a new day counts, so a second earlier changes
            // nothing. After the gap until day nine each bonus has moved by one step, from 2 to 3
            // and from 1 to 2, and skipped none.
            TurnTo(second);
            Send(new UpdateLoginBonus());
            Assert.Equal(days, Store.UserLoginBonusInfoList.Values.Select(static bonus => bonus.LastIndex));
        }
    }

    void TurnTo(int second)
    {
        // Counts from the round's start and not from the present time, so a test may jump back and
        // forth without adding up.
        Machine.Clock.Now = roundStart.AddSeconds(second);
        Send(new CycleEventDungeonUpdate());
    }

    void RefillOrbs()
    {
        Send(new DebugToolRequest("2"));
        Send(new RecoverOrb(1));
        Send(new RecoverOrb(2));
    }

    /// <summary>With all that its enemies carry.</summary>
    bool TryClear(int questId)
    {
        // Store keeps one battle for all quests; uncleared, the enemies and drops of the former
        // one would count again.
        var battle = Store.BattleDataInfo;
        battle.Clear();
        QuestRequest.QuestID = questId;
        // Only a refused start is an answer; once begun, the quest is expected to end without
        // trouble.
        if (!TrySend(new QuestRequest.StoryStart())) return false;
        foreach (var enemy in battle.WaveBattleInfoList.Where(static enemy => enemy.DropTreasureInfo.ItemID > 0))
            battle.TotalBattleInfo.AddDropTreasureInfo(enemy.DropTreasureInfo);
        Send(new QuestRequest.StoryEnd());
        return true;
    }
}
