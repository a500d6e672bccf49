using System.Diagnostics;

namespace Vantrel.Window;

/// <summary>Steps the engine at the target frame rate and shows each picture, until the game quits.</summary>
public sealed class GameLoop
{
    readonly GameWindow window;
    readonly WindowInput input;
    long due, lastFrame;

    public GameLoop(GameWindow window)
    {
        this.window = window;
        input = new WindowInput(window);
        due = lastFrame = Stopwatch.GetTimestamp();
        window.WaitsForDisplay = true;
    }

    /// <summary>Endless unless a number of frames is given.</summary>
    public void Run(int frames = int.MaxValue)
    {
        for (var frame = 0; frame < frames && !Engine.IsQuitting; frame++)
        {
            var seconds = WaitForFrame();
            input.Read();
            while (input.IsAway && !Engine.IsQuitting) input.WaitWhileAway();
            Engine.Step(seconds);
            input.FollowTextArea();
            window.Present();
        }
    }

    /// <summary>Gives the seconds since the last frame. A late frame moves the following ones: none are caught up.</summary>
    float WaitForFrame()
    {
        due += Stopwatch.Frequency / Math.Max(1, Time.TargetFrameRate);
        var now = Stopwatch.GetTimestamp();
        if (now < due) SDL.SDL3.SDL_DelayPrecise((ulong)((due - now) * 1e9 / Stopwatch.Frequency));
        else due = now;
        now = Stopwatch.GetTimestamp();
        var seconds = (float)((now - lastFrame) / (double)Stopwatch.Frequency);
        lastFrame = now;
        return seconds;
    }
}
