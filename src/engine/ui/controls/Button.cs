namespace Vantrel.UI;

public class Button : Control, IPointerClick
{
    /// <summary>Called when the finger lifts over the button it pressed.</summary>
    [Authored(Optional = true)] public EventList Clicked = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Finger <= 0 && IsInteractable) Clicked.Invoke();
    }
}
