namespace Tessary.UI;

/// <summary>One of the few items that a long list moves about; it shows the entry of its index.</summary>
public class LimitedScrollItem : CustomComponent
{
    int viewItemCount;
    UIRect? cachedRectTransform;

    /// <summary>Outside the list's entries the item is hidden.</summary>
    public int ItemIndex { get; set; }

    protected UIRect CachedRectTransform =>
        cachedRectTransform != null ? cachedRectTransform : cachedRectTransform = Owner.Rect;

    public virtual void Init(int maxItemCount)
    {
        CachedRectTransform.LocalPosition = Vector3.Zero;
        viewItemCount = maxItemCount;
        Owner.Active = false;
    }

    public void SetPosition(Vector2 pos) => CachedRectTransform.AnchoredPosition = pos;

    /// <summary>Overrides call this first and fill the item when it is active.</summary>
    public virtual void UpdateItem(int index)
    {
        Owner.Active = index >= 0 && index < viewItemCount;
        ItemIndex = index;
    }

    public virtual void Refresh() => UpdateItem(ItemIndex);
}
