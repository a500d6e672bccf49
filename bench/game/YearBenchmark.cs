namespace Vantrel.Bench;

/// <summary>What a year holds that nobody can reach, earn or finish, however long they play. Each is told.</summary>
public static class YearBenchmark
{
    const int Days = 365;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var year = new DiligentPlayer(World.Build());
        for (var day = 0; day < Days; day++) year.LiveOneDay();
        var missed = year.Missed().ToList();
        foreach (var one in missed) Console.Error.WriteLine($"never: {one}");
        yield return ("year-unreachable", missed.Count, "rows");
    }
}
