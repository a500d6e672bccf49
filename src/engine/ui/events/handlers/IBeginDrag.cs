/*
 * Comes once the finger has moved DragThreshold, before any OnDrag.
 */
namespace Vantrel.UI;

public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent e);
}
