namespace Tessary.UI;

/// <summary>A long grid with so many columns, or rows where it scrolls sideways.</summary>
public class LimitedScrollListGrid : RecycledList
{
    const int SpareLines = 2, SpareLinesAtRest = 3;

    [Authored] Vector2 cellSize;
    [Authored] ScrollView scrollRect;
    [Authored("shown while there is something to scroll", Optional = true)] ScrollBar? scrollbar;
    [Authored("in the middle of the view")] bool centerAlignment;
    [Authored("columns of a grid that scrolls down, rows of one that scrolls sideways")] int columnOrRowCount = 1;

    bool isWhole;

    public float ItemSize => cellSize[Axis];

    public float CenterAlignmentOffset => (scrollArea[1 - Axis] - cellSize[1 - Axis] * columnOrRowCount) * 0.5f;

    protected override ScrollView View => scrollRect;

    /// <summary>The items stay hidden until the owner updates each of them once.</summary>
    public void Setup(LimitedScrollItem itemBaseObject, int listCount)
    {
        Init();
        if (ItemSize <= 0 || columnOrRowCount < 1)
            throw new InvalidOperationException($"The cells of {Owner.Path} have no size.");
        var lines = (listCount - 1) / columnOrRowCount + 1;
        Begin(lines * ItemSize);
        var isScrolling = scrollArea[Axis] < lines * ItemSize;
        scrollbar.IfExists?.Owner.Active = isScrolling;
        var count = isScrolling ? columnOrRowCount * ((int)(scrollArea[Axis] / ItemSize) + SpareLines)
            : IsVertical ? listCount + SpareLinesAtRest * columnOrRowCount : listCount;
        isWhole = count >= listCount;
        MakeItems(count, itemBaseObject.Owner, listCount);
    }

    public void UpdateLogic()
    {
        // Every entry has an item of its own, which must stay when the content is pulled.
        if (!isInit || isWhole) return;
        while (Offset < -ItemSize)
        {
            for (var i = 0; i < columnOrRowCount; i++) MoveFrontToBack(currentIndex + itemsInstanceCount + i);
            currentIndex += columnOrRowCount;
        }
        while (Offset > 0)
        {
            for (var i = 0; i < columnOrRowCount; i++) MoveBackToFront(currentIndex - 1 - i);
            currentIndex -= columnOrRowCount;
        }
    }

    /// <summary>How far the front line is from the edge of the view.</summary>
    float Offset => AnchoredPosition + currentIndex / columnOrRowCount * ItemSize;

    public override Vector2 GetItemPos(int index)
    {
        var line = MathF.Floor((float)index / columnOrRowCount);
        var place = index % columnOrRowCount;
        if (place < 0) place += columnOrRowCount;
        return IsVertical
            ? new Vector2((centerAlignment ? CenterAlignmentOffset : -0.5f * cellSize.X) + place * cellSize.X,
                -line * cellSize.Y)
            : new Vector2(line * cellSize.X, -place * cellSize.Y - (centerAlignment ? CenterAlignmentOffset : 0));
    }
}
