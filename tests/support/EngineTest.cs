namespace Vantrel.Tests;

/// <summary>A fresh engine on a fresh machine for each test; an error in the log fails it.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest()
    {
        Machine = new FakeMachine();
        Engine.Start();
        Log.Written += Collect;
    }

    protected static FakeMachine Machine { get; private set; } = null!;

    protected List<string> Errors { get; } = [];

    protected static void Step(int frames = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++)
        {
            Machine.Advance(seconds);
            Engine.Step(seconds);
        }
    }

    /// <summary>For work that goes on beside the frame.</summary>
    protected static void StepUntil(Func<bool> isOver, int frames = 1000)
    {
        for (var left = frames; !isOver(); left--)
        {
            Assert.True(left > 0, "It doesn't end.");
            Thread.Sleep(1);
            Step();
        }
    }

    public virtual void Dispose()
    {
        Log.Written -= Collect;
        Machine.Dispose();
        Assert.Empty(Errors);
        GC.SuppressFinalize(this);
    }

    void Collect(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }
}
