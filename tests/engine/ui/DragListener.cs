/*
 * Notes the drag calls it gets in order, a drop together with the name of what was dropped.
 */
namespace Vantrel.Tests;

class DragListener : PressListener, IBeginDrag, IDrag, IEndDrag, IDrop
{
    public void OnBeginDrag(PointerEvent e) => Note("begin");
    public void OnDrag(PointerEvent e) => Note("drag");
    public void OnEndDrag(PointerEvent e) => Note("end");
    public void OnDrop(PointerEvent e) => Note($"drop {e.Dragged!.Name}");
}
