namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    const int maxAllocPages = 2;
    const int NoPage = -1;

    /// <summary>The pages that have items: the current one, and the one that comes into sight.</summary>
    readonly int[] allocatedPages = new int[maxAllocPages];

    /// <summary>Where those two lie in an endless row of pages.</summary>
    readonly int[] allocatedOfs = new int[maxAllocPages];

    public int CurrentPage => allocatedPages[0];

    /// <summary>One or two pages never go round.</summary>
    public bool IsPagenateCyclic => Pagenate && PagenateCyclic && NumPages > 2;

    /// <summary>Where the page rests, as a position of the scroll view; outside 0 to 1 in an endless row.</summary>
    public float PageToPosition(int page) => NumPages < 2 ? 0 : (float)page / (NumPages - 1);

    public int GetPageCyclic(int page, int count) => count < 1 ? 0 : (page % count + count) % count;

    /// <summary>Where a page with items lies; 0 for others.</summary>
    int GetAllocatedOfs(int page) =>
        allocatedPages[0] == page ? allocatedOfs[0] : allocatedPages[1] == page ? allocatedOfs[1] : 0;

    int PlaceOf(int page) => IsPagenateCyclic ? GetAllocatedOfs(page) : page;

    /// <summary>Jumps there.</summary>
    public void SetCurrentPage(int page)
    {
        if (!Pagenate) return;
        if (!VertArrange) ScrollRect.HorizontalPosition = PageToPosition(page);
        if (IsPagenateCyclic) ApplyAllocateOfs(ScrollRect.NormalizedPosition - new Vector2(0.01f, 0));
        else ActivatePage(page, NoPage);
    }

    void LayoutPages()
    {
        if (VertArrange) ScrollRect.VerticalPosition = 1;
        else ScrollRect.HorizontalPosition = 0;
        allocatedPages[0] = allocatedOfs[0] = 0;
        for (var page = 0; page < (Recycle ? 1 : NumPages); page++) ProvidePage(page, page);
    }

    void OnScrollPages(Vector2 position)
    {
        if (!Recycle || NumItems == 0 || NumPages <= 1) return;
        if (IsPagenateCyclic)
        {
            ApplyAllocateOfs(position);
            return;
        }
        var (nearest, other) = PagesAt(position.X);
        ActivatePage(Math.Clamp(nearest, 0, NumPages - 1), Math.Clamp(other, 0, NumPages - 1));
    }

    /// <summary>The page nearest to a position, and the one that shows beside it.</summary>
    (int Nearest, int Other) PagesAt(float position)
    {
        var place = position * (NumPages - 1);
        var nearest = (int)MathF.Round(place);
        return (nearest, nearest + MathF.Sign(place - nearest));
    }

    /// <summary>For an endless row of pages.</summary>
    void ApplyAllocateOfs(Vector2 position)
    {
        var (nearest, other) = NumPages < 2 ? (0, 0) : PagesAt(position.X);
        Allocate(GetPageCyclic(nearest, NumPages), nearest, GetPageCyclic(other, NumPages), other);
    }

    void ActivatePage(int page, int second) => Allocate(page, PlaceOf(page), second, PlaceOf(second));

    /// <summary>Leaves items to these two pages; where a page has them in that place already, it keeps them.</summary>
    void Allocate(int page, int place, int second, int secondPlace)
    {
        if (second == page) second = NoPage;
        for (var i = 0; i < maxAllocPages; i++)
        {
            var old = allocatedPages[i];
            var oldPlace = allocatedOfs[i];
            var stays = (old == page && oldPlace == place) || (old == second && oldPlace == secondPlace);
            if (!stays) ExpirePage(old);
        }
        allocatedPages[0] = page;
        allocatedPages[1] = second;
        allocatedOfs[0] = place;
        allocatedOfs[1] = secondPlace;
        ProvidePage(page, place);
        ProvidePage(second, secondPlace);
    }

    void ExpirePage(int page)
    {
        if (Recycle && page >= 0) ExpireItems(page * numItemsInPage, (page + 1) * numItemsInPage);
    }

    void ProvidePage(int page, int place)
    {
        if (page < 0) return;
        var cursor = new Positioner();
        InitPositioner(ref cursor, place);
        ProvideItems(ref cursor, page * numItemsInPage, (page + 1) * numItemsInPage);
    }

    protected void DrawDebugText()
    {
        if (DebugText == null) return;
        DebugText.Text = $" allocatedPages : [{allocatedPages[0]}/ {allocatedPages[1]}] \n"
            + $" allocatedOfs   : [{allocatedOfs[0]}/ {allocatedOfs[1]}] \n";
    }
}
