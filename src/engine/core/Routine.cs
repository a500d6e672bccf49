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
        frames.Clear();
        WaitingFor = null;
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
            try
            {
                more = steps.MoveNext();
            }
            catch (Exception fault)
            {
                Log.Error(Owner is null ? "routine" : $"routine of {Owner.GetType().Name}", fault);
                Stop();
                Failed?.Invoke(Owner);
                return;
            }
            if (IsDone) return;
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
