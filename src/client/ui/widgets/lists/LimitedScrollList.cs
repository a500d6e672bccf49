namespace Tessary.UI;

/// <summary>A long list of one column or one row.</summary>
public sealed class LimitedScrollList : RecycledList
{
    /// <summary>Items beyond those that fill the view.</summary>
    const int SpareItems = 3;

    [Authored] QHUIScrollRectEx scrollRect;

    UIRect itemBase;
    float space;

    public QHUIScrollRectEx ScrollRect => scrollRect;

    public float ItemSize => itemBase.SizeDelta[Axis];

    protected override ScrollView View => scrollRect;

    /// <summary>From one item to the next.</summary>
    float Step => ItemSize + space;

    public void SetDirection(Direction dir) => direction = dir;

    /// <summary>The items stay hidden until the owner updates each of them once.</summary>
    public void Setup(SceneObject scrollItemBase, int listCount, float space)
    {
        Init();
        itemBase = scrollItemBase.Rect;
        this.space = space;
        if (Step <= 0) throw new ArgumentException($"The items of {Owner.Path} have no size.");
        Begin(Math.Max(Step * listCount - space, 0));
        MakeItems((int)(scrollArea[Axis] / Step) + SpareItems, scrollItemBase, listCount);
    }

    /// <summary>Keeps one spare item before the first that can be seen.</summary>
    public void UpdateLogic()
    {
        if (items.Count == 0) return;
        while (AnchoredPosition + currentIndex * Step < -1.5f * Step)
            MoveFrontToBack(itemsInstanceCount + currentIndex++);
        while (AnchoredPosition + currentIndex * Step > -0.5f * Step)
            MoveBackToFront(--currentIndex);
    }

    /// <summary>Nothing happens while no item shows the entry.</summary>
    public void RefreshItem(int itemIndex)
    {
        foreach (var item in items)
        {
            if (item.ItemIndex != itemIndex) continue;
            item.Refresh();
            return;
        }
    }

    public void RefreshItems()
    {
        foreach (var item in items) item.Refresh();
    }

    public override Vector2 GetItemPos(int index) =>
        IsVertical ? new Vector2(0, -Step * index) : new Vector2(Step * index, 0);

    protected override LimitedScrollItem MakeItem(SceneObject template, int index)
    {
        var item = base.MakeItem(template, index);
        item.Transform.LocalScale = Vector3.One;
        return item;
    }
}
