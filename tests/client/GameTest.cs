namespace Vantrel.Tests;

/// <summary>A fresh engine for each test; an error in the log fails it.</summary>
public abstract class GameTest : IDisposable
{
    readonly List<string> errors = [];

    protected GameTest()
    {
        Engine.Start();
        Log.Written += Collect;
    }

    protected static void Step(int frames = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++) Engine.Step(seconds);
    }

    public virtual void Dispose()
    {
        Log.Written -= Collect;
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    void Collect(LogLevel level, string text)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }
}
