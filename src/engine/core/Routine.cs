using System.Collections;

namespace Vantrel;

/// <summary>
/// A task over several frames, owned by a component. A step may yield null (one frame), a <see cref="Wait"/>,
/// an <see cref="Operation"/>, another routine, or nested steps.
/// </summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> frames = new();

    internal Component? Owner { get; }
    internal object? WaitingFor;
    internal float ResumeAt;
    internal int LastFrame;
    Routine? waiter;
    bool isMoving;

    internal Routine(Component? owner, IEnumerator steps)
    {
        Owner = owner;
        frames.Push(steps);
    }

    /// <summary>A routine of that component has ended with an exception.</summary>
    public static event Action<Component?>? Failed;

    public bool IsDone { get; private set; }

    internal void Stop()
    {
        IsDone = true;
        WaitingFor = null;
        if (!isMoving) Unwind();
    }

    /// <summary>Runs until the next wait that is not over yet.</summary>
    internal void Run()
    {
        LastFrame = Time.Frame;
        Advance();
        if (!IsDone || waiter is null) return;
        var next = waiter;
        waiter = null;
        if (next.IsDone || !ReferenceEquals(next.WaitingFor, this)) return;
        next.WaitingFor = null;
        next.Run();
    }

    void Advance()
    {
        while (!IsDone)
        {
            var steps = frames.Peek();
            bool more;
            isMoving = true;
            try
            {
                more = steps.MoveNext();
            }
            catch (Exception fault)
            {
                isMoving = false;
                Tell(fault);
                Stop();
                Failed?.Invoke(Owner);
                return;
            }
            isMoving = false;
            if (IsDone)
            {
                Unwind();
                return;
            }
            if (!more)
            {
                frames.Pop();
                if (frames.Count == 0) IsDone = true;
                continue;
            }
            switch (steps.Current)
            {
                case IEnumerator nested:
                    frames.Push(nested);
                    continue;
                case Operation { IsDone: true } or Routine { IsDone: true }:
                    continue;
                case Wait { IsTimed: true } wait:
                    ResumeAt = Time.Now + wait.Length;
                    WaitingFor = wait;
                    return;
                case Routine routine:
                    routine.waiter = this;
                    WaitingFor = routine;
                    return;
                case var other:
                    WaitingFor = other;
                    return;
            }
        }
    }

    /// <summary>The steps that are left out let go of what they hold: their "using" and "finally" count.</summary>
    void Unwind()
    {
        while (frames.TryPop(out var steps))
        {
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception fault)
            {
                Tell(fault);
            }
        }
    }

    void Tell(Exception fault) =>
        Log.Error(Owner is null ? "routine" : $"routine of {Owner.GetType().Name}", fault);

    internal bool IsReady => WaitingFor switch
    {
        null => LastFrame != Time.Frame,
        Wait { IsTimed: true } => Time.Now >= ResumeAt,
        Wait => true,
        Operation operation => operation.IsDone,
        Routine routine => routine.IsDone,
        _ => LastFrame != Time.Frame,
    };
}
