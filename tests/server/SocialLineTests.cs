/*
 * Plays the friends, gifts, presents and news pages by tapping, with every test run twice: once
 * with chosen requests refused, once with a poll held open while the taps are made. Line sits
 * between the game and the fake machine's server as HttpRequest.Carrier and makes the trouble.
 * Suffer sets it up, taps, ends it and checks that a refusal changed nothing the player owns.
 * Insist and Leave build on Suffer and try again where the first attempt came to nothing. A test
 * stores its trouble in the field before it uses these helpers.
 */
using Tessary.UI.Friend;
using Tessary.UI.Home;
using Vantrel.Platform;
using static Tessary.ActionkeyConst;

namespace Vantrel.Tests;

/// <summary>Friends, gifts, presents and news, with each request refused once, or asked for during a poll.</summary>
public sealed class SocialLineTests : PlayedGame
{
    public enum Trouble { Refused, Polling }

    const int Minato = 200000001, Nagi = 200000002, Koharu = 200000028;
    const string Present = "入局祝い", Letter = "局長より", Notice = "大時計は止まっています";

    readonly Line line;
    Trouble trouble;

    public SocialLineTests()
    {
        SignUp();
        CloseLoginBonus();
        // Put in place last, so that the sign-up and the login bonus go past it undisturbed.
        HttpRequest.Carrier = line = new(Machine);
    }

    static Dictionary<int, FreindLeadUnitInfo> Friends => Store.FriendLeadUnitInfoList;

    /// <summary>
    /// What a refused request must leave as it was, in one string, so that Suffer can compare
    /// before and after. Gifts and mails count by number, friends by ID and favourite mark.
    /// </summary>
    static string Owned => $"{Store.TotalZel} {Store.UserTeamInfo.FriendPoint} {Store.UserTeamInfo.GiftID} "
        + $"{Store.UserGiftInfoList.Count} {Store.UserMailInfoList.Count} {Store.UserInfo.HandleName} "
        + string.Join(',', Friends.Values.Select(static friend => (friend.FriendID, friend.IsFavorite)));

    [Theory, InlineData(Trouble.Refused), InlineData(Trouble.Polling)]
    public void FriendsAreMadeAndLost(Trouble trouble)
    {
        this.trouble = trouble;
        Suffer(URL_FRIEND_LIST, "toFriends");
        Tap("requestsTab");
        Insist(URL_FRIEND_REFUSE, () => SceneObject.FindComponent<UIFriendList>()!.Orders.Count() == 1, "decline");
        Insist(URL_FRIEND_AGREE, () => Friends.ContainsKey(Koharu), "accept");

        Tap("searchTab");
        WriteId();
        Suffer(URL_FRIEND_SEARCH, "find");
        if (trouble == Trouble.Refused)
        {
            WriteId();
            Tap("find");
        }
        Insist(URL_FRIEND_REQUEST, () => Friends.ContainsKey(Minato), "ask", "はい");
        TapBack();
        Suffer(URL_FRIEND_SUGGEST, "suggest");

        Tap("listTab");
        Insist(URL_FRIEND_SEARCH, () => play.Sees("favourite"), "こはる");
        Tap("favourite");
        Suffer(URL_FRIEND_FAVORITE, "もどる");
        // A refusal has taken the mark back; a poll has let the tap pass.
        if (play.CanTap("favourite")) TapBack();
        Rest();
        Assert.Equal(trouble == Trouble.Polling, Friends[Koharu].IsFavorite);

        Tap("ミナト");
        Suffer(URL_FRIEND_DELETE, "remove", "はい");
        Assert.Equal(trouble == Trouble.Refused, Friends.ContainsKey(Minato));
        if (trouble == Trouble.Refused)
        {
            if (!play.Sees("remove")) Tap("ミナト");
            Tap("remove");
            Tap("はい");
        }
        See("1/10");

        void WriteId()
        {
            Tap("idField");
            play.Type($"{Minato}");
            play.Press(Key.Enter);
        }
    }

