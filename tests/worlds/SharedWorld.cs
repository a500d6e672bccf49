using System.Diagnostics;
using Vantrel.Content.Build;

namespace Vantrel.Tests;

/// <summary>
/// The worlds that this checkout's test projects share, though they run side by side: the first builds what has
/// changed, and the others wait for it.
/// </summary>
static class SharedWorld
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    /// <summary>As long as this process lives, nobody changes what it reads.</summary>
    static readonly List<FileStream> inUse = [];

    /// <param name="findSources">Given the folder of the shared worlds.</param>
    /// <returns>The folder of the built world.</returns>
    public static string Get(string name, Func<string, string> findSources)
    {
        var root = Directory.CreateDirectory(Path.Combine(SampleWorld.FindSources(), "../out/test-worlds")).FullName;
        using var turn = AwaitTurn(Path.Combine(root, "turn"));
        var sources = findSources(root);
        for (var copy = 1;; copy++)
        {
            var target = Path.Combine(root, $"{name}-{copy}");
            var builder = new ContentBuilder(sources, target) { CacheFolder = ContentBuilder.CacheBeside(sources) };
            if (!builder.IsCurrent)
            {
                // Tests that were started before a change go on with what they have.
                using var alone = TryLock(target + ".lock", FileShare.None);
                if (alone is null) continue;
                builder.Run();
                Assert.Empty(builder.Mistakes.Select(static mistake => mistake.Message));
            }
            inUse.Add(TryLock(target + ".lock", FileShare.Read)!);
            return target;
        }
    }

    static FileStream AwaitTurn(string path)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < patience; Thread.Sleep(20))
            if (TryLock(path, FileShare.None) is { } turn) return turn;
        throw new TimeoutException($"Somebody holds {path}.");
    }

    static FileStream? TryLock(string path, FileShare share)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, share);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
