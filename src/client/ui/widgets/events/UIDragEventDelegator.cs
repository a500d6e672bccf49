namespace Tessary.UI;

/// <summary>Lets a drag on this object move a scroll view elsewhere.</summary>
public class UIDragEventDelegator : Component, IBeginDrag, IDrag, IEndDrag
{
    [Authored] ScrollView? target;

    public void OnBeginDrag(PointerEvent e)
    {
        if (target != null) target.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (target != null) target.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (target != null) target.OnEndDrag(e);
    }
}
