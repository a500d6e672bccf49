namespace Vantrel.Bench;

/// <summary>The event page with its banners, and the arena with its figures.</summary>
public static class EventBenchmark
{
    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.SignUp();
        game.Tap("events");
        game.Until(() => game.Play.CanTap("sealed"));
        yield return game.Frame("frame-events");
        game.Tap("もどる");
        game.Tap("arena");
        game.Until(() => game.Play.CanTap("search"));
        yield return game.Frame("frame-arena");
    }
}
