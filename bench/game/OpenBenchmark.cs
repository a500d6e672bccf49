using System.Diagnostics;

namespace Vantrel.Bench;

/// <summary>
/// The page that costs the most to open, of all that footer, menu and banners lead to. Each opens for the first time in
/// this run; what counts is the time that its first frames take beyond those in which it only stands there.
/// </summary>
public static class OpenBenchmark
{
    const int Frames = 16, Settling = 10;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.SignUp();
        List<(string Name, double Time)> opened = [];
        foreach (var page in Enum.GetValues<UIPageManager.Page>().Except([UIPageManager.Page.Home]))
        {
            var time = Measure(game, () => UIPageManager.Instance.ShowPage(page, true));
            if (UIPageManager.Instance.activePage == page) opened.Add(($"{page}", time));
            GoHome(game);
        }
        opened.Sort(static (one, other) => other.Time.CompareTo(one.Time));
        yield return ("open-slowest", opened[0].Time, $"ms ({opened[0].Name}, of {opened.Count})");
    }

    static double Measure(RealGame game, Action open)
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            if (i == 0) open();
            game.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Sum() - Frames * times[(Frames / 2)..].Order().ElementAt(Frames / 4);
    }

    static void GoHome(RealGame game)
    {
        UIPageManager.Instance.ClearPageStack(true, true);
        game.Play.Step(Settling);
    }
}
