/*
 * Checks the switches, default names and notice flags that Store answers for. The constructor
 * loads two switches of type 2 and turns on only switch 11, and the tests ask Store about lists of
 * switch ids, about switches reached locally and about notices by year and index. Flags are stored
 * as hex digits, four to a digit with the highest bit first, so "04" sets flag 5.
 */
namespace Vantrel.Tests;

public class DataManagerTests : NetTest
{
    readonly MasterTables tables = new();

    public DataManagerTests()
    {
        // The player has flag 5 of type 2: switch 11. Switch 12 is off.
        tables.Add(
            _ => new SwitchMst { SWITCH_ID = 11, SWITCH_TYPE = 2, SWITCH_INDEX = 5 },
            _ => new SwitchMst { SWITCH_ID = 12, SWITCH_TYPE = 2, SWITCH_INDEX = 4 }).Load();
        Store.UserSwitchTypeInfoList[2] = new() { SwitchType = 2, SwitchInfo = "04" };
    }

    /// <summary>
    /// The second argument is the answer for null, for id 0 and for an unreadable id such as x. An
    /// unknown switch like 99 is simply off, whatever that argument says.
    /// </summary>
    [Theory]
    [InlineData(null, true, true)]
    [InlineData("", false, false)]
    [InlineData("11", false, true)]
    [InlineData("11,12", true, false)]
    [InlineData("0,11", true, true)]
    [InlineData("0,11", false, false)]
    [InlineData("x,11", true, true)]
    [InlineData("99", true, false)]
    public void AListOfSwitchesIsOnWhenEachIs(string? switches, bool none, bool isOn) =>
        Assert.Equal(isOn, Store.IsSwitch(switches, none));

    [Fact]
    public void SwitchesReachedHereCountBeforeTheServerKnows()
    {
        Assert.False(Store.IsSwitchWithUpdateSwitch("12"));
        Assert.True(Store.AddUpdateSwitch("12"));
        Assert.False(Store.AddUpdateSwitch("12"));
        Assert.True(Store.IsSwitchWithUpdateSwitch("12"));
        Assert.False(Store.IsSwitch("12", true));
    }

    /// <summary>
    /// The name is "usr" and the seconds since 2017 began at +09:00, in hex. Sixteen seconds give
    /// 10; 410270400 seconds are 18743ac0, of which the last five digits stay.
    /// </summary>
    [Theory]
    [InlineData("2017-01-01T00:00:16+09:00", "usr10")]
    [InlineData("2030-01-01T12:00:00+09:00", "usr43ac0")]
    public void NamelessPlayersAreNamedByTheTime(string now, string name)
    {
        Machine.Clock.Now = DateTimeOffset.Parse(now);
        Store.UserInfo.GenerateHandleName();
        Assert.Equal(name, Store.UserInfo.HandleName);
    }

    [Fact]
    public void ANoticeCountsAsReadOnceReadOrOutOfItsTime()
    {
        Store.UserNoticeSwitchInfoList[2026] = new() { SwitchInfo = "4" };
        var today = Host.GetNowJST();

        Assert.True(Store.IsNoticeSwitch(2026, today, today, 1));
        Assert.False(Store.IsNoticeSwitch(2026, today, today, 2));
        Assert.False(Store.IsNoticeSwitch(2025, today, today, 1));
        // Flag 2 is unset, but the notice starts a second from now, so it counts as read.
        Assert.True(Store.IsNoticeSwitch(2026, today.AddSeconds(1), today.AddDays(1), 2));
    }
}
