/*
 * Passes each pointer call on to its own event list, which runs the bindings from content before
 * the listeners from code. Handling down and click makes its object a candidate for the press and
 * the click, so handlers of those further up are not reached.
 */
namespace Vantrel.UI;

/// <summary>Lets content and code listen to presses on any object.</summary>
public sealed class PointerTrigger : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    [Authored(Optional = true)] public EventList<PointerEvent> Down = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Up = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Clicked = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Entered = new();
    [Authored(Optional = true)] public EventList<PointerEvent> Exited = new();

    public void OnPointerDown(PointerEvent e) => Down.Invoke(e);
    public void OnPointerUp(PointerEvent e) => Up.Invoke(e);
    public void OnPointerClick(PointerEvent e) => Clicked.Invoke(e);
    public void OnPointerEnter(PointerEvent e) => Entered.Invoke(e);
    public void OnPointerExit(PointerEvent e) => Exited.Invoke(e);
}
