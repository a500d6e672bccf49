namespace Tessary.UI.Base;

/// <summary>
/// Hands a drag on to something else. Whoever was told of the beginning is told of the end, wherever the object that
/// the finger holds has got to since.
/// </summary>
sealed class DragRelay
{
    Component? receiver;

    /// <param name="to">The nearest handler above the object without one.</param>
    public void Begin(SceneObject from, Component? to, PointerEvent e)
    {
        receiver = to != null ? to : FindAbove(from);
        (receiver as IBeginDrag)?.OnBeginDrag(e);
    }

    public void Drag(PointerEvent e) => (receiver as IDrag)?.OnDrag(e);

    public void End(PointerEvent e)
    {
        (receiver as IEndDrag)?.OnEndDrag(e);
        receiver = null;
    }

    static Component? FindAbove(SceneObject from)
    {
        for (var at = from.Parent; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IBeginDrag && component.IsActiveAndEnabled) return component;
        return null;
    }
}

/// <summary>Takes over a button's drags like a scroll view: the finger that scrolls doesn't press.</summary>
public interface IScrollingOwner
{
    bool IsDragging { get; }
}
