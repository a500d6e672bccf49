/*
 * Times a frame that moves 2000 objects and then counts its bytes; the tweens loop because the
 * measured 600 frames, ten seconds, would outlast a single move.
 */
namespace Vantrel.Bench;

public static class TweenBenchmark
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        Engine.Start();
        for (var i = 0; i < 2000; i++)
            new SceneObject($"{i}").Transform.MoveTo(new Vector3(i, 1, 0), 1).Looped(-1, LoopMode.BackAndForth);
        yield return ("tweens-2000", Frames.MicrosecondsEach(), "µs/frame");
        yield return ("tweens-2000-allocated", Frames.BytesEach(), "bytes/frame");
        Engine.Start();
    }
}
