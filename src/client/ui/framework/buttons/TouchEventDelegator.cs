namespace Tessary.UI.Base;

/// <summary>The channel that the widgets of a page share: through it the page learns what was touched.</summary>
public sealed class TouchEventDelegator(UIButtonBase? owner) : IDisposable
{
    /// <summary>Seconds until a press counts as long.</summary>
    public const float LongPressDuration = 0.4f;

    /// <param name="item">The widget that was touched; its data tells what it stands for.</param>
    public sealed class ClickEvent(EventType type, UIButtonBase item) : EventArgs
    {
        public EventType type { get; } = type;
        public UIButtonBase item { get; } = item;
    }

    public delegate void ClickHandler(object sender, ClickEvent e);

    public event ClickHandler? Handler;

    public UIButtonBase? Owner { get; private set; } = owner;

    public void HandleByEvent(EventType type, UIButtonBase item) => Handler?.Invoke(this, new ClickEvent(type, item));

    public void OnClick(UIButtonBase item) => HandleByEvent(EventType.Click, item);

    public void OnLongPress(UIButtonBase item) => HandleByEvent(EventType.LongPress, item);

    public void OnUp(UIButtonBase item) => HandleByEvent(EventType.Up, item);

    public void Dispose() => Owner = null;
}
