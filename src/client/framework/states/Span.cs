namespace Tessary.Common;

/// <summary>Something that lasts for a while. However it ends, it gives back all that it changed.</summary>
public abstract class Span : IDisposable
{
    readonly Stack<IDisposable> kept = [];

    public bool IsOver { get; private set; }

    public void Dispose()
    {
        if (IsOver) return;
        IsOver = true;
        while (kept.TryPop(out var held)) held.Dispose();
        OnEnd();
    }

    /// <summary>Ends with this span, the last one first.</summary>
    protected T Keep<T>(T held) where T : IDisposable
    {
        if (IsOver) held.Dispose();
        else kept.Push(held);
        return held;
    }

    protected virtual void OnEnd()
    {
    }
}
