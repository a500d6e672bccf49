/*
 * Offers the first finger's drag to the callback and passes on what it doesn't take. A true answer
 * to BeginDrag or Drag ends the handling; otherwise the DragRelay gets the event for dragOwner or
 * the nearest handler above. OnEndDrag tells only the relay: the callback hears Up when
 * OnPointerUp ends the drag.
 */
namespace Tessary.UI.Base;

public partial class UIProxyButton : IBeginDrag, IDrag, IEndDrag
{
    readonly DragRelay relay = new();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Finger > 0) return;
        if (useDrag && IsSelectable())
        {
            // Holds even if the callback declines the drag: the release won't click.
            skipClick = true;
            if (callback != null)
            {
                pointerPos = UIBase.ScreenPosToLocal(Owner.Rect, e.Position);
                pointerState = PointerState.Drag;
                PlayAnimation(AnimState.Default, 0);
                if (Tell(EventType.BeginDrag, e)) return;
            }
            if (EventSystem.Current is { Exists: true } system) system.Select(null);
        }
        // The receiver must hear of the drag before LeadsScrolling is asked, since its IsDragging
        // may only turn true in OnBeginDrag.
        relay.Begin(Owner, dragOwner, e);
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
        relay.Drag(e);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Finger <= 0) relay.End(e);
    }

    bool LeadsScrolling
    {
        get
        {
            if (dragOwner is ScrollView { IsDragging: true } or IScrollingOwner { IsDragging: true }) return true;
            for (var at = Owner.Parent; at != null; at = at.Parent)
                if (at.Get<ScrollView>() is { IsDragging: true }) return true;
            return false;
        }
    }
}
