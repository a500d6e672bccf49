/*
 * Runs the connection manager against a real HTTP server on loopback while the tests drive the
 * game's frames by hand. A test queues answers on the server, starts requests as coroutines, then
 * steps frames and presses box buttons until the manager is idle. The outcome is read from `done`,
 * from the boxes and calls that the host recorded, and from the requests that the server kept.
 * Answers must be queued before the request that takes them arrives, because the server takes the
 * next one as soon as it has read a request.
 */
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public class ConnectManagerTests : NetTest
{
    /// <summary>Between a message and the code.</summary>
    const string Gap = "<line-height=30%><br><line-height=55%><size=70%><br>";

    /// <summary>
    /// Real time, not game time: a wait that never ends fails the test instead of hanging it.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    readonly LoopbackServer server = new();
    readonly ConnectManager manager;
    /// <summary>
    /// One entry per ended call, in the order in which the coroutines resumed: the request's type,
    /// then the store's signal key on success or the message command on failure.
    /// </summary>
    readonly List<string> done = [];

    /// <summary>
    /// The timing tests count on the two numbers here: a timeout of 3 and a pause of 1 before a
    /// request is sent again, both in seconds of game time.
    /// </summary>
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

    /// <summary>
    /// Each call is made right here, in the order of the arguments, and gets a coroutine of its own
    /// that waits for it. No coroutine waits for another, so sending one by one is left to the
    /// manager.
    /// </summary>
    void Queue(params BaseRequest[] requests)
    {
        foreach (var request in requests)
        {
            manager.StartRoutine(Note(request.GetType().Name, ServerCall.SendAlone(request)));
        }

        System.Collections.IEnumerator Note(string name, ServerCall call)
        {
            yield return call;
            // The key is read when the coroutine resumes. "BootRequest a" followed by
            // "InitializeRequest b" therefore also shows that the first caller went on before the
            // second reply reached the store.
            done.Add($"{name} {(call.Succeeded ? Store.SignalKey : call.Command)}");
        }
    }

    /// <summary>Time in which the game runs.</summary>
    static void Pass(float seconds)
    {
        // Cuts the time into frames of at most 0.1 s, so 2.5 s become 25 frames. Repeated
        // subtraction of floats seldom ends at exactly zero, so a rest of up to 0.001 s is
        // dropped.
        for (; seconds > 0.001f; seconds -= 0.1f) Step(seconds: Math.Min(seconds, 0.1f));
    }

    /// <summary>Runs frames until something is so. The game's clock doesn't move meanwhile.</summary>
    static void Until(Func<bool> reached)
    {
        var end = DateTime.UtcNow + patience;
        while (!reached())
        {
            Assert.True(DateTime.UtcNow < end, "It didn't happen.");
            // The server answers in real time on its own thread. Frames of zero seconds let the
            // manager take in what arrived without using up its timeout or its pause.
            Step(seconds: 0);
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// An open box is known by the handler that it leaves in Host.Pressed. Press takes that handler
    /// away, so the next wait needs a new box.
    /// </summary>
    void UntilBox() => Until(() => Host.Pressed is not null);

    void Press()
    {
        var pressed = Host.Pressed!;
        // Cleared before the handler runs, because the handler may open another box, whose own
        // handler must not be wiped out.
        Host.Pressed = null;
        pressed();
    }

    /// <summary>
    /// A good reply that hands out a signal key. The store keeps the key and the next request
    /// carries it, which makes the order of replies visible.
    /// </summary>
    static byte[] Key(string key) => Reply((Codes.T_SIGNAL_KEY, new([Codes.P_KEY], [key])));

    [Fact]
    public void RequestsGoOutOneByOneAndSeeWhatCameBefore()
    {
        server.Then(Key("a")).Then(Key("b"));

        Queue(new BootRequest(), new InitializeRequest());
        Until(() => !ConnectManager.IsAtWork);
        // Gives the coroutines frames in which to resume after their calls and fill `done`.
        Step(2);

        Assert.Equal(["BootRequest a", "InitializeRequest b"], done);
        Assert.Equal(["/aQJ1fA9S.php", "/9MkJHd1t.php"], server.Requests.Select(r => r.Path));
        // The second request carries the key from the first reply, so its body was built after
        // that reply and not when it was queued.
        var second = EnvelopeCodec.DecodeBody(EnvelopeCodec.DecodeEnvelope(server.Requests[1].Body).T_BODY!.P_KEY);
        Assert.Equal("a", second[Codes.T_SIGNAL_KEY].GetValue(0, Codes.P_KEY));
        Assert.Equal(["connecting", "connected"], Host.Calls);
    }

    /// <summary>
    /// Faults of the transfer itself: an error status, a redirect, a connection closed without a
    /// word, and a body 5 bytes shorter than announced. Two of them carry a readable body with the
    /// key "wrong", which would turn up in the store if the fault were overlooked.
    /// </summary>
    public static TheoryData<string, LoopbackServer.Answer> Failures => new()
    {
        { "an error", stream => LoopbackServer.Write(stream, Key("wrong"), Key("wrong").Length, "500 Oops") },
        { "a redirect", stream => LoopbackServer.Write(stream, [], 0, "307 Moved\r\nLocation: http://127.0.0.1:1/") },
        { "nothing", stream => { } },
        { "a cut connection", stream => LoopbackServer.Write(stream, Key("wrong"), Key("wrong").Length + 5) },
    };

    [Theory, MemberData(nameof(Failures), DisableDiscoveryEnumeration = true)]
    public void AFailedTransferIsSentAgainAsItWas(string fault, LoopbackServer.Answer answer)
    {
        server.Then(answer).Then(Key("a")).Then(Key("b"));

        Queue(new BootRequest(), new InitializeRequest());
        UntilBox();

        // The one box, as title, text with error code, button and NoClose. The second request is
        // still waiting and adds no box of its own.
        Assert.True(
            Host.Boxes is [("#20000000", $"#20000002{Gap}[C9999]</size>", "#20000003", false)],
            fault);
        Assert.Null(Store.SignalKey);
        // Changes the store between the two attempts. The equal bodies at the end show that the
        // first bytes are sent again.
        Store.UserInfo.UserID = "changed meanwhile";
        Press();
        // The new attempt waits for the pause of 1 s. After 0 + 0.9 s the server still has one
        // request; another 0.2 s makes 1.1 s and lets the second go.
        Step(seconds: 0);
        Step(seconds: 0.9f);
        Assert.True(ConnectManager.IsAwaited);
        Assert.Single(server.Requests);
        Step(seconds: 0.2f);
        Until(() => !ConnectManager.IsAtWork);
        Step(2);
        Assert.Equal(["BootRequest a", "InitializeRequest b"], done);
        Assert.Equal(server.Requests[0].Body, server.Requests[1].Body);
    }

    [Fact]
    public void ThePlayerWaitsForNoSilentCallButForOneBehindIt()
    {
        // Holds back the first reply on the server's thread until the test sets it, so that the
        // silent call stays under way while the test looks at it.
        using var answered = new ManualResetEventSlim();
        server.Then(stream =>
        {
            answered.Wait();
            LoopbackServer.Write(stream, Key("a"), Key("a").Length);
        }).Then(Key("b"));

        ServerCall.SendAlone(new BootRequest(), WaitingSign.None);
        Until(() => server.Requests.Count > 0);
        Assert.True(ConnectManager.IsAtWork && !ConnectManager.IsAwaited);
        Assert.Empty(Host.Calls);

        // An ordinary request now queues behind the silent one. From here on the player does wait,
        // so the sign appears although the silent call is still the one on the line.
        Queue(new InitializeRequest());
        Step(2, seconds: 0);
        Assert.True(ConnectManager.IsAwaited);
        Assert.Equal(["connecting"], Host.Calls);
        answered.Set();
        Until(() => !ConnectManager.IsAtWork);
        Step(2);
        // The boot call wasn't started through Queue, so it leaves no entry.
        Assert.Equal(["InitializeRequest b"], done);
    }

    [Fact]
    public void ATransferThatStandsStillIsGivenUp()
    {
        // The server reads the request and then says nothing, so no byte resets the timeout.
        server.Then(server.Sleep);

        Queue(new InitializeRequest());
        Until(() => server.Requests.Count > 0);
        // A window that was away for an hour has heard nothing meanwhile.
        Step(seconds: 3600);
        // The long frame isn't held against the transfer: after it, 3.7 s in short frames still
        // bring no box, and 0.4 s more, 4.1 s in all, do.
        Pass(3.7f);
        Assert.Empty(Host.Boxes);

        Pass(0.4f);
        Assert.Contains("C0101", Assert.Single(Host.Boxes).Text);
    }

    /// <summary>
    /// The timeout measures silence, not the whole duration. Four bytes that come 2.5 s apart take
    /// 10 s together, far more than the limit, and the request still succeeds.
    /// </summary>
    [Fact]
    public void ASlowReplyMayTakeItsTime()
    {
        var watch = new WatchedHttp();
        HttpRequest.Carrier = watch;
        var reply = Key("a");
        using var next = new SemaphoreSlim(0);
        server.Then(stream =>
        {
            // Announces the full length but sends the head alone. The first four bytes then leave
            // one by one, each when the test releases the semaphore, and the rest follows at once.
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
            Pass(2.5f);
            next.Release();
            // Waits until the client has the byte before game time moves on. Otherwise two spells
            // of 2.5 s could add up to 5 s of silence and end the transfer.
            Until(() => watch.Request!.ReceivedBytes >= i);
        }
        Until(() => !ConnectManager.IsAtWork);
        Step(2);

        Assert.Equal(["BootRequest a"], done);
    }

    /// <summary>
    /// Sends through the system's HTTP and keeps hold of the request, whose count of received bytes
    /// the test needs.
    /// </summary>
    sealed class WatchedHttp : IHttp
    {
        public HttpRequest? Request { get; private set; }

        public Task<HttpReply> Send(HttpRequest request, CancellationToken aborted)
        {
            Request = request;
            return new SystemHttp().Send(request, aborted);
        }
    }

    /// <summary>
    /// These replies arrive whole, with the right length, so the transfer succeeds and only the
    /// reading fails.
    /// </summary>
    public static TheoryData<string, byte[]> Garbage => new()
    {
        { "garbage", "<html>"u8.ToArray() },
        { "half a message", Key("wrong")[..^3] },
    };

    /// <summary>
    /// Unlike a failed transfer, the first unreadable reply opens no box: the manager sends the
    /// same bytes again by itself.
    /// </summary>
    [Theory, MemberData(nameof(Garbage), DisableDiscoveryEnumeration = true)]
    public void AnUnreadableReplyIsAskedForOnceMore(string fault, byte[] reply)
    {
        server.Then(reply).Then(Key("a"));

        Queue(new BootRequest());
        Until(() => !ConnectManager.IsAtWork);
        Step(2);

        Assert.True(done is ["BootRequest a"] && Host.Boxes.Count == 0, fault);
        Assert.Equal(server.Requests[0].Body, server.Requests[1].Body);
    }

    /// <summary>
    /// The second unreadable reply in a row isn't followed by a third attempt. A box opens, and its
    /// button leads to a reboot while the caller's coroutine is left waiting.
    /// </summary>
    [Theory, MemberData(nameof(Garbage), DisableDiscoveryEnumeration = true)]
    public void AfterTwoUnreadableRepliesOnlyTheTitleIsLeft(string fault, byte[] reply)
    {
        server.Then(reply).Then(reply);

        Queue(new BootRequest());
        UntilBox();
        Press();

        Assert.True(Store.SignalKey is null && done.Count == 0, fault);
        Assert.Contains("#20000001", Host.Boxes[0].Text);
        Assert.Equal("reboot", Host.Calls[^1]);
    }

    /// <summary>
    /// Each case gives the server's command, the host call it must lead to, and the button's label.
    /// CMD_RETURN, for example, shows 戻る and calls nothing, while CMD_HOME shows OK and goes to the
    /// Home scene.
    /// </summary>
    [Theory]
    [InlineData(MSG_CMD.CMD_NONE, "", "OK")]
    [InlineData(MSG_CMD.CMD_MESSAGE, "scene Home", "OK")]
    [InlineData(MSG_CMD.CMD_RETURN, "", "戻る")]
    [InlineData(MSG_CMD.CMD_SHUTDOWN, "reboot", "OK")]
    [InlineData(MSG_CMD.CMD_HOME, "scene Home", "OK")]
    [InlineData(MSG_CMD.CMD_TITLE, "reboot", "OK")]
    public void AMessageEndsTheRunAndItsCommandIsCarriedOut(MSG_CMD command, string effect, string button)
    {
        server.Then(Message(MSG_TYPE.TYPE_MAINTENANCE, command, "E42"));

        Queue(new BootRequest(), new InitializeRequest());
        UntilBox();
        Assert.True(ConnectManager.IsAwaited);
        Host.Calls.Clear();
        Press();
        Step(3);
        // A scene change or reboot keeps the manager at work until OnSceneChanged reports the new
        // scene. Without such an effect it is idle already.
        Assert.Equal(effect.Length > 0, ConnectManager.IsAtWork);
        ConnectManager.OnSceneChanged();
        Step(2);

        // The queued second request ends with the first and is never sent: its call has CMD_NONE,
        // and the server saw one request.
        Assert.Equal([$"BootRequest {command}", "InitializeRequest CMD_NONE"], done);
        Assert.Single(server.Requests);
        Assert.Equal([("メンテナンス", $"text{Gap}[E42]</size>", button, false)], Host.Boxes);
        Assert.Equal(effect, string.Join(",", Host.Calls.Where(call => call != "connected")));
    }

    /// <summary>
    /// After the redirect the box stays open and the manager stays at work, so the game can't go on
    /// behind the page.
    /// </summary>
    [Fact]
    public void APageCanTakeTheGamesPlace()
    {
        server.Then(Message(MSG_TYPE.TYPE_MAINTENANCE, MSG_CMD.CMD_REDIRECT));

        Queue(new BootRequest());
        UntilBox();
        Press();
        Step(3);

        Assert.Equal("https://page", Assert.Single(Machine.Pages).OriginalString);
        Assert.True(Assert.Single(Host.Boxes).NoClose && ConnectManager.IsAtWork);
    }

    [Fact]
    public void TheServerCanAskForTheRequestOnceMore()
    {
        server.Then(Message(MSG_TYPE.TYPE_NORM, MSG_CMD.CMD_RETRY)).Then(Key("a"));

        Queue(new BootRequest());
        UntilBox();
        Press();
        // Two frames of 0.1 s are less than the pause of 1 s, so the manager is still waiting; the
        // next full second completes it.
        Step(2, seconds: 0.1f);
        Assert.True(ConnectManager.IsAwaited);
        Step(seconds: 1);
        Until(() => !ConnectManager.IsAtWork);
        Step(2);

        Assert.Equal(["BootRequest a"], done);
        Assert.Equal(server.Requests[0].Body, server.Requests[1].Body);
    }

    /// <summary>
    /// With type 0 neither the server's text nor its command counts. CMD_RETURN has no effect in a
    /// maintenance message, but here the box shows a text of the game's own and leads to a reboot.
    /// </summary>
    [Fact]
    public void AMessageOfNoKnownKindLeadsToTheTitle()
    {
        server.Then(Message(0, MSG_CMD.CMD_RETURN));

        Queue(new BootRequest());
        UntilBox();
        Press();

        Step();
        Assert.Equal([("#20000000", "#20000001", "OK", false)], Host.Boxes);
        Assert.Equal("reboot", Host.Calls[^1]);
    }

    /// <summary>
    /// The same CMD_MESSAGE has different ways out. With a boot request, AreaMap is loaded again,
    /// Battle stays as it is and BattleResult goes Home. A mail request or a running tutorial means
    /// a reboot, as BattleResult shows: Home without mail, reboot with it.
    /// </summary>
    [Theory]
    [InlineData(SceneTypes.AreaMap, false, false, "scene AreaMap")]
    [InlineData(SceneTypes.Battle, false, false, "")]
    [InlineData(SceneTypes.BattleResult, false, false, "scene Home")]
    [InlineData(SceneTypes.MailList, true, false, "reboot")]
    [InlineData(SceneTypes.BattleResult, true, false, "reboot")]
    [InlineData(SceneTypes.Gacha, false, true, "reboot")]
    public void TheWayOutDependsOnSceneAndRequest(SceneTypes scene, bool isMail, bool tutorial, string effect)
    {
        Host.CurrentSceneType = scene;
        Host.IsRunningTutorial = tutorial;
        server.Then(Message(MSG_TYPE.TYPE_ASSUME_ERR, MSG_CMD.CMD_MESSAGE)).Then(Key("a"));

        Queue(isMail ? new MailReceiveRequest("3", null) : new BootRequest());
        UntilBox();
        Host.Calls.Clear();
        Press();
        Step(3);

        Assert.Equal(effect, string.Join(",", Host.Calls.Where(call => call is not ("connected" or "connecting"))));
        // The screen that asked doesn't go on before another one takes its place.
        Assert.Equal(effect == "", done.Count == 1);
        // Frees the manager after a scene change. The request that follows must succeed, which
        // shows that the refused run left nothing behind to block it.
        ConnectManager.OnSceneChanged();
        Queue(new BootRequest());
        Until(() => !ConnectManager.IsAtWork);
        Step(2);
        Assert.Equal("BootRequest a", done[^1]);
    }

    [Fact]
    public void ItemsWithoutRoomAreToldBeforeTheScreenGoesOn()
    {
        // The entry stays in the store during both requests. The gacha request ends without a box
        // in spite of it; the boot request after it brings one up.
        Store.ItemOverflowInfoList.Add(new());
        server.Then(Key("a")).Then(Key("b"));

        Queue(new GachaExeRequest(1, 1, ""));
        Until(() => !ConnectManager.IsAtWork);
        Step(2);
        Assert.Equal(["GachaExeRequest a"], done);

        Queue(new BootRequest());
        UntilBox();
        Step(3);
        // The second reply is in, but its caller is held until the box is pressed, so `done` still
        // has the gacha entry alone.
        Assert.Single(done);
        Store.ItemOverflowInfoList.Clear();
        Press();
        Until(() => !ConnectManager.IsAtWork);
        Step(2);
        Assert.Equal("BootRequest b", done[^1]);
    }
}
