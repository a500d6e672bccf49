using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class ConnectManagerTests : NetTest
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    readonly LoopbackServer server = new();
    readonly ConnectManager manager;
    readonly List<string> done = [];

    public ConnectManagerTests()
    {
        Host.ConstConfig = new($$"""
            { "Servers": [{ "Name": "Default", "AppURI": "{{server.Url}}", "WebApiTimeout": 3, "WebApiTimeoutInterval": 1 }] }
            """);
        HttpRequest.Carrier = new SystemHttp();
        manager = ConnectManager.Create();
        Step();
    }

    public override void Dispose()
    {
        ConnectManager.Destroy();
        server.Dispose();
        base.Dispose();
    }

    void Queue(params BaseRequest[] requests)
    {
        foreach (var request in requests)
        {
            var name = request.GetType().Name;
            manager.AddRequest(request, () => done.Add($"{name} {Store.SignalKey}"),
                command => done.Add($"{name} {command}"));
        }
        manager.ConnectStart(true, false);
    }

    /// <summary>Runs frames until something is so. The game's clock doesn't move meanwhile.</summary>
    static void Until(Func<bool> reached)
    {
        var end = DateTime.UtcNow + patience;
        while (!reached())
        {
            Assert.True(DateTime.UtcNow < end, "It didn't happen.");
            Step(seconds: 0);
            Thread.Sleep(1);
        }
    }

    void UntilBox() => Until(() => Host.Pressed is not null);

    void Press()
    {
        var pressed = Host.Pressed!;
        Host.Pressed = null;
        pressed();
    }

    static byte[] Key(string key) => Reply((Codes.T_SIGNAL_KEY, new([Codes.P_KEY], [key])));

    [Fact]
    public void Requests_go_out_one_by_one_and_see_what_came_before()
    {
        server.Then(Key("a")).Then(Key("b"));

        Queue(new BootRequest(), new InitializeRequest());
        Until(() => !manager.IsBusy);

        Assert.Equal(["BootRequest a", "InitializeRequest b"], done);
        Assert.Equal(["/aQJ1fA9S.php", "/9MkJHd1t.php"], server.Requests.Select(r => r.Path));
        var second = EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(server.Requests[1].Body).T_BODY!.P_KEY);
        Assert.Equal("a", second[Codes.T_SIGNAL_KEY].GetValue(0, Codes.P_KEY));
        Assert.Equal(["connecting", "connected"], Host.Calls);
    }

    public static TheoryData<string, LoopbackServer.Answer> Failures => new()
    {
        { "an error", stream => LoopbackServer.Write(stream, Key("wrong"), Key("wrong").Length, "500 Oops") },
        { "nothing", stream => { } },
        { "a cut connection", stream => LoopbackServer.Write(stream, Key("wrong"), Key("wrong").Length + 5) },
    };

    [Theory, MemberData(nameof(Failures), DisableDiscoveryEnumeration = true)]
    public void A_failed_transfer_is_sent_again_as_it_was(string fault, LoopbackServer.Answer answer)
    {
        server.Then(answer).Then(Key("a")).Then(Key("b"));

        Queue(new BootRequest(), new InitializeRequest());
        UntilBox();

        Assert.True(
            Host.Boxes is [("#20000000", "#20000002<line-height=55%><size=70%><br>[C9999]</size>", "#20000003", false)],
            fault);
        Assert.Null(Store.SignalKey);
        Store.UserInfo.UserID = "changed meanwhile";
        Press();
        Step(seconds: 0.9f);
        Assert.True(manager.Connecting);
        Assert.Single(server.Requests);
        Step(seconds: 0.2f);
        Until(() => !manager.IsBusy);
        Assert.Equal(["BootRequest a", "InitializeRequest b"], done);
        Assert.Equal(server.Requests[0].Body, server.Requests[1].Body);
    }

    [Fact]
    public void A_transfer_that_stands_still_is_given_up()
    {
        server.Then(server.Sleep);

        Queue(new InitializeRequest());
        Until(() => server.Requests.Count > 0);
        Step(seconds: 3.9f);
        Assert.Empty(Host.Boxes);

        Step(seconds: 0.2f);
        Assert.Contains("C0101", Assert.Single(Host.Boxes).Text);
    }

    [Fact]
    public void A_slow_reply_may_take_its_time()
    {
        var watch = new WatchedHttp();
        HttpRequest.Carrier = watch;
        var reply = Key("a");
        using var next = new SemaphoreSlim(0);
        server.Then(stream =>
        {
            LoopbackServer.Write(stream, [], reply.Length);
            foreach (var b in reply[..4])
            {
                next.Wait();
                stream.WriteByte(b);
            }
            stream.Write(reply.AsSpan(4));
        });

        Queue(new BootRequest());
        Until(() => server.Requests.Count > 0);
        for (var i = 1; i <= 4; i++)
        {
            Step(seconds: 2.5f);
            next.Release();
            Until(() => watch.Request!.ReceivedBytes >= i);
        }
        Until(() => !manager.IsBusy);

        Assert.Equal(["BootRequest a"], done);
    }

    sealed class WatchedHttp : IHttp
    {
        public HttpRequest? Request { get; private set; }

        public Task<HttpReply> Send(HttpRequest request, CancellationToken aborted) =>
            new SystemHttp().Send(Request = request, aborted);
    }

    public static TheoryData<string, byte[]> Garbage => new()
    {
        { "garbage", "<html>"u8.ToArray() },
        { "half a message", Key("wrong")[..^3] },
    };

    [Theory, MemberData(nameof(Garbage), DisableDiscoveryEnumeration = true)]
    public void After_an_unreadable_reply_only_the_title_is_left(string fault, byte[] reply)
    {
        server.Then(reply);

        Queue(new BootRequest());
        UntilBox();
        Press();

        Assert.True(Store.SignalKey is null && done.Count == 0, fault);
        Assert.Contains("#20000001", Host.Boxes[0].Text);
        Assert.Equal("reboot", Host.Calls[^1]);
    }

    [Theory]
    [InlineData(MSG_CMD.CMD_NONE, "", "OK")]
    [InlineData(MSG_CMD.CMD_MESSAGE, "scene Home", "OK")]
    [InlineData(MSG_CMD.CMD_RETURN, "", "戻る")]
    [InlineData(MSG_CMD.CMD_REDIRECT, "open https://page", "OK")]
    [InlineData(MSG_CMD.CMD_SHUTDOWN, "reboot", "OK")]
    [InlineData(MSG_CMD.CMD_HOME, "scene Home", "OK")]
    [InlineData(MSG_CMD.CMD_TITLE, "reboot", "OK")]
    public void A_message_ends_the_run_and_its_command_is_carried_out(MSG_CMD command, string effect, string button)
    {
        server.Then(Message(MSG_TYPE.TYPE_MAINTENANCE, command, "E42"));

        Queue(new BootRequest(), new InitializeRequest());
        UntilBox();
        Assert.True(manager.Connecting);
        Host.Calls.Clear();
        Press();
        Until(() => !manager.IsBusy);

        Assert.Equal([$"BootRequest {command}"], done);
        Assert.Single(server.Requests);
        Assert.Equal(
            [("メンテナンス", "text<line-height=55%><size=70%><br>[E42]</size>", button, command == MSG_CMD.CMD_REDIRECT)],
            Host.Boxes);
        Assert.Equal(effect,
            string.Join(",",
                [.. Host.Calls.Where(call => call != "connected"),
                    .. Machine.Pages.Select(page => $"open {page.OriginalString}")]));
    }

    [Fact]
    public void The_server_can_ask_for_the_request_once_more()
    {
        server.Then(Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_RETRY)).Then(Key("a"));

        Queue(new BootRequest());
        UntilBox();
        Press();
        Step(2, seconds: 0.1f);
        Assert.True(manager.Connecting);
        Step(seconds: 1);
        Until(() => !manager.IsBusy);

        Assert.Equal(["BootRequest a"], done);
        Assert.Equal(server.Requests[0].Body, server.Requests[1].Body);
    }

    [Fact]
    public void A_message_of_no_known_kind_leads_to_the_title()
    {
        server.Then(Message(0, MSG_CMD.CMD_RETURN));

        Queue(new BootRequest());
        UntilBox();
        Press();

        Assert.Equal([("#20000000", "#20000001", "OK", false)], Host.Boxes);
        Assert.Equal("reboot", Host.Calls[^1]);
    }

    sealed class GachaExeRequest() : BaseRequest("", "", "/hRnKk61J.php")
    {
        protected override void CreateBody() { }
    }

    sealed class MailReceiveRequest() : BaseRequest("", "", "/Hsa51jrt.php")
    {
        protected override void CreateBody() { }
    }

    [Theory]
    [InlineData(SceneTypes.AreaMap, "Boot", false, "scene AreaMap", false)]
    [InlineData(SceneTypes.Battle, "Boot", false, "", false)]
    [InlineData(SceneTypes.BattleResult, "Boot", false, "scene Home", true)]
    [InlineData(SceneTypes.Gacha, "Gacha", false, "scene Gacha", true)]
    [InlineData(SceneTypes.MailList, "Mail", false, "reboot", true)]
    [InlineData(SceneTypes.Gacha, "Gacha", true, "reboot", false)]
    public void The_way_out_depends_on_scene_and_request(SceneTypes scene, string request, bool tutorial, string effect,
        bool waits)
    {
        (Host.CurrentSceneType, Host.IsRunningTutorial) = (scene, tutorial);
        server.Then(Message(MSG_TYPE.TYPE_ASSUME_ERR, MSG_CMD.CMD_MESSAGE)).Then(Key("a"));

        Queue(request switch
        {
            "Gacha" => new GachaExeRequest(),
            "Mail" => new MailReceiveRequest(),
            _ => new BootRequest(),
        });
        UntilBox();
        Host.Calls.Clear();
        Press();
        Until(() => done.Count > 0);
        Step(3);

        Assert.Equal(effect, string.Join(",", Host.Calls.Where(call => call != "connected")));
        Assert.Equal(waits, manager.Connecting);
        Queue(new BootRequest());
        Until(() => !manager.IsBusy);
        Assert.Equal("BootRequest a", done[^1]);
    }

    [Fact]
    public void Items_without_room_are_told_before_the_screen_goes_on()
    {
        Store.ItemOverflowInfoList.Add(new());
        server.Then(Key("a")).Then(Key("b"));

        Queue(new GachaExeRequest());
        Until(() => !manager.IsBusy);
        Assert.Equal(["GachaExeRequest a"], done);

        Queue(new BootRequest());
        UntilBox();
        Step(3);
        Assert.Single(done);
        Store.ItemOverflowInfoList.Clear();
        Press();
        Until(() => !manager.IsBusy);
        Assert.Equal("BootRequest b", done[^1]);
    }

    [Fact]
    public void A_request_made_in_an_error_callback_is_not_lost()
    {
        server.Then(Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_RETURN)).Then(Key("a"));

        manager.AddRequest(new BootRequest(), null, _ => Queue(new BootRequest()));
        manager.ConnectStart(false, false);
        UntilBox();
        Press();
        Until(() => done.Count > 0);

        Assert.Equal(["BootRequest a"], done);
    }
}
