namespace Ovrane;

/// <summary>A state written as an object instead of a handler.</summary>
public interface IObjectState<in T>
{
    void Enter(T owner);
    void Execute(T owner);
    void Exit(T owner);
}
