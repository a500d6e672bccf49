using Vantrel.Platform;

namespace Tessary.UI;

/// <summary>Something that happened to a button. Records are used again: copy what is to be kept.</summary>
public abstract class UIEvent
{
    protected UIEvent() => RefreshTime();

    /// <summary>Local time in ticks.</summary>
    public ulong Timestamp { get; private set; }

    public abstract uint GetID();

    public void RefreshTime() => Timestamp = (ulong)Clock.Source.GetLocalNow().Ticks;
}
