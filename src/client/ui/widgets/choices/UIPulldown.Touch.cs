/*
 * Turns touches on the list into choices. A press remembers its line, and a release on the same
 * line passes it to OnClickItem, unless a drag has moved the lines in between.
 */
namespace Tessary;

public partial class UIPulldown : IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    bool buttonDownState;
    int buttonDownIndex;
    Vector2 buttonDownPosition;

    public void OnPointerDown(PointerEvent e)
    {
        buttonDownState = true;
        buttonDownIndex = PositionToIndex(e.Position);
        buttonDownPosition = e.Position;
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!buttonDownState) return;
        buttonDownState = false;
        // Both may be −1, which is then told like a tap outside.
        if (PositionToIndex(e.Position) == buttonDownIndex) OnClickItem(buttonDownIndex);
    }

    public void OnBeginDrag(PointerEvent e) { }

    /// <summary>Lines that move away under the finger aren't meant.</summary>
    public void OnDrag(PointerEvent e)
    {
        if (buttonDownState && PositionToIndex(buttonDownPosition) != buttonDownIndex) buttonDownState = false;
    }

    public void OnEndDrag(PointerEvent e) { }

    int PositionToIndex(Vector2 screen)
    {
        if (!ScreenPoint.TryToLocal(ScrollRect.Content!, screen, out var place)
            || MathF.Abs(place.X) > frameWidth * 0.5f)
            return -1;
        var index = (int)MathF.Floor((TotalItemHeight * 0.5f - place.Y) / ItemHeight);
        return index >= 0 && index < numItems ? index : -1;
    }
}
