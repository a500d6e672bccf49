using System.Collections.Concurrent;

namespace Vantrel.Content.Build;

/// <summary>Work on all cores that begins with the longest: what begins last is soon over.</summary>
static class LongestFirst
{
    public static void Run<T>(IEnumerable<T> items, Func<T, long> length, Action<T> work) =>
        Parallel.ForEach(
            Partitioner.Create(items.OrderByDescending(length), EnumerablePartitionerOptions.NoBuffering), work);

    /// <returns>In the order of the items.</returns>
    public static TResult[] Select<T, TResult>(IReadOnlyList<T> items, Func<T, long> length, Func<T, TResult> work)
    {
        var results = new TResult[items.Count];
        Run(Enumerable.Range(0, items.Count), i => length(items[i]), i => results[i] = work(items[i]));
        return results;
    }
}
