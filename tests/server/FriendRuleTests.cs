/*
 * Checks the server's rules for friends by requests alone, without pages: who may be accepted, how
 * gifts are dated and when somebody was last seen. Requests that must succeed go through Send, and
 * a refusal that is part of the rule through TrySend; the results are read from Store.
 */
namespace Vantrel.Tests;

public sealed class FriendRuleTests : MasteredServerTest
{
    const int Minato = 200000001, Nagi = 200000002;

    [Fact]
    public void ARefusalLetsThePlayerStayAndAStrangerSpoilsNoBatch()
    {
        SignUp();
        // Minato has not asked, so there is nothing to accept; the answer tells the client to go
        // back and not to leave the game.
        Assert.False(TrySend(new FriendAgreeRequest(Minato)));
        Assert.Equal(ResponseMessage.MSG_CMD.CMD_RETURN, ResponseMessage.Instance.MessageCmd);

        Send(new FriendSendRequest(Nagi));
        Send(new FriendGiftSendRequest([Minato, Nagi]));
        // Only the gift to Nagi counts: 20 points, and one gift in return. Minato in the same
        // batch is passed over.
        Assert.Equal(20, Store.UserTeamInfo.FriendPoint);
        Assert.Equal(Nagi, Assert.Single(Store.UserGiftInfoList).FriendIDFrom);
    }

    [Fact]
    public void TwoWhoAskEachOtherAreFriends()
    {
        SignUp("ヒカリ");
        var id = Store.UserInfo.UserID;
        var first = int.Parse(Store.UserInfo.FriendID);
        ForgetPlayer("second device");
        SignUp("コダマ");
        var second = int.Parse(Store.UserInfo.FriendID);
        Send(new FriendSendRequest(first));
        ForgetPlayer("");
        // The first player comes back by the id kept above, before SignOn asks for the account.
        Store.UserInfo.UserID = id;
        SignOn();
        Send(new FriendSendRequest(second));
        Assert.Contains(second, Store.FriendLeadUnitInfoList.Keys);
    }

    [Fact]
    public void AGiftOfTheNightHasTheCalendarsDate()
    {
        Machine.Clock.Now = new(2030, 5, 5, 1, 0, 0, TimeSpan.FromHours(9));
        SignUp();
        Send(new FriendSendRequest(Nagi));
        Send(new FriendGiftSendRequest([Nagi]));
        // At one in the morning the calendar shows the 5th, while the game's day is still the 4th.
        // The gift goes by the first, the use of a friend by the second.
        Assert.Equal((20300505, 20300504), (Store.UserGiftInfoList[0].SendYMD, Store.FriendUseInfoList[0].UseYmd));
    }

    [Fact]
    public void WhomTheWorldBringsAlongHasLearnedSkills()
    {
        SignUp();
        Download();
        Send(new FriendSearchRequest($"{Minato}"));
        var face = Store.FriendLeadUnitInfoSearchList;
        var outfit = UnitDataHolder.GetSupportUnitData(Minato, false, ref face).GetNowDressInfo();
        // Three, and the special.
        Assert.Equal(4, OwnSkills.Of(outfit).Count(static skill => !skill.isPassive));
    }

    [Fact]
    public void APlayerIsLastSeenWhenTheyWereThere()
    {
        SignUp("ヒカリ");
        var first = Store.UserInfo.FriendID;
        ForgetPlayer("second device");
        SignUp("コダマ");
        var real = Seen(first);
        var ofTheWorld = Seen($"{Minato}");
        Machine.Clock.Now += TimeSpan.FromMinutes(10);
        // A player of the world is always about, so their time moves along by ten minutes; that of
        // the real one, who has left, stands still.
        Assert.Equal((real, ofTheWorld.AddMinutes(10)), (Seen(first), Seen($"{Minato}")));

        DateTime Seen(string id)
        {
            Send(new FriendSearchRequest(id));
            Assert.True(UIConst.ConvertDateTime(Store.FriendLeadUnitInfoSearchList.LastAccessDate, out var seen));
            return seen;
        }
    }
}
