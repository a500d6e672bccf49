/*
 * Checks that times stored under a wrong clock do no lasting harm, in both directions. The first
 * test plays two years ahead, sets the clock right and expects dates, waits and bonuses to fit the
 * true time; the second lets the clock go wrong after ends were set and expects these to stay.
 * Changes of Clock.Now stand for a clock that jumps, Clock.Advance for time that passes. SignOn
 * follows each jump, so that the player is loaded under the new time.
 */
namespace Vantrel.Tests;

/// <summary>The machine's clock was two years ahead while somebody played, and is right again.</summary>
public sealed class EarlierClockTests : ServerTest
{
    const int Day = 86400, ShortShield = 1, Shield = 2, Conquest = 1, Cookies = 4, BlueSpot = 1;

    static readonly TimeSpan years = TimeSpan.FromDays(730);

    [Fact]
    public void NothingStaysClosedUntilAFutureThatIsGone()
    {
        // The clock must be ahead before SignUp, so that the account and all it does carry future
        // times.
        Machine.Clock.Now += years;
        RestartServer(debugCommands: true);
        SignUp();
        foreach (var command in (string[])["1", "27", "40"]) Send(new DebugToolRequest(command));
        var unit = Store.UserUnit.PublicInfo.UnitDressInfoList.Keys.First();
        Send(new ArenaShieldShopBuy(Shield));
        Send(new ConquerQuestStartRequest(Conquest, unit, 1));
        Send(new CampaignShopBuy(Cookies, 1, 1));
        Send(new SoulSpotOpen(BlueSpot));
        Send(new UpdateLoginBonus());
        Send(new CycleHomeUpdate());
        var played = PlayTime;
        var souls = Store.UserItem.SoulInfo.Blue;

        Machine.Clock.Now -= years;
        SignOn();
        var now = Machine.Clock.Now.ToUnixTimeSeconds();
        // The lower bound of 1 keeps a date of 0 from passing as one in the past.
        Assert.All(Store.UserMailInfoList, mail => Assert.InRange(mail.Senddate, 1, now));
        Assert.All(Store.UserItem.ArkInfoList.Values, ark => Assert.InRange(ark.CreateDate, 1, now));
        Send(new UpdateLoginBonus());
        Assert.All(Store.UserLoginBonusInfoList.Values, static bonus => Assert.Equal(1, bonus.LastIndex));
        Send(new CycleHomeUpdate());
        Assert.True(PlayTime >= played);
        // The waits are not simply dropped with the wrong dates: the conquest still runs and the
        // shield cannot be bought again yet.
        Assert.False(TrySend(new ConquerQuestRewardReceiveRequest(Conquest)));
        Assert.False(TrySend(new ArenaShieldShopBuy(Shield)));

        // Eight days of true time are enough for each wait; one still counted from the future
        // would last about two years more.
        Machine.Clock.Advance(8 * Day);
        SignOn();
        Send(new ConquerQuestRewardReceiveRequest(Conquest));
        Send(new ArenaShieldShopBuy(Shield));
        Send(new SoulSpotHarvestRequest(SoulHarvestType.SoulHarvestTypeMulti));
        Assert.Equal(souls + 300, Store.UserItem.SoulInfo.Blue);
        Assert.Equal(0, Store.UserCampaignShopInfoList.Find(static bought => bought.CampaignShopId == Cookies).BuyCnt);
        Send(new UpdateLoginBonus());
        // The first bonus moves on by one, from 1 to 2, and a second one begins at 1.
        Assert.Equal([2, 1], Store.UserLoginBonusInfoList.Values.Select(static bonus => bonus.LastIndex));
    }

    /// <summary>Some days ahead or back, twice.</summary>
    [Theory]
    [InlineData(1), InlineData(-1), InlineData(30), InlineData(-30)]
    public void AWrongClockMovesNoEndThatWasSetBefore(int days)
    {
        const int KeyDungeon = 905;
        RestartServer(debugCommands: true);
        SignUp();
        foreach (var command in (string[])["1", "23"]) Send(new DebugToolRequest(command));
        Send(new ArenaShieldShopBuy(Shield));
        Machine.Clock.Advance(60);
        Send(new ArenaShieldShopBuy(ShortShield));
        Send(new EventDungeonOpen(KeyDungeon));
        var ends = Ends();
        // An empty end would equal itself below and prove nothing.
        Assert.DoesNotContain("", ends);
        for (var i = 0; i < 2; i++)
        {
            Machine.Clock.Now += TimeSpan.FromDays(days);
            SignOn();
            Machine.Clock.Now -= TimeSpan.FromDays(days);
            SignOn();
            // The ends are compared after the second visit too, so a shift that adds up cannot
            // hide.
            Assert.Equal(ends, Ends());
        }

        static string[] Ends() => [Store.UserArenaInfo.shield_time,
            .. Store.UserDungeonEventInfoList.Where(static dungeon => dungeon.DungeonEventOpenFlag == 1)
                .Select(static dungeon => dungeon.Enddate)];
    }

    static long PlayTime => long.Parse(
        Store.UserArchiveInfoList.Find(static entry => entry.ArchiveID == "1003").ArchiveValue);
}
