/*
 * Moves the machine's clock and checks which schedules a player is given and which quests the
 * server lets start. The first test signs up at chosen Japanese dates and looks for something open
 * in each kind of schedule. The second stays signed on while two weeks pass, and expects another
 * event and more orbs. Both rely on RunningEvent and IsOpen, which read the same clock, so their
 * answers change as soon as it is advanced.
 */
using System.Globalization;
using Tessary.UI.EventDungeon;

namespace Vantrel.Tests;

/// <summary>The world's schedules come round, so that there is something to do on any date.</summary>
public sealed class CalendarTests : ServerTest
{
    const int KeyDungeon = 905, Day = 86400;

    /// <summary>
    /// The dates cover a leap day, the last second of a year and a year after 2100, which has no
    /// leap day. The pair in January 2040 lies on both sides of the midnight between Sunday and
    /// Monday.
    /// </summary>
    [Theory]
    [InlineData("2028-02-29 12:00:00"), InlineData("2030-12-31 23:59:59"), InlineData("2101-07-01 00:00:00")]
    [InlineData("2040-01-08 23:59:59"), InlineData("2040-01-09 00:00:00")]
    public void ANewPlayerFindsEverythingOpen(string date)
    {
        var japan = DateTime.Parse(date, CultureInfo.InvariantCulture);
        // The dates are Japanese time, nine hours ahead of UTC: 2040-01-09 00:00 becomes
        // 2040-01-08 15:00. The extra 0.1 seconds carry the clock just past the wanted second
        // without reaching the next. It must be set before SignUp, so that the player begins on
        // that date.
        Machine.Clock.Advance((japan.AddHours(-9) - Machine.Clock.GetUtcNow().UtcDateTime).TotalSeconds + 0.1);
        SignUp();
        Send(new UpdateLoginBonus());

        Assert.Single(Store.UserLoginBonusInfoList);
        var dungeons = Store.DungeonEventScheduleMstList.FindAll(row => IsOpen(row.Startdate, row.Enddate));
        // The weekday is the Japanese one. At midnight on a Japanese Monday it is still Sunday in
        // UTC, and the wrong dungeon would be expected.
        Assert.Single(dungeons, row => row.DungeonEventType == (int)UIEventDungeonConst.DungeonEventType.Weekly
            && UIEventDungeonConst.IsHeldOn(row.DayOfTheWeekInfo, japan.DayOfWeek));
        Assert.Contains(dungeons, row => row.DungeonId == KeyDungeon);
        var id = RunningEvent();
        Assert.Contains(Store.EventShopScheduleMstList,
            row => row.ShopGroupId == id && IsOpen(row.Startdate, row.Enddate));
        Assert.Contains(Store.EventMissionScheduleMstList,
            row => row.EventMissionGroupId == id && IsOpen(row.Startdate, row.Enddate));

        // Nobody is told what can't be had yet, or any more.
        var now = Machine.Clock.GetUtcNow().ToUnixTimeSeconds();
        Assert.All(Store.EventShopScheduleMstList,
            row => Assert.True(Schedule.IsOpen(row.Startdate, row.Enddate, now)));
        // Listed events are measured to the end of their publication, not of the event itself, so
        // one that is over may still be listed. RunningEvent uses the event's own end.
        Assert.All(Store.LimitedEventScheduleMstList, row => Assert.True(
            Schedule.IsOpen(long.Parse(row.EventStartdate), long.Parse(row.PublishEnddate), now)));
    }

    [Fact]
    public void OnlyWhatIsOnOfferStartsAndAGameLeftRunningLearnsOfTheNextEvent()
    {
        SignUp();
        var first = RunningEvent();
        Assert.False(Starts(9051));
        Assert.False(TrySend(new EventDungeonOpen(KeyDungeon)));
        // Exactly one of the two may start; NotEqual on two booleans means one yes and one no.
        Assert.NotEqual(Starts(9021), Starts(9031));
        Assert.Equal((first == 1, first == 2), (Starts(9111), Starts(9211)));
        Assert.Equal(4, OrbsLeft());

        Machine.Clock.Advance(14 * Day);
        Send(new CycleEventDungeonUpdate());
        Assert.NotEqual(first, RunningEvent());
        Assert.Equal((first == 2, first == 1), (Starts(9111), Starts(9211)));

        // Three an hour have come back, and a full set was no limit.
        Assert.NotEqual(Starts(9021), Starts(9031));
        // 14 days of 24 hours at 3 orbs give 1008. With the 4 left before and 1 taken by the
        // starts since, that makes 1011.
        Assert.Equal(4 + 14 * 24 * 3 - 1, OrbsLeft());
        var crystals = Store.TotalDia;
        Send(new RecoverOrb(1));
        // With so many orbs in hand, asking for recovery must cost no crystals.
        Assert.Equal(crystals, Store.TotalDia);
    }

    int OrbsLeft() => Store.UserOrbInfoList.Find(static orb => orb.OrbId == 1).OrbCnt;

    /// <summary>
    /// StoryStart takes no argument, so the quest is handed over through the static QuestID, which
    /// has to be set first. A yes really starts the quest and can use up orbs, so the number of
    /// calls matters to OrbsLeft.
    /// </summary>
    bool Starts(int questId)
    {
        QuestRequest.QuestID = questId;
        return TrySend(new QuestRequest.StoryStart());
    }

    /// <summary>
    /// Fails unless exactly one event is running, which also checks that events neither overlap nor
    /// leave a gap at this moment.
    /// </summary>
    int RunningEvent() => Assert.Single(Store.LimitedEventScheduleMstList,
        row => IsOpen(long.Parse(row.EventStartdate), long.Parse(row.EventEnddate))).EventId;

    /// <summary>
    /// The start belongs to the period and the end doesn't, so of two periods that meet in one
    /// second only the later is open.
    /// </summary>
    bool IsOpen(long start, long end) =>
        Machine.Clock.GetUtcNow().ToUnixTimeSeconds() is var now && start <= now && now < end;
}
