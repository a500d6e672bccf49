using System.Diagnostics.CodeAnalysis;

namespace Vantrel;

/// <summary>
/// Base of everything that can be destroyed. A destroyed object equals null, though its fields stay readable:
/// test with == and !=, or write "panel.IfExists?.Hide()"; ?. and ?? alone take it for existing.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    public int Id { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    internal bool IsDestroyed { get; set; }

    /// <summary>Not destroyed. For patterns, which look at the reference alone: "is { Exists: true } page".</summary>
    public bool Exists => !IsDestroyed;

    public static bool DoesExist([NotNullWhen(true)] EngineObject? target) => target is { IsDestroyed: false };

    public static bool operator ==(EngineObject? a, EngineObject? b)
    {
        if (ReferenceEquals(a, b)) return true;
        return !DoesExist(a) && !DoesExist(b);
    }

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => Id;

    public override string ToString() => $"{Name} ({GetType().Name})";

    /// <summary>
    /// Takes effect at once for lookups and frame calls; the destroyed calls follow at the end of the frame.
    /// </summary>
    public static void Destroy(EngineObject? target)
    {
        if (!DoesExist(target)) return;
        target.DestroySelf();
    }

    protected virtual void DestroySelf() => IsDestroyed = true;
}

public static class Liveness
{
    extension<T>(T? target) where T : EngineObject
    {
        /// <summary>Null when the object was destroyed, also for ?. and ??.</summary>
        public T? IfExists => EngineObject.DoesExist(target) ? target : null;
    }
}
