namespace Tessary.UI;

/// <summary>
/// What the lists share that keep only a few items: those that scroll out at one end go to the other and show the next
/// entries. The owner calls UpdateLogic every frame.
/// </summary>
public abstract class RecycledList : CustomComponent
{
    public enum Direction { Vertical = 0, Horizontal = 1 }

    [Authored("scroll axis")] protected Direction direction;

    /// <summary>In the order of the entries that they show.</summary>
    protected readonly List<LimitedScrollItem> items = [];

    /// <summary>Holds the items; the scroll view moves it.</summary>
    protected UIRect cachedRectTransform;
    protected Vector2 scrollArea;
    protected int itemsInstanceCount;

    /// <summary>The entry of the front item.</summary>
    protected int currentIndex;
    protected bool isInit;

    public List<LimitedScrollItem> ScrollItems => items;

    /// <summary>Falls as the list scrolls to its end.</summary>
    public float AnchoredPosition =>
        IsVertical ? -cachedRectTransform.AnchoredPosition.Y : cachedRectTransform.AnchoredPosition.X;

    protected bool IsVertical => direction == Direction.Vertical;

    protected int Axis => IsVertical ? 1 : 0;

    protected abstract ScrollView View { get; }

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        cachedRectTransform = Owner.Rect;
        View.Horizontal = !IsVertical;
        View.Vertical = IsVertical;
        View.Content = cachedRectTransform;
        scrollArea = View.Owner.Rect.Size;
    }

    public abstract Vector2 GetItemPos(int index);

    /// <summary>Back to the first entry, with a new length.</summary>
    protected void Begin(float length)
    {
        View.Stop();
        cachedRectTransform.AnchoredPosition = Vector2.Zero;
        cachedRectTransform.SizeDelta = IsVertical ? new Vector2(0, length) : new Vector2(length, 0);
        currentIndex = 0;
    }

    /// <summary>Uses the items there are and makes what is missing. All are hidden until they are updated.</summary>
    protected void MakeItems(int count, SceneObject template, int listCount)
    {
        while (items.Count > count)
        {
            if (items[^1] != null) Destroy(items[^1].Owner);
            items.RemoveAt(items.Count - 1);
        }
        itemsInstanceCount = count;
        for (var i = 0; i < count; i++)
        {
            if (i == items.Count) items.Add(MakeItem(template, i));
            items[i].Init(listCount);
            items[i].SetPosition(GetItemPos(i));
        }
    }

    protected virtual LimitedScrollItem MakeItem(SceneObject template, int index)
    {
        var made = Ovrane.Util.Instantiate(template, cachedRectTransform);
        made.Name = index.ToString(System.Globalization.CultureInfo.InvariantCulture);
        if (made.Get<LimitedScrollItem>() is { } item) return item;
        throw new InvalidOperationException($"The template of {Owner.Path} has no {nameof(LimitedScrollItem)}.");
    }

    protected void MoveFrontToBack(int index)
    {
        var item = items[0];
        items.RemoveAt(0);
        items.Add(item);
        Show(item, index);
    }

    protected void MoveBackToFront(int index)
    {
        var item = items[^1];
        items.RemoveAt(items.Count - 1);
        items.Insert(0, item);
        Show(item, index);
    }

    void Show(LimitedScrollItem item, int index)
    {
        item.SetPosition(GetItemPos(index));
        item.UpdateItem(index);
    }
}
