using System.Collections.Concurrent;
using Vantrel.Window;

namespace Vantrel.Tests.Visual;

/// <summary>A hidden window with a thread of its own, since OpenGL stays with the thread that opened it.</summary>
public sealed class Studio : IDisposable
{
    readonly BlockingCollection<Action<GameWindow>> jobs = [];
    readonly Thread thread;
    readonly TaskCompletionSource<string?> opened = new();

    public Studio()
    {
        thread = new Thread(Work);
        thread.Start();
    }

    /// <summary>Null when pictures can be drawn.</summary>
    public string? Obstacle => opened.Task.Result;

    /// <summary>The last frame's pixels: RGBA, first row at the bottom.</summary>
    public byte[] Shoot(VisualScene scene, List<string> log) => Do(_ =>
    {
        void Note(LogLevel level, string text) => log.Add(text);
        Engine.Start();
        Screen.SetResolution(Screen.ReferenceWidth, Screen.ReferenceHeight);
        Rng.Seed(1);
        Log.Written += Note;
        try
        {
            scene.Build();
            for (var i = 0; i < scene.Frames; i++) Engine.Step(1 / 60f);
            return Graphics.Device!.ReadScreen();
        }
        finally
        {
            Log.Written -= Note;
        }
    });

    public T Do<T>(Func<GameWindow, T> job)
    {
        var result = new TaskCompletionSource<T>();
        jobs.Add(window =>
        {
            try
            {
                result.SetResult(job(window));
            }
            catch (Exception fault)
            {
                result.SetException(fault);
            }
        });
        return result.Task.GetAwaiter().GetResult();
    }

    void Work()
    {
        GameWindow window;
        try
        {
            window = new GameWindow("Visual tests", hidden: true);
        }
        catch (WindowException fault)
        {
            opened.SetResult(fault.Message);
            return;
        }
        opened.SetResult(null);
        foreach (var job in jobs.GetConsumingEnumerable()) job(window);
        window.Dispose();
    }

    public void Dispose()
    {
        jobs.CompleteAdding();
        thread.Join();
    }
}
