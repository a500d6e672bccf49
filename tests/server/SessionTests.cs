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
        File.WriteAllText(own, "damaged");
        RestartServer();
        Assert.Equal(3, Errors.RemoveAll(static error => error.Contains(".player")));

        Send(new BootRequest());
        Assert.False(TrySend(new InitializeRequest()));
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
        var (owner, id) = (Store.UserInfo.UserID, Store.UserInfo.RegisterID);
        Assert.NotEmpty(Store.UserInfo.RegisterPass);
        Assert.DoesNotContain(password, Store.UserInfo.RegisterPass);

        ForgetPlayer("new device");
        Send(new BootRequest());
        Assert.False(TrySend(new DeviceCheckRequest(id, "12345678", "new device")));
        Send(new DeviceCheckRequest(id, password, "new device"));
        Assert.Equal("ヒカリ", Store.OpeDevice.HandleName);
        Send(new DeviceRegisterRequest(id, password, "new device"));
        Assert.Equal(owner, Store.UserInfo.UserID);
        SignOn();
        Assert.False(TrySend(new DeviceCheckRequest(id, password, "new device")));

        ForgetPlayer("");
        Store.UserInfo.UserID = owner;
        Send(new BootRequest());
        Send(new InitializeRequest());
        Assert.Equal(UserInfo.LoginStatusTypes.NotSupport, Store.UserInfo.LoginStatus);
    }
}
