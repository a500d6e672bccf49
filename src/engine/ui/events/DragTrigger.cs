namespace Vantrel.UI;

/// <summary>Lets content and code listen to drags on any object. They no longer reach what scrolls above it.</summary>
public sealed class DragTrigger : Component, IBeginDrag, IDrag, IEndDrag
{
    [Authored(Optional = true)] public EventList<PointerEvent> Began = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Dragged = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Ended = new();

    public void OnBeginDrag(PointerEvent e) => Began.Invoke(e);
    public void OnDrag(PointerEvent e) => Dragged.Invoke(e);
    public void OnEndDrag(PointerEvent e) => Ended.Invoke(e);
}
