/*
 * Walks one game from the title to home, the quest map and a dungeon's quests, and yields a median
 * frame time at each stop. Each step starts on the screen that the one before left, so their order
 * matters.
 */
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>The screens that every player sees first.</summary>
public static class HomeBenchmark
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Play.WaitForTitle();
        yield return game.Frame("frame-title");
        game.SignUp();
        yield return game.Frame("frame-home");
        // Counts what the whole process allocates, so the server that RealGame runs beside the
        // game is included.
        var garbage = GC.GetTotalAllocatedBytes();
        game.Play.Step(600);
        yield return ("garbage-home", (GC.GetTotalAllocatedBytes() - garbage) / 600.0, "bytes a frame");
        game.Tap("quest");
        game.Until(() => game.Play.CanTap("dungeon1"));
        game.Play.Land(Swipe(0));
        // The finger's x goes from 60 at frame 0 to 660 near frame 63 (20π) and is back near frame
        // 126.
        yield return game.Frame("map-frame", frame => Input.PointerMove(0, Swipe(frame)));
        game.Play.Lift(Swipe(0));
        Input.Wheel(-1);
        yield return game.Frame("map-frame-far");
        Input.Wheel(1);
        game.Tap("つづきへ");
        game.Tap("dungeon1");
        yield return game.Frame("frame-quests");
    }

    /// <summary>A finger that takes the map out to sea and back.</summary>
    static Vector2 Swipe(int frame) => new(360 - 300 * MathF.Cos(frame / 20f), 900);
}
