/*
 * Runs callbacks on a single background thread, which takes them from a locked queue and sleeps on
 * an event while there are none; under Background.Inline the caller runs them itself, before
 * AddTask returns.
 */
using Vantrel.Platform;

namespace Tessary.Resources;

/// <summary>One worker beside the frame that does its tasks in the order they came.</summary>
public sealed class SimpleThreadPool
{
    readonly record struct Task(Action<object?> Callback, object? Args);

    readonly Queue<Task> tasks = new();
    readonly AutoResetEvent requestEvent = new(initialState: false);
    volatile bool isRunning = true;

    public SimpleThreadPool() => new Thread(Run) { IsBackground = true, Name = "archives" }.Start();

    public void AddTask(Action<object?> callback, object? args)
    {
        if (Background.Inline)
        {
            callback(args);
            return;
        }
        lock (tasks) tasks.Enqueue(new Task(callback, args));
        requestEvent.Set();
    }

    /// <summary>The worker ends after its running task.</summary>
    public void Destroy()
    {
        // Comes before the signal: a worker woken earlier could still read true and go back to
        // sleep.
        isRunning = false;
        requestEvent.Set();
    }

    void Run()
    {
        while (isRunning)
        {
            // A Set that comes between the empty look and the wait is kept, so that task isn't
            // missed.
            if (TryTake(out var task)) task.Callback(task.Args);
            else requestEvent.WaitOne();
        }
    }

    bool TryTake(out Task task)
    {
        lock (tasks) return tasks.TryDequeue(out task);
    }
}
