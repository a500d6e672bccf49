/*
 * Drives the server from the player's side: tests sign players up, send requests or raw bytes, and
 * compare the replies and the client's Store with what the server should have kept. Store carries
 * the current user ID and SignalKey from step to step, so a test puts an old key or ID back by
 * hand to speak as somebody else. Where saving matters, files in PlayerFolder are changed and the
 * server restarted before the next SignOn. Send is used for requests that must pass, TrySend where
 * a refusal is expected.
 */
using Vantrel.Platform;
using Vantrel.Server.Http;

namespace Vantrel.Tests;

public class SessionTests : ServerTest
{
    [Fact]
    public void ARequestThatComesTwiceIsCarriedOutOnce()
    {
        SignUp();
        var diamonds = Store.TotalDia;
        var purchase = new CampaignShopBuy(1, 1, 1);
        var bytes = purchase.CreateRequest();

        // CreateRequest ran once, so both posts carry the very same bytes. The second must get the
        // first one's reply again, and the purchase costs 5 diamonds, not 10.
        Assert.Equal(Post(purchase.GetUrl(), bytes), Post(purchase.GetUrl(), bytes));

        SignOn();
        Assert.Equal(diamonds - 5, Store.TotalDia);
    }

    [Fact]
    public void OnlyTheLastKeyOpensTheSession()
    {
        SignUp();
        var old = Store.SignalKey;
        Send(new MailListRequest());
        Store.SignalKey = old;

        Assert.False(TrySend(new CycleHomeUpdate()));
        Assert.Equal(ResponseMessage.MSG_CMD.CMD_TITLE, ResponseMessage.Instance.MessageCmd);
    }

    [Fact]
    public void UnreadableRequestsGetAMessage()
    {
        SignUp();
        var whole = new MailListRequest().CreateRequest();
        // Four ways to be unreadable: nothing at all, a byte that MessagePack leaves unused, a
        // good request short of its last byte, and JSON, whose opening brace is the integer 123 in
        // MessagePack.
        foreach (var bytes in new[] { [], [0xc1], whole[..^1], "{\"T_HEADER\":1}"u8.ToArray() })
            Assert.NotNull(EnvelopeCodec.DecodeEnvelope(Post(ActionkeyConst.URL_MAIL_LIST, bytes)).T_MESSAGE);
    }

    [Fact]
    public void ASignUpThatIsRepeatedMakesOnePlayer()
    {
        ForgetPlayer("device");
        SignUp();
        var id = Store.UserInfo.UserID;
        ForgetPlayer("device");
        SignUp();
        Assert.Equal(id, Store.UserInfo.UserID);
    }

    [Fact]
    public void DamagedAndForeignFilesCostNobodyTheirPlayer()
    {
        SignUp();
        var own = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        File.Copy(own, Path.Combine(PlayerFolder, "copy.player"));
        File.WriteAllText(Path.Combine(PlayerFolder, "empty.player"), "");
        // The copy was taken while the file was whole; what is off about it is its name. The
        // player's own file still decodes after this, but one of its tables has no rows.
        var tables = EnvelopeCodec.DecodeBody(File.ReadAllBytes(own));
        tables[ConnectkeyConst.T_USER_TEAM_INFO].P_VALUES = [];
        File.WriteAllBytes(own, EnvelopeCodec.EncodeBody(tables));
        RestartServer();
        Assert.Equal(2, Errors.RemoveAll(static error => error.Contains(".player")));

        // The player is told once, and goes on from the former state.
        var id = Store.UserInfo.UserID;
        Send(new BootRequest());
        // Sent without waiting for the end, because the test itself has to press the message away
        // in between.
        var call = ServerCall.SendAlone(new InitializeRequest());
        Until(() => Host.Pressed is not null);
        Host.Pressed!();
        StepUntil(() => call.IsDone);
        Assert.Equal((id, UserInfo.LoginStatusTypes.LoginOK), (Store.UserInfo.UserID, Store.UserInfo.LoginStatus));
        RestartServer();
        SignOn();

        File.Delete(own);
        // With the file gone and the former state beside it unreadable, nothing is left to load.
        // The sign-on must be refused, and a new sign-up must not be given the lost player's ID.
        File.WriteAllText(own + ".before", "nothing");
        RestartServer();
        Errors.Clear();
        Send(new BootRequest());
        Assert.False(TrySend(new InitializeRequest()));
        ForgetPlayer("second device");
        SignUp();
        Assert.NotEqual(id, Store.UserInfo.UserID);
    }

