namespace Vantrel.UI;

/// <summary>An <see cref="EventList"/> whose listeners get a value.</summary>
[AuthoredRecord]
public class EventList<T>
{
    public List<EventBinding> Bindings = [];
    Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;

    public void Remove(Action<T> listener) => listeners -= listener;

    /// <summary>Keeps what content tied.</summary>
    public void Clear() => listeners = null;

    public void Invoke(T value)
    {
        foreach (var binding in Bindings) binding.Call(value);
        listeners?.Invoke(value);
    }
}
