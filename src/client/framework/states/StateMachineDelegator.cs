namespace Ovrane;

/// <summary>One current state, written as a handler that its owner steps once a frame.</summary>
public class StateMachineDelegator
{
    public enum Signal
    {
        Enter = 0,
        Execute = 1,
        Exit = 2,
    }

    public delegate void State(Signal signal);

    State? state;

    public StateMachineDelegator(State? state = null)
    {
        this.state = state;
        state?.Invoke(Signal.Enter);
    }

    /// <summary>
    /// Leaves the current state and enters the given one; null leaves the machine idle.
    /// Without <paramref name="force"/> a transition to the current state is skipped.
    /// </summary>
    public void Transition(State? state, bool force = true)
    {
        if (!force && state == this.state) return;
        this.state?.Invoke(Signal.Exit);
        this.state = state;
        state?.Invoke(Signal.Enter);
    }

    public void UpdateMe() => state?.Invoke(Signal.Execute);
}
