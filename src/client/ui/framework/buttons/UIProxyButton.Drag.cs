using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Base;

public partial class UIProxyButton : IBeginDrag, IDrag, IEndDrag
{
    // A row that is moved to another place under way still leads the list it began to drag.
    Component? dragReceiver;

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Finger > 0) return;
        dragReceiver = null;
        if (useDrag)
        {
            skipClick = true;
            if (callback != null)
            {
                pointerPos = UIBase.ScreenPosToLocal(Owner.Rect, e.Position);
                pointerState = PointerState.Drag;
                PlayAnimation(AnimState.Default, 0);
                if (Tell(EventType.BeginDrag, e)) return;
            }
            if (EventSystem.Current is { } system) system.Select(null);
        }
        dragReceiver = FindReceiver();
        (dragReceiver as IBeginDrag)?.OnBeginDrag(e);
        // A finger that scrolls doesn't press.
        if (pointerState == PointerState.Down && LeadsScrolling) ResetState();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Finger > 0) return;
        if (useDrag && pointerState == PointerState.Drag && callback != null)
        {
            pointerPos = UIBase.ScreenPosToLocal(Owner.Rect, e.Position);
            if (Tell(EventType.Drag, e)) return;
        }
        (dragReceiver as IDrag)?.OnDrag(e);
    }

    /// <summary>Whoever was told of the beginning is told of the end.</summary>
    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Finger > 0) return;
        (dragReceiver as IEndDrag)?.OnEndDrag(e);
        dragReceiver = null;
    }

    Component? FindReceiver()
    {
        if (dragOwner != null) return dragOwner != this ? dragOwner : null;
        for (var at = Owner.Parent; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IDrag && component.IsActiveAndEnabled) return component;
        return null;
    }

    bool LeadsScrolling
    {
        get
        {
            if (dragOwner is ScrollView { IsDragging: true }) return true;
            for (var at = Owner.Parent; at != null; at = at.Parent)
                if (at.Get<ScrollView>() is { IsDragging: true }) return true;
            return false;
        }
    }
}
