using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Window;

/// <summary>
/// Steps the engine at the target frame rate and shows each picture, until the game quits. Behind a cover the steps
/// follow each other at once, so that what loads doesn't wait for the display.
/// </summary>
public sealed class GameLoop
{
    /// <summary>Steps a second behind a cover.</summary>
    const int CoveredRate = 1000;

    /// <summary>Behind a cover the steps get this many times the time that a picture takes.</summary>
    const int StepsShare = 3;

    readonly GameWindow window;
    readonly WindowInput input;
    long due, lastFrame, nextPicture;
    bool isAsked;

    public GameLoop(GameWindow window)
    {
        this.window = window;
        input = new WindowInput(window);
        due = lastFrame = Stopwatch.GetTimestamp();
        window.WaitsForDisplay = true;
    }

    /// <summary>Endless unless a number of pictures is given.</summary>
    /// <param name="hasBegun">The pictures count from when it first holds.</param>
    public void Run(int frames = int.MaxValue, Func<bool>? hasBegun = null)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, AskToQuit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, AskToQuit);
        for (var frame = 0; frame < frames && (!Engine.IsQuitting || Engine.IsFinishing);)
        {
            var counts = frame > 0 || hasBegun?.Invoke() != false;
            if (Step() && counts) frame++;
        }
    }

    /// <returns>A picture was shown.</returns>
    public bool Step()
    {
        var seconds = WaitForFrame();
        input.Read();
        while (input.IsAway && !Engine.IsQuitting && !Engine.IsFinishing) input.WaitWhileAway();
        var isShown = !Screen.IsCovered || lastFrame >= nextPicture;
        Engine.Step(seconds, isShown);
        input.FollowTextArea();
        if (isShown) Present();
        return isShown;
    }

    void Present()
    {
        var start = Stopwatch.GetTimestamp();
        window.Present();
        var end = Stopwatch.GetTimestamp();
        nextPicture = Math.Max(lastFrame + FrameLength(Time.TargetFrameRate), end + StepsShare * (end - start));
    }

    static long FrameLength(int rate) => Stopwatch.Frequency / Math.Max(1, rate);

    /// <summary>Signals come on another thread: the game quits in its own frame.</summary>
    unsafe void AskToQuit(PosixSignalContext signal)
    {
        // A second one ends a game that hangs.
        signal.Cancel = !isAsked;
        isAsked = true;
        var told = new SDL_Event { quit = new SDL_QuitEvent { type = SDL_EventType.SDL_EVENT_QUIT } };
        SDL_PushEvent(&told);
    }

    /// <summary>
    /// Gives the seconds since the last frame. A late frame moves the following ones: none are caught up.
    /// </summary>
    float WaitForFrame()
    {
        due += FrameLength(Screen.IsCovered ? CoveredRate : Time.TargetFrameRate);
        var now = Stopwatch.GetTimestamp();
        if (now < due) SDL_DelayPrecise((ulong)((due - now) * 1e9 / Stopwatch.Frequency));
        else due = now;
        now = Stopwatch.GetTimestamp();
        var seconds = (float)((now - lastFrame) / (double)Stopwatch.Frequency);
        lastFrame = now;
        return seconds;
    }
}
