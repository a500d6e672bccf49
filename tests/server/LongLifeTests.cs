namespace Vantrel.Tests;

/// <summary>Players who come for months are neither locked out nor slowed down.</summary>
public sealed class LongLifeTests : ServerTest
{
    const int FirstApplicant = 200000028, KeptBattles = 20;

    [Fact]
    public void WhoOnceLookedIntoTheArenaStillGetsHome()
    {
        SignUp();
        Send(new ArenaInitializeRequest());
        for (var day = 0; day <= KeptBattles; day++) PassDay();
        Send(new ArenaGetBattleLogListRequest());
        Assert.Equal(KeptBattles, Store.ArenaBattleLogListList.Count);
    }

    [Fact]
    public void ABusyPlayersFileStopsGrowing()
    {
        SignUp();
        Send(new ArenaInitializeRequest());
        Send(new FriendAgreeRequest(FirstApplicant));
        var file = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        Live(days: 35);
        var size = new FileInfo(file).Length;
        Live(days: 35);
        Assert.InRange(new FileInfo(file).Length, 0, size * 5 / 4);

        void Live(int days)
        {
            for (var day = 0; day < days; day++)
            {
                PassDay();
                Send(new UpdateLoginBonus());
                Send(new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveMulti, null));
                Send(new FriendGiftSendRequest([FirstApplicant]));
                Send(new FriendListRequest(0));
                Send(new FriendGiftReceiveRequest([.. Store.UserGiftInfoList.Select(static gift => gift.GiftSendID)]));
            }
        }
    }

    void PassDay()
    {
        Machine.Clock.Advance(86400);
        SignOn();
        Send(new CycleHomeUpdate());
    }
}
