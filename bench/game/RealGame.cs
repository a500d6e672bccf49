using System.Diagnostics;
using System.Security.Cryptography;
using Vantrel.Platform;
using Vantrel.Server;
using Vantrel.Tests;
using Vantrel.Window;

namespace Vantrel.Bench;

/// <summary>The whole game in a window of 720 × 1280, with its server and a new player, played by script.</summary>
sealed class RealGame : IDisposable
{
    const int MeasuredFrames = 300;
    static readonly TimeSpan warmUp = TimeSpan.FromSeconds(2);

    readonly string folder = Directory.CreateTempSubdirectory("vantrel").FullName;
    readonly GameWindow window;
    readonly GameServer server;
    float frameTime = 1 / 60f;
    GameLoop? loop;

    public RealGame(bool keepsPicture = false)
    {
        Folders.Data = World.Build();
        Folders.UseOwn(folder);
        window = new GameWindow("Vantrel", keepsPicture: keepsPicture,
            size: (Screen.ReferenceWidth, Screen.ReferenceHeight));
        window.WaitsForDisplay = false;
        Engine.Start();
        GameLayers.Define();
        EnvConst.ConstConfigKey = RandomNumberGenerator.GetHexString(32);
        server = new GameServer(Folders.Data, Path.Combine(Folders.Persistent, "players"), debugCommands: true);
        EnvConst.ResourceHost = server.Address;
        Play = new Player(Step) { Patience = 20_000 };
        Scenes.Load("Splash");
    }

    public Player Play { get; }

    /// <summary>What the process holds now, in MB.</summary>
    public static double Memory => Environment.WorkingSet / (double)(1 << 20);

    /// <summary>Frames come at a display's pace, and the game's time is the real one.</summary>
    public void KeepTime() => loop = new GameLoop(window);

    public void Step()
    {
        if (loop is not null) loop.Step();
        else
        {
            Engine.Step(frameTime);
            window.Present();
        }
    }

    public void Until(Func<bool> reached) => Play.Until(reached);

    /// <summary>Draws fewer frames of the same time, for ways on which no frame is measured.</summary>
    public void Hurry(Action way)
    {
        frameTime = 1 / 12f;
        way();
        frameTime = 1 / 60f;
    }

    public void Tap(string target) => Play.TapWhenReady(target);

    public void Ask(params BaseRequest[] requests)
    {
        foreach (var call in requests.Select(static request => ServerCall.Send(request))) Until(() => call.IsDone);
    }

    /// <summary>From the title to a home where nothing is in the way.</summary>
    public void SignUp()
    {
        Play.SignUp();
        Play.CloseLoginBonus();
    }

    /// <summary>The milliseconds of drawn frames, sorted.</summary>
    /// <param name="act">Before each frame, with its number: to scroll or to pan.</param>
    public double[] MeasureFrames(Action<int>? act = null)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < warmUp;) Step();
        var times = new double[MeasuredFrames];
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            act?.Invoke(i);
            Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times;
    }

    /// <summary>A benchmark's line for the median frame of what is on the screen.</summary>
    public (string, double, string) Frame(string name, Action<int>? act = null) =>
        (name, MeasureFrames(act)[MeasuredFrames / 2], "ms");

    public void Dispose()
    {
        WholeGame.End();
        server.Dispose();
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