    [Theory, InlineData(Trouble.Refused), InlineData(Trouble.Polling)]
    public void GiftsCountOnceAndTheBadgeTellsThoseThatWait(Trouble trouble)
    {
        const int Points = 20, Zel = 300;
        this.trouble = trouble;
        Ask(new FriendSendRequest(Nagi));
        var zel = Store.TotalZel;
        var points = Store.UserTeamInfo.FriendPoint;
        var asking = Store.FriendLeadUnitInfoResList.Count;
        Leave(URL_USER_PROFILE_UPDATE, () => Store.UserTeamInfo.GiftID == 2, "ownGift", "へそくり", "window/close");
        // The badge adds waiting gifts to the friends who ask. With 2 asking, say, it shows 2
        // here, 3 after the sending, and 2 again once the gift is received.
        Assert.Equal(asking, Badge("toFriends"));
        Leave(URL_FRIEND_GIFT_SEND, () => Store.UserTeamInfo.FriendPoint > points, "giftsTab", "sendTab", "sendAll");
        Assert.Equal(asking + 1, Badge("toFriends"));
        Leave(URL_FRIEND_GIFT_RECEIVE, () => Store.TotalZel > zel, "giftsTab", "receiveAll");
        Assert.Equal((asking, zel + Zel, points + Points),
            (Badge("toFriends"), Store.TotalZel, Store.UserTeamInfo.FriendPoint));

        // The server is told when the page is left.
        void Leave(string url, Func<bool> isDone, params string[] taps)
        {
            TapAll(["toFriends", .. taps]);
            Suffer(url, "ホーム");
            if (!isDone())
            {
                if (play.CanTap("toFriends")) TapAll(["toFriends", .. taps.Where(play.Sees)]);
                TapAll("ホーム");
            }
            Assert.True(isDone(), url);
            Until(() => play.CanTap("quest"));
            Assert.True(play.Sees($"{Store.TotalZel:N0}"), Aim.Texts);
        }
    }

    [Theory, InlineData(Trouble.Refused), InlineData(Trouble.Polling)]
    public void PresentsAreTakenAndDeleted(Trouble trouble)
    {
        this.trouble = trouble;
        var zel = Store.TotalZel;
        Suffer(URL_MAIL_LIST, "presents");
        TapAll("ホーム", "presents", Present);
        Insist(URL_MAIL_RECEIVE, () => play.Sees("削除する"), "受け取る");
        // The refused try must not pay, and the repeated one pays once. The sum is checked again
        // at the end, after the deletions.
        Assert.Equal(zel + 500, Store.TotalZel);
        Suffer(URL_MAIL_RECEIVE, "削除する");
        Assert.Equal(trouble == Trouble.Refused, play.Sees(Present));

        Suffer(URL_MAIL_RECEIVE, Letter);
        TapAll("window/close", Letter);
        See("削除する");
        TapAll("window/close");
        Insist(URL_MAIL_RECEIVE, () => Store.UserMailInfoList.TrueForAll(IsNew), "remove", "control");
        TapAll("ホーム");
        Assert.Equal((Store.UserMailInfoList.Count, zel + 500), (Badge("presents"), Store.TotalZel));

        static bool IsNew(UserMailInfo mail) => mail.ReadType == UserMailInfo.New;
    }

    [Theory, InlineData(Trouble.Refused), InlineData(Trouble.Polling)]
    public void NewsAreReadAndWhatTheServerDidNotHearIsNewAgain(Trouble trouble)
    {
        this.trouble = trouble;
        Rest();
        var fresh = Badge("toNews");
        // A glance at a banner isn't the list.
        TapAll("banners/view", "閉じる");
        Assert.Equal(fresh, Badge("toNews"));
        Suffer(URL_NOTICE_UPDATE, "toNews");
        TapAll("重要", Notice, "閉じる");
        Suffer(URL_NOTICE_READ_UPDATE, "ホーム");
        TapAll("toNews", "ホーム");
        // Reading one notice takes 1 off the badge, but only if the server was told on leaving.
        // After a refusal the count is back at fresh.
        Assert.Equal(trouble == Trouble.Refused ? fresh : fresh - 1, Badge("toNews"));
    }

