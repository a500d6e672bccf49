using System.Collections.Concurrent;
using Vantrel.Rendering;
using Vantrel.Window;

namespace Vantrel.Tests.Visual;

/// <summary>A hidden window with a thread of its own, since OpenGL stays with the thread that opened it.</summary>
public sealed class Studio : IDisposable
{
    readonly BlockingCollection<Action> jobs = [];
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
    public byte[] Shoot(VisualScene scene, List<string> log)
    {
        var result = new TaskCompletionSource<byte[]>();
        jobs.Add(() =>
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
                result.SetResult(Graphics.Device!.ReadScreen());
            }
            catch (Exception fault)
            {
                result.SetException(fault);
            }
            Log.Written -= Note;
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
        foreach (var job in jobs.GetConsumingEnumerable()) job();
        window.Dispose();
    }

    public void Dispose()
    {
        jobs.CompleteAdding();
        thread.Join();
    }
}
