namespace Tessary.Common;

/// <summary>
/// A value at rest that others change for a while. Whoever changes it keeps a hold and gives it back; a hold whose
/// owner is destroyed ends by itself.
/// </summary>
/// <param name="mix">What a held value makes of the one before it. Later holds come last.</param>
public sealed class Held<T>(T rest, Func<T, T, T> mix)
{
    readonly List<Hold> holds = [];

    public T Rest { get; set; } = rest;

    public bool IsHeld
    {
        get
        {
            DropOrphans();
            return holds.Count > 0;
        }
    }

    public T Value
    {
        get
        {
            DropOrphans();
            var value = Rest;
            foreach (var hold in holds) value = mix(value, hold.Value);
            return value;
        }
    }

    public Hold Take(T value, EngineObject? owner = null)
    {
        var hold = new Hold(this, value, owner);
        holds.Add(hold);
        return hold;
    }

    void DropOrphans()
    {
        for (var i = holds.Count - 1; i >= 0; i--)
            if (holds[i].IsOrphan) holds.RemoveAt(i);
    }

    public sealed class Hold(Held<T> held, T value, EngineObject? owner) : IDisposable
    {
        /// <summary>May change while it is held, as in a fade.</summary>
        public T Value { get; set; } = value;

        internal bool IsOrphan => owner is { Exists: false };

        public void Dispose() => held.holds.Remove(this);
    }
}

/// <summary>The usual ways to mix.</summary>
public static class Held
{
    /// <summary>True while anybody holds it.</summary>
    public static Held<bool> Any() => new(false, static (one, other) => one || other);

    /// <summary>True until anybody forbids it.</summary>
    public static Held<bool> All() => new(true, static (one, other) => one && other);

    public static Held<float> Product(float rest) => new(rest, static (one, other) => one * other);
}
