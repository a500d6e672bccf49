namespace Tessary.UI.Unit;

/// <summary>Base of the pages around a list: they take one tap a frame.</summary>
public abstract class UnitListPage<T> : FadingPage<T> where T : UnitListPage<T>
{
    long lastEventFrame = -1;

    protected virtual void OnSelectItem(UIButtonBase item, bool isLongPress) { }

    protected sealed override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        if (isExitPage || lastEventFrame == Time.Frame || !e.item.selectable) return;
        lastEventFrame = Time.Frame;
        OnSelectItem(e.item, e.type == EventType.LongPress);
    }
}
