namespace Vantrel.Bench;

/// <summary>The screens that every player sees first.</summary>
public static class HomeBenchmark
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.WaitForTitle();
        yield return game.Frame("frame-title");
        game.SignUp();
        yield return game.Frame("frame-home");
        var garbage = GC.GetTotalAllocatedBytes();
        game.Play.Step(600);
        yield return ("garbage-home", (GC.GetTotalAllocatedBytes() - garbage) / 600.0, "bytes a frame");
        game.Tap("quest");
        yield return game.Frame("frame-quests");
    }
}
