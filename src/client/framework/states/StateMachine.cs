namespace Ovrane;

/// <summary>A state machine whose handlers answer with a number and may be sent any signal.</summary>
public class StateMachine
{
    public enum Signal
    {
        Enter = -4,
        Execute = -3,
        Exit = -2,
        Kill = -1,
    }

    public delegate int StateFunc(int signal);

    public StateFunc MyState { get; private set; } = EmptyStateFunction;

    /// <summary>True from a transition until the next update.</summary>
    public bool IsStateChange { get; private set; }

    /// <summary>Sets the state without sending it a signal.</summary>
    public void SetStateFunc(StateFunc func) => MyState = func;

    public int OnSignal(int signal) => MyState(signal);

    public int OnUpdate()
    {
        IsStateChange = false;
        return MyState((int)Signal.Execute);
    }

    public int OnTransition(StateFunc newState)
    {
        MyState((int)Signal.Exit);
        MyState = newState;
        newState((int)Signal.Enter);
        IsStateChange = true;
        return 0;
    }

    public bool Equals(StateMachine? other) => other == this || other != null && other.MyState == MyState;

    static int EmptyStateFunction(int signal) => 0;
}
