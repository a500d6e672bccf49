/*
 * Tests how TimeManager counts on from a server time and which events it raises, written to told
 * as seconds from Noon. The constructor subscribes and makes a first Update, which tells nothing;
 * each test then sets the time and lets frames pass.
 */
namespace Vantrel.Tests;

public sealed class TimeManagerTests : GameTest
{
    /// <summary>
    /// Whole days since 1970 plus 43200 seconds give 12:00 UTC, which is 21:00 in Japan.
    /// </summary>
    const long Noon = 1700000000 / 86400 * 86400 + 43200;

    readonly TimeManager clock = new();
    readonly List<string> told = [];

    public TimeManagerTests()
    {
        clock.UpdateSeconds += time => told.Add($"second {time - Noon}");
        clock.MinuteBegan += () => told.Add("new minute");
        clock.UpdateMinutes += time => told.Add($"minute {time - Noon}");
        clock.UpdateHours += time => told.Add($"hour {time - Noon}");
        clock.Update();
    }

    [Fact]
    public void CountsOnFromTheServersTime()
    {
        clock.AdjustServerTime(Noon + 10);
        // 0.4 + 0.4 isn't a whole second yet; the next 0.4 makes 1.2 and tells 11, and 3.5 more
        // jump to 14 with a single call.
        Pass(0.4f, 0.4f);
        Assert.Equal(Noon + 10, clock.GetNowTime());
        Pass(0.4f, 3.5f);
        Assert.Equal(Noon + 14, clock.GetNowTime());
        Assert.Equal(["second 11", "second 14"], told);
        Assert.True(clock.IsTimePassed(Noon + 13));
        Assert.False(clock.IsTimePassed(Noon + 14));
        Assert.Equal(21, clock.GetNowJST().Hour);
    }

    [Fact]
    public void TellsWholeMinutesAndHours()
    {
        clock.AdjustServerTime(Noon - 61);
        Pass(1, 59, 1, 1);
        Assert.Equal(["second -60", "new minute", "minute -60", "second -1", "second 0", "new minute", "minute 0",
            "hour 0", "second 1"], told);
    }

    [Fact]
    public void ALongFrameMissesNoNewMinute()
    {
        clock.AdjustServerTime(Noon - 2);
        Pass(3.5f);
        // The frame goes from -2 to 1.5, across the full minute: MinuteBegan fires, but
        // UpdateMinutes doesn't, as second 1 isn't a whole minute.
        Assert.Equal(["second 1", "new minute"], told);
    }

    void Pass(params float[] frames)
    {
        foreach (var seconds in frames)
        {
            Step(seconds: seconds);
            clock.Update();
        }
    }
}