    [Fact]
    public void ARefusalLeavesThePlayerAsTheyWere()
    {
        SignUp();
        var file = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        // The server isn't restarted, so the player is still in its memory while the disk holds
        // only this text. A refusal that dropped the player and read the file again would fail at
        // the sign-on below.
        File.WriteAllText(file, "held by another program");
        var diamonds = Store.TotalDia;
        Assert.False(TrySend(new CampaignShopBuy(1, 1, 99)));
        SignOn();
        Assert.Equal(diamonds, Store.TotalDia);
    }

    [Fact]
    public void WhatConcernsTwoPlayersIsSavedForBothOrNone()
    {
        SignUp("ヒカリ");
        var id = Store.UserInfo.UserID;
        var friend = int.Parse(Store.UserInfo.FriendID);
        ForgetPlayer("second device");
        SignUp("コダマ");
        // The disk takes the second file no more.
        var draft = Directory.CreateDirectory(Path.Combine(PlayerFolder, $"{id}.player.new"));
        // A folder now sits where the first player's new file would be written, so saving that
        // half fails. The sender's half must not stay behind: after a restart the list of sent
        // requests is empty, and the same request goes through.
        Assert.False(TrySend(new FriendSendRequest(friend)));
        Assert.Single(Errors);
        Errors.Clear();
        draft.Delete();

        RestartServer();
        SignOn();
        Send(new FriendListRequest(0));
        Assert.Empty(Store.FriendLeadUnitInfoReqList);
        Send(new FriendSendRequest(friend));
    }

    [Fact]
    public void ADeviceThatIsSilentForADayIsForgotten()
    {
        SignUp();
        var key = Store.SignalKey;
        // 25 hours in seconds, one hour past the day.
        Machine.Clock.Advance(25 * 3600);
        ForgetPlayer("second device");
        Send(new BootRequest());
        Store.SignalKey = key;
        Assert.False(TrySend(new MailListRequest()));
        Assert.Equal(ResponseMessage.MSG_CMD.CMD_TITLE, ResponseMessage.Instance.MessageCmd);
    }

