/*
 * Makes concrete subclasses write all three steps, even empty ones.
 */
namespace Ovrane;

public abstract class ObjectState<T> : IObjectState<T>
{
    public abstract void Enter(T owner);
    public abstract void Execute(T owner);
    public abstract void Exit(T owner);
}
