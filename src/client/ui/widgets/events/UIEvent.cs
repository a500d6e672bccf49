using Vantrel.Platform;

namespace Tessary.UI;

/// <summary>Something that happened to a button. Records are used again: copy what is to be kept.</summary>
public abstract class UIEvent(UIEventType type)
{
    public uint ID { get; } = (uint)type;

    public virtual string Name => GetType().Name;

    /// <summary>Local time in ticks.</summary>
    public ulong Timestamp { get; private set; } = Now;

    static ulong Now => (ulong)Clock.Source.GetLocalNow().Ticks;

    public uint GetID() => ID;

    public void RefreshTime() => Timestamp = Now;
}

public abstract class UIPointerEvent(UIEventType type) : UIEvent(type)
{
    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; set; }
}

public abstract class UIFadeEvent(UIEventType type) : UIEvent(type)
{
    /// <summary>In seconds.</summary>
    public float Timespan { get; set; }

    /// <summary>Called when the animation has ended.</summary>
    public Action? Callback { get; set; }
}
