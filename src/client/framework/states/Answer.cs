namespace Tessary.Common;

/// <summary>A choice of the player that a routine waits for, or the result that it hands back.</summary>
public sealed class Answer<T> : Operation
{
    public T Value { get; private set; }

    public void Give(T value)
    {
        Value = value;
        IsDone = true;
    }
}