    /// <summary>
    /// A badge that is missing or switched off counts as 0, so tests can compare numbers without
    /// asking whether it shows.
    /// </summary>
    static int Badge(string icon) =>
        SceneObject.FindComponent<UIHomeTop>()!.Owner.FindBelow($"{icon}/notice") is { Active: true } badge
            ? int.Parse(badge.FindBelow("value")!.Get<Label>()!.Text)
            : 0;

    /// <summary>Taps again where the trouble has undone the first try.</summary>
    void Insist(string url, Func<bool> isDone, params string[] taps)
    {
        Suffer(url, taps);
        // A refused first try must not reach the goal. Under a poll it may or may not, as taps
        // that can't land are left out, so they are repeated only if needed.
        if (trouble == Trouble.Refused) Assert.False(isDone(), url);
        if (!isDone()) TapAll(taps);
        Assert.True(isDone(), $"{url}: {Aim.Texts}");
    }

    /// <summary>The taps lead to a request to that address, which meets the trouble.</summary>
    void Suffer(string url, params string[] taps)
    {
        // Earlier requests have to be over, or one of them could meet the trouble, or change what
        // the player owns after the snapshot.
        Rest();
        var owned = Owned;
        if (trouble == Trouble.Refused) line.Refused = url;
        else line.HoldPoll();
        foreach (var target in taps)
        {
            // For a refusal every tap has to land. While the poll is held a target may be out of
            // reach, and its tap is skipped.
            if (trouble == Trouble.Refused || play.CanTap(target)) Tap(target);
            play.Step(40);
        }
        if (trouble == Trouble.Refused)
        {
            See("戻る");
            play.Press(Key.Escape);
            // Line clears Refused when it refuses, so null proves that the taps did send a request
            // to that address.
            Assert.Null(line.Refused);
        }
        else line.Release();
        Rest();
        if (trouble == Trouble.Refused) Assert.Equal(owned, Owned);
    }

    void TapAll(params string[] targets)
    {
        foreach (var target in targets)
        {
            Tap(target);
            Rest();
        }
    }

    static void Rest()
    {
        // A reply can set off another request a few steps later, so being idle once isn't enough:
        // this waits and steps 50 times over.
        for (var calm = 0; calm < 50; calm++, Step()) Until(static () => !ConnectManager.IsAtWork);
    }

    sealed class Line(FakeMachine machine) : IHttp
    {
        TaskCompletionSource? poll;

        /// <summary>The next request to this address is refused.</summary>
        public string? Refused { get; set; }

        /// <summary>Keeps the reply to a poll back that nobody sees.</summary>
        public void HoldPoll()
        {
            // Must be set before the poll is sent, since Send looks for it there. After Release it
            // stays as a finished task, so later polls pass without waiting.
            poll = new();
            ServerCall.Send(new CycleHomeUpdate(), WaitingSign.None);
        }

        public void Release() => poll!.SetResult();

        public async Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
        {
            if (Refused is not null && request.Url.EndsWith(Refused, StringComparison.Ordinal))
            {
                // Cleared at once, so that only this request is turned away. It never reaches the
                // server.
                Refused = null;
                return FakeHttp.Reply(BadLine.Refusal(machine, ResponseMessage.MSG_CMD.CMD_RETURN));
            }
            // The wait comes before the call, so the server answers the poll from its state after
            // Release, not from the time it was sent.
            if (poll is not null && request.Url.EndsWith(URL_CYCLE_HOME_UPDATE, StringComparison.Ordinal))
                await poll.Task;
            return await machine.Http.Send(request, aborted);
        }
    }
}
