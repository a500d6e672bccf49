/*
 * Checks the rules for schedules, game days and display tables in UIConst and its neighbours. Time
 * comes from the host's clock in Unix seconds, which SetNow sets from a Japanese wall time; the
 * constructor puts it at noon and loads the table that lets the game day begin at 4 o'clock. Tests
 * about other moments set the clock again.
 */
using Tessary.UI.EventDungeon;

namespace Vantrel.Tests;

public class UIConstTests : RulesTest
{
    public UIConstTests()
    {
        Tables.Add(sheet =>
            new DefineMst { DEFINE_KEY = sheet.Text("DEFINE_SWITCHING_TIME_OF_THE_DAY"), DEFINE_VALUE =
                sheet.Text("4") }).Load();
        SetNow(new DateTime(2025, 4, 1, 12, 0, 0));
    }

    /// <summary>In Japan.</summary>
    void SetNow(DateTime time) => Host.ServerTime = (long)(time - DateTime.UnixEpoch).TotalSeconds - 9 * 3600;

    /// <summary>
    /// The clock stands at 12:00:00. A schedule that starts and ends at that second is open, one
    /// second off on either side is closed, and a start without a time of day makes it closed
    /// although the moment lies within.
    /// </summary>
    [Theory]
    [InlineData("2025-04-01 12:00:00", "2025-04-01 12:00:00", true)]
    [InlineData("2025-04-01 12:00:01", "2025-05-01 00:00:00", false)]
    [InlineData("2025-03-01 00:00:00", "2025-04-01 11:59:59", false)]
    [InlineData("2025-03-01", "2025-05-01 00:00:00", false)]
    public void SchedulesHoldToTheirLastSecond(string start, string end, bool isInside) =>
        Assert.Equal(isInside, UIConst.IsInsideTime(start, end));

    [Fact]
    public void UnixTimesCountInJapan()
    {
        Assert.True(UIConst.IsInsideTime(Host.ServerTime, Host.ServerTime));
        Assert.False(UIConst.IsInsideTime(Host.ServerTime + 1, Host.ServerTime + 9));
        Assert.Equal(new DateTime(1970, 1, 1, 9, 0, 1), UIConst.ConvertDateTime(1));
    }

    /// <summary>
    /// Zero stands for a missing bound; both bounds count as inside.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(100, 0, true)]
    [InlineData(101, 0, false)]
    [InlineData(0, 100, true)]
    [InlineData(0, 99, false)]
    public void AScheduleMayLackAStartOrAnEnd(long start, long end, bool isOpen) =>
        Assert.Equal(isOpen, Schedule.IsOpen(start, end, now: 100));

    /// <summary>
    /// The day turns at 04:00, not at midnight. In the last row 01:00 still belongs to 30 December
    /// and 02:00 to 31 December, so a new day has begun; in the third the date changes but the game
    /// day does not.
    /// </summary>
    [Theory]
    [InlineData("2025-04-01 03:59:00", "2025-04-01 03:59:59", false)]
    [InlineData("2025-04-01 03:59:00", "2025-04-01 04:00:00", true)]
    [InlineData("2025-04-01 04:00:00", "2025-04-02 03:59:59", false)]
    [InlineData("2025-04-01 04:00:00", "2025-04-02 04:00:00", true)]
    [InlineData("2025-12-31 01:00:00", "2026-01-01 02:00:00", true)]
    public void GameDaysChangeAtTheirHour(string last, string now, bool isNew)
    {
        SetNow(DateTime.Parse(now));
        Assert.Equal(isNew, UIConst.IsPlayTimeRemaining(DateTime.Parse(last)));
    }

    [Fact]
    public void NamesAndPlacesFollowTheirTables()
    {
        Assert.Equal(("INT", "(status:9)"),
            (UIConst.GetParamName(StatusIndex.Matk), UIConst.GetParamName((StatusIndex)9)));
        // The 2000s follow directly on the 1000s: 1005 has place 4 and 2001 place 5.
        Assert.Equal((0, 4, 5, 16), (Place(1001), Place(1005), Place(2001), Place(2012)));
        // The sort order is a table of its own and has no entry for every type, so a look-up needs
        // a check first.
        Assert.Equal((3, 15, false), (UIConst.CharacterTypeToSortIndex[CharacterType.CharacterTypeMagical],
            UIConst.CharacterTypeToSortIndex[CharacterType.CharacterTypeDragon],
            UIConst.CharacterTypeToSortIndex.ContainsKey(CharacterType.CharacterTypeFish)));
        Assert.Equal(UIEventDungeonConst.WeekType.Saturday, UIEventDungeonConst.WeekData(DayOfWeek.Saturday));
        Assert.Equal("<color=#EA1111>-3</color>", UIConst.SetColorCodeString(UIConst.DownColorStr, -3));

        static int Place(int type) => UIConst.CharacterTypeToIndex[(CharacterType)type];
    }
}
