using Vantrel.Server;

namespace Vantrel.Tests;

/// <summary>
/// The game at its start, with a server of its own and no window. Clocks, dice and replies go with the frames, so the
/// same taps lead to the same end on any machine and any day.
/// </summary>
public sealed class WholeGame : IDisposable
{
    readonly string world;
    readonly GameServer server;

    /// <param name="world">The folder of the built world.</param>
    /// <param name="clock">The server's, where it isn't the machine's.</param>
    /// <param name="download">The game has yet to fetch its archives.</param>
    public WholeGame(string world, FakeMachine machine, TimeProvider? clock = null, int seed = 1,
        bool lessons = false, bool download = false)
    {
        this.world = world;
        machine.Http.Answer = FakeHttp.Fetch;
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        server = new GameServer(world, PlayerFolder, 0, clock ?? machine.Clock, debugCommands: true, new Random(seed),
            lessons);
        EnvConst.ResourceHost = server.Address;
        if (!download) KeptArchives.Place(world);
        Start();
    }

    public string PlayerFolder { get; } = Directory.CreateTempSubdirectory("players").FullName;

    /// <summary>Drops what outlives the engine, so that another game can start in this process.</summary>
    public static void End()
    {
        if (AppManager.Instance != null) AppManager.Instance.Clear();
        AppManager.Destroy();
        MasterManager.Destroy();
        MasterUtil.ClearCache();
        DataManager.Destroy();
    }

    /// <summary>As when the window is closed and the program started again.</summary>
    public void Restart(Action step)
    {
        Engine.Quit();
        while (Engine.IsFinishing) step();
        Kill();
    }

    /// <summary>As when the machine stops and is started again: nothing is saved on the way.</summary>
    public void Kill()
    {
        End();
        Engine.Start();
        Start();
    }

    public void Dispose()
    {
        End();
        server.Dispose();
        Directory.Delete(PlayerFolder, recursive: true);
    }

    void Start()
    {
        GameLayers.Define();
        BuiltIn.Source = Archives.TryOpen(Path.Combine(world, "builtin"));
        Scenes.Load("Splash");
    }
}