    [Fact]
    public void OnlyThisMachineIsAnswered()
    {
        using var client = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Get, EnvConst.GetConfUrl());
        // The request goes to the server's real address but names another host, as a browser does
        // when a page's host name points to this machine. The answer must be 421, not the
        // configuration.
        request.Headers.Host = "a.page.example";
        using var reply = client.Send(request, TestContext.Current.CancellationToken);
        Assert.Equal(System.Net.HttpStatusCode.MisdirectedRequest, reply.StatusCode);
    }

    [Fact]
    public void AnUnfinishedRequestDoesntKeepTheGameOpen()
    {
        var address = new Uri(Server.Address);
        using var caller = new System.Net.Sockets.TcpClient(address.Host, address.Port);
        // The header promises 100 bytes and one is sent, so the server is left waiting for 99. The
        // connection stays open until the method ends, so no hang-up by the caller can help the
        // restart along.
        caller.GetStream().Write(System.Text.Encoding.ASCII.GetBytes(
            $"POST {ActionkeyConst.URL_BOOT} HTTP/1.1\r\nHost: {address.Authority}\r\n"
            + "Content-Type: application/x-msgpack\r\nContent-Length: 100\r\n\r\n."));
        Get(EnvConst.GetConfUrl()); // By now the other one is being read.
        var clock = System.Diagnostics.Stopwatch.StartNew();
        RestartServer();
        Assert.InRange(clock.Elapsed.TotalSeconds, 0, 10);
    }

    [Fact]
    public void TheNextConnectionWaitsWhenThereAreTooMany()
    {
        var address = new Uri(Server.Address);
        // More than the system lets wait for their turn would be refused.
        var idle = Enumerable.Range(0, LimitedConnections.Most + 10)
            .Select(_ => new System.Net.Sockets.TcpClient(address.Host, address.Port)).ToList();
        using var request = new HttpRequest(EnvConst.GetConfUrl());
        request.Send();
        Thread.Sleep(500);
        // Waiting isn't failing: after half a second the request is still open, and it ends with
        // 200 once the idle callers have hung up.
        Assert.False(request.IsDone);
        idle.ForEach(static caller => caller.Dispose());
        Until(() => request.IsDone);
        Assert.Equal(200, request.Status);
    }

    [Fact]
    public void NamesCanBeSeenAndGreetingsAreOneLine()
    {
        SignUp();
        foreach (var name in (string[])["Zoë", "می\u200cخواهم", "क्षमा", "𠮷田", "ユイ☺\ufe0f"])
            Send(new UserProfileUpdateRequest(name, 0, name));
        // The message gives the first UTF-16 unit in hex, since several of these names would show
        // as nothing in a report: U+200B is printed as 200b.
        foreach (var name in (string[])
                 ["\u200b", "\u200d", "\u2800", "\u3000", "\u3164", "a\u202eb", "a\nb", "a👧🏽", "❤"])
            Assert.False(TrySend(new UserProfileUpdateRequest("", 0, name)), $"{(int)name[0]:x4}");
        Assert.False(TrySend(new UserProfileUpdateRequest("a\nb", 0, "a")));
    }

    [Fact]
    public void ANameThatWasOnceAllowedMayStay()
    {
        const string Old = "ユイ🌟";
        SignUp();
        Server.Dispose();
        var file = Path.Combine(PlayerFolder, $"{Store.UserInfo.UserID}.player");
        var player = new Vantrel.Server.Players.Player(File.ReadAllBytes(file));
        player.Account.Value.HandleName = Old;
        File.WriteAllBytes(file, player.FindChanges().File!);
        RestartServer();
        SignOn();
        // The name comes back unchanged beside a new greeting and passes. One more star makes it a
        // different name, which is judged afresh and refused.
        Send(new UserProfileUpdateRequest("またね", 0, Old));
        Assert.Equal((Old, "またね"), (Store.UserInfo.HandleName, Store.UserTeamInfo.IntroMsg));
        Assert.False(TrySend(new UserProfileUpdateRequest("", 0, Old + "🌟")));
    }

    [Fact]
    public void PlayersLastFromRunToRunAndKeepApart()
    {
        SignUp("ヒカリ");
        var first = Store.UserInfo.UserID;
        Send(new UserProfileUpdateRequest("またね", 0, "アカリ"));
        ForgetPlayer("second device");
        SignUp("コダマ");
        Assert.NotEqual(first, Store.UserInfo.UserID);
        RestartServer();
        SignOn();
        Assert.Equal("コダマ", Store.UserInfo.HandleName);

        Store.UserInfo.UserID = first;
        Send(new BootRequest());
        Send(new InitializeRequest());
        // Claiming another player's ID isn't refused at once: the sign-on is answered, with
        // NotSupport as its status, and the request after it fails.
        Assert.Equal(UserInfo.LoginStatusTypes.NotSupport, Store.UserInfo.LoginStatus);
        Assert.False(TrySend(new GetUserInfoRequest()));

        ForgetPlayer("");
        Store.UserInfo.UserID = first;
        SignOn();
        Assert.Equal(("アカリ", "またね"), (Store.UserInfo.HandleName, Store.UserTeamInfo.IntroMsg));
    }

    [Fact]
    public void AnAccountMovesToAnotherDeviceWithItsPassword()
    {
        const string password = "20250401";
        SignUp("ヒカリ");
        Send(new DeviceIssueRequest(password));
        var owner = Store.UserInfo.UserID;
        var id = Store.UserInfo.RegisterID;
        Assert.NotEmpty(Store.UserInfo.RegisterPass);
        Assert.DoesNotContain(password, Store.UserInfo.RegisterPass);
        var oldKey = Store.SignalKey;

        ForgetPlayer("new device");
        Send(new BootRequest());
        Assert.False(TrySend(new DeviceCheckRequest(id, "12345678", "new device")));
        Send(new DeviceCheckRequest(id, password, "new device"));
        Assert.Equal("ヒカリ", Store.OpeDevice.HandleName);
        Send(new DeviceRegisterRequest(id, password, "new device"));
        Assert.Equal(owner, Store.UserInfo.UserID);
        var newKey = Store.SignalKey;
        Store.SignalKey = oldKey;
        Assert.False(TrySend(new DeviceIssueRequest("87654321")));
        Store.SignalKey = newKey;

        // The new device was switched off before it could sign on.
        Send(new BootRequest());
        Send(new DeviceRegisterRequest(id, password, "new device"));
        SignOn();
        // The password served the same device twice while it had not signed on yet; after the
        // sign-on it is used up.
        Assert.False(TrySend(new DeviceCheckRequest(id, password, "new device")));

        ForgetPlayer("");
        Store.UserInfo.UserID = owner;
        Send(new BootRequest());
        Send(new InitializeRequest());
        Assert.Equal(UserInfo.LoginStatusTypes.NotSupport, Store.UserInfo.LoginStatus);
    }
}
