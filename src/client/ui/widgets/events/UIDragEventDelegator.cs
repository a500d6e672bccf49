namespace Tessary.UI;

/// <summary>Lets a drag on this object move a scroll view elsewhere.</summary>
public class UIDragEventDelegator : Component, IBeginDrag, IDrag, IEndDrag
{
    [Authored] ScrollView? target;

    public void OnBeginDrag(PointerEvent e) => target.IfExists?.OnBeginDrag(e);

    public void OnDrag(PointerEvent e) => target.IfExists?.OnDrag(e);

    public void OnEndDrag(PointerEvent e) => target.IfExists?.OnEndDrag(e);
}
