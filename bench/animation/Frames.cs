using System.Diagnostics;

namespace Vantrel.Bench;

/// <summary>What a frame of the engine costs as it stands, with a call after each.</summary>
static class Frames
{
    const int Measured = 600;

    /// <summary>Long enough for the compiler to have optimised what runs often.</summary>
    static readonly TimeSpan warmUp = TimeSpan.FromSeconds(0.6);

    public static double MicrosecondsEach(Action? afterwards = null)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < warmUp) Step(1, afterwards);
        start = Stopwatch.GetTimestamp();
        Step(Measured, afterwards);
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds / Measured;
    }

    public static double BytesEach(Action? afterwards = null)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(Measured, afterwards);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Measured;
    }

    static void Step(int frames, Action? afterwards)
    {
        for (var i = 0; i < frames; i++)
        {
            Engine.Step(1 / 60f);
            afterwards?.Invoke();
        }
    }
}
