namespace Vantrel.UI;

/// <summary>Listeners tied by content or added by code. Changes during a call count from the next one.</summary>
[AuthoredRecord]
public class EventList
{
    public List<EventBinding> Bindings = [];
    Action? listeners;

    public void Add(Action listener) => listeners += listener;

    public void Remove(Action listener) => listeners -= listener;

    /// <summary>Keeps what content tied.</summary>
    public void Clear() => listeners = null;

    public void Invoke()
    {
        foreach (var binding in Bindings) binding.Call();
        listeners?.Invoke();
    }
}
