using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>A fresh engine for each test; an error in the log fails it.</summary>
public abstract class EngineTest : IDisposable
{
    protected List<string> Errors { get; } = [];

    protected EngineTest()
    {
        Background.Inline = true;
        Engine.Start();
        Log.Written += Collect;
        Probe.Calls.Clear();
    }

    protected static void Step(int frames = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++) Engine.Step(seconds);
    }

    /// <summary>For work that goes on beside the frame.</summary>
    protected static void StepUntil(Func<bool> isOver)
    {
        for (var left = 1000; !isOver(); left--)
        {
            Assert.True(left > 0, "It doesn't end.");
            Thread.Sleep(1);
            Step();
        }
    }

    public void Dispose()
    {
        Log.Written -= Collect;
        Assert.Empty(Errors);
        GC.SuppressFinalize(this);
    }

    void Collect(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }
}
