using System.Diagnostics;

namespace Vantrel.Content.Build;

/// <summary>A build that tells on the console how far it is.</summary>
static class WorldBuild
{
    /// <returns>False when it can't be built; why is told.</returns>
    public static bool Run(string worldFolder, string target)
    {
        var clock = Stopwatch.StartNew();
        var told = 0;
        var builder = new ContentBuilder(worldFolder, target) { CacheFolder = ContentBuilder.CacheBeside(worldFolder) };
        builder.Progressed += (done, count) =>
        {
            // In quarters: a line for each archive would bury the mistakes.
            var quarters = done * 4 / count;
            if (quarters <= told) return;
            told = quarters;
            Console.WriteLine($"  {quarters * 25} %");
        };
        builder.Waiting += static () => Console.WriteLine("Another start is building the world. Waiting for it …");
        Console.WriteLine("Building the world …");
        try
        {
            if (builder.Run())
            {
                Console.WriteLine($"The world is built ({clock.Elapsed.TotalSeconds:F1} s).");
                return true;
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(fault.Message);
        }
        foreach (var mistake in builder.Mistakes) Console.Error.WriteLine(mistake.Message);
        return false;
    }
}
