using System.Collections.Concurrent;

namespace Vantrel.Content.Build;

/// <summary>Shares the cores among all that is built at the same time.</summary>
static class BuildWork
{
    static readonly PriorityQueue<Action, long> waiting = new();

    static int busyCores;

    [ThreadStatic]
    static bool isAtWork;

    /// <summary>
    /// For long work: of all that waits for a core, the longest begins first, so that the cores end together.
    /// </summary>
    /// <param name="length">In any unit, by which all kinds of work can be compared.</param>
    /// <returns>In the order of the items.</returns>
    /// <exception cref="AggregateException">What was thrown; all the rest is done.</exception>
    public static TResult[] LongestFirst<T, TResult>(
        IReadOnlyList<T> items, Func<T, long> length, Func<T, TResult> work)
    {
        // The cores are busy as it is.
        if (isAtWork) return [.. items.Select(work)];
        var results = new TResult[items.Count];
        var faults = new ConcurrentQueue<Exception>();
        using var left = new CountdownEvent(items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            var index = i;
            Enqueue(() => Do(index), length(items[i]));
        }
        left.Wait();
        return faults.IsEmpty ? results : throw new AggregateException(faults);

        void Do(int index)
        {
            try
            {
                results[index] = work(items[index]);
            }
            catch (Exception fault)
            {
                faults.Enqueue(fault);
            }
            left.Signal();
        }
    }

    /// <summary>
    /// For what mostly waits for long work of its own: each on a thread that takes no core from it.
    /// </summary>
    /// <inheritdoc cref="LongestFirst"/>
    public static TResult[] SideBySide<T, TResult>(IEnumerable<T> items, Func<T, TResult> work) =>
        Task.WhenAll(items.Select(item => Task.Factory.StartNew(() => work(item), TaskCreationOptions.LongRunning)))
            .Result;

    public static void SideBySide(IEnumerable<Action> work) => SideBySide(work, static one =>
    {
        one();
        return true;
    });

    static void Enqueue(Action work, long length)
    {
        lock (waiting)
        {
            waiting.Enqueue(work, -length);
            if (busyCores == Environment.ProcessorCount) return;
            busyCores++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static _ => WorkOff(), null);
    }

    static void WorkOff()
    {
        isAtWork = true;
        while (TakeNext() is { } next) next();
        isAtWork = false;
    }

    static Action? TakeNext()
    {
        lock (waiting)
        {
            if (waiting.TryDequeue(out var next, out _)) return next;
            busyCores--;
            return null;
        }
    }
}
