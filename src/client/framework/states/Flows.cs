namespace Tessary.Common;

/// <summary>
/// Runs a routine on a machine, so that it advances with the steps and the clock of whoever owns the machine. It
/// may yield null (one step), timed waits, operations and nested routines.
/// </summary>
public static class Flows
{
    /// <summary>Runs it as the machine of that name, in place of what that ran before.</summary>
    public static void Run(this MiniStateMachines machines, string name, IEnumerator flow) =>
        machines.GetSM(name).Run(flow);

    public static void Run(this MiniStateMachine machine, IEnumerator flow) => machine.Start(new Flow(flow).Step);

    /// <summary>Goes on so many steps later.</summary>
    public static IEnumerator Steps(int count)
    {
        while (count-- > 0) yield return null;
    }

    /// <summary>For each of these steps but the last, the share that has passed.</summary>
    public static IEnumerable<float> SharesOf(float steps)
    {
        for (var step = 1; step < steps; step++) yield return step / steps;
    }

    /// <summary>Asks once a step.</summary>
    public static IEnumerator Until(Func<bool> isSo)
    {
        while (!isSo()) yield return null;
    }

    /// <summary>Shows the share of a time that has passed, step by step up to 1.</summary>
    public static IEnumerator Over(this MiniStateMachine machine, float seconds, Action<float> show)
    {
        machine.elapsed = 0;
        do
        {
            yield return null;
            show(machine.GetProgress(seconds));
        }
        while (machine.elapsed < seconds);
    }

    /// <summary>Done when what it opens calls back.</summary>
    public static Answer<T> Await<T>(Action<Action<T>> open)
    {
        var answer = new Answer<T>();
        open(answer.Give);
        return answer;
    }

    public static Operation Await(Action<Action> open) => Await<bool>(give => open(() => give(true)));
}

/// <summary>A routine that a machine steps.</summary>
sealed class Flow(IEnumerator first)
{
    readonly Stack<IEnumerator> open = new([first]);
    object? awaited;
    bool isStepping, isLeft;

    public void Step(MiniStateMachine machine)
    {
        while (!isLeft && !IsAwaited(machine))
        {
            if (!open.TryPeek(out var inner)) machine.Stop();
            else if (!Advance(inner)) open.TryPop(out _);
            else if (inner.Current is IEnumerator nested) open.Push(nested);
            else
            {
                awaited = inner.Current;
                if (awaited is null) return;
                machine.elapsed = 0;
            }
        }
    }

    /// <summary>The steps that are left out let go of what they hold: their "using" and "finally" count.</summary>
    public void Leave()
    {
        isLeft = true;
        // A step may stop its own machine, or start something else on it.
        while (!isStepping && open.TryPop(out var steps)) (steps as IDisposable)?.Dispose();
    }

    bool Advance(IEnumerator steps)
    {
        isStepping = true;
        try
        {
            return steps.MoveNext();
        }
        finally
        {
            isStepping = false;
            if (isLeft) Leave();
        }
    }

    bool IsAwaited(MiniStateMachine machine) => awaited switch
    {
        Operation operation => !operation.IsDone,
        Wait wait => machine.elapsed < wait.Length,
        _ => false,
    };
}
