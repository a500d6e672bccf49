/*
 * Gives each test a GameServer with its own temporary player folder and joins the game's static
 * managers to it. The constructor clears those managers, starts the server and calls Connect,
 * which loads the configuration and renews the ConnectManager. Send and TrySend go through the
 * game's ServerCall, while Post and Get make plain HTTP requests. They wait in Until, which steps
 * frames until the answer is there.
 */
using Vantrel.Platform;
using Vantrel.Server;

namespace Vantrel.Tests;

/// <summary>The server with the world's rules, and the game's own side of the connection.</summary>
public abstract class ServerTest : EngineTest
{
    /// <summary>
    /// RestartServer hands the same folder to the next server; only Dispose deletes it.
    /// </summary>
    readonly string players = Directory.CreateTempSubdirectory("players").FullName;

    private protected readonly TestHost Host = new();

    protected ServerTest()
    {
        // These are static and may hold what an earlier test left, so they go before anything
        // connects.
        MasterManager.Destroy();
        DataManager.Destroy();
        ResponseMessage.Destroy();
        Machine.Http.Answer = FakeHttp.Fetch;
        ConnectHost.Current = Host;
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        // The fixed seed lets the dice fall the same way in each run.
        Server = new GameServer(TestWorld.Folder, players, clock: Machine.Clock, dice: new(1));
        Connect();
    }

    protected GameServer Server { get; private set; }

    protected string PlayerFolder => players;

    protected static DataManager Store => DataManager.Instance;

    public override void Dispose()
    {
        // From user to used: the connection, the server, then the folder the server works in.
        ConnectManager.Destroy();
        Server.Dispose();
        Directory.Delete(players, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Folder and clock stay, but the dice begin again at seed 1. Connect has to follow, as it
    /// takes the address from the new server.
    /// </summary>
    protected void RestartServer(bool debugCommands = false, string? world = null)
    {
        Server.Dispose();
        Server = new GameServer(world ?? TestWorld.Folder, players, 0, Machine.Clock, debugCommands, new Random(1));
        Connect();
    }

    /// <summary>As the game starts on another device, or after its data were deleted.</summary>
    protected static void ForgetPlayer(string device)
    {
        // Must come first, since the ID belongs to the instance that follows the destroyed one.
        DataManager.Destroy();
        Store.UserInfo.DeviceID = device;
    }

    protected void Send(BaseRequest request) => Assert.True(TrySend(request), ResponseMessage.Instance.Message);

    /// <summary>False when the server sent a message in place of data.</summary>
    protected bool TrySend(BaseRequest request) => TrySend(() => ServerCall.SendAlone(request));

    /// <summary>
    /// Ends when the call is done or when the host is told to reboot or change scene, and presses
    /// any waiting button on the way.
    /// </summary>
    protected bool TrySend(Func<ServerCall> send)
    {
        // An old "reboot" in the list would end the wait at once.
        Host.Calls.Clear();
        var call = send();
        Until(() =>
        {
            if (Host.Pressed is { } close)
            {
                // Cleared before the call, so that a callback set by close itself isn't lost.
                Host.Pressed = null;
                close();
            }
            return HasLeftScreen() || call.IsDone;
        });
        // The next request then starts on a fresh ConnectManager.
        if (HasLeftScreen()) Reconnect();
        return call.Succeeded;

        bool HasLeftScreen() => Host.Calls.Exists(static call => call == "reboot" || call.StartsWith("scene"));
    }

    /// <summary>
    /// Needs a store without a valid user. The name is set before CreateUserRequest is built.
    /// </summary>
    protected void SignUp(string name = "テスト")
    {
        Send(new BootRequest());
        Send(new InitializeRequest());
        Assert.False(Store.UserInfo.IsValid());
        Store.UserInfo.HandleName = name;
        Send(new CreateUserRequest());
        Send(new GetUserInfoRequest());
    }

    /// <summary>As the game does it when it comes back later.</summary>
    protected void SignOn()
    {
        Send(new BootRequest());
        Send(new InitializeRequest());
        Send(new GetUserInfoRequest());
    }

    /// <summary>Sends bytes in place of a request.</summary>
    protected byte[] Post(string path, byte[] body)
    {
        // The path brings its own slash, so one at the address's end is dropped.
        using var request = new HttpRequest(Server.Address.TrimEnd('/') + path, body);
        request.Headers["Content-Type"] = "application/x-msgpack";
        request.Send();
        Until(() => request.IsDone);
        Assert.Equal(200, request.Status);
        return request.Data;
    }

    protected static byte[] Get(string url, int status = 200, string? token = null)
    {
        using var request = new HttpRequest(url);
        if (token is not null) request.Headers["Token"] = token;
        request.Send();
        Until(() => request.IsDone);
        Assert.Equal(status, request.Status);
        return request.Data;
    }

    /// <summary>Runs frames until something is so. The game's clock doesn't move meanwhile.</summary>
    protected static void Until(Func<bool> reached) => new Player(static () => Step(seconds: 0)).Until(reached);

    void Connect()
    {
        EnvConst.ResourceHost = Server.Address;
        Host.ConstConfig =
            new ConstConfig(EnvConst.DecodeData(System.Text.Encoding.ASCII.GetString(Get(EnvConst.GetConfUrl()))));
        Host.ConstConfig.Apply(Host.ConstConfig.DefaultServerName);
        Reconnect();
    }

    /// <summary>
    /// A step after each change gives the old manager and the new one frames of their own.
    /// </summary>
    static void Reconnect()
    {
        ConnectManager.Destroy();
        Step();
        ConnectManager.Create();
        Step();
    }
}
