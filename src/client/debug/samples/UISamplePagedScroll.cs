/*
 * Lays the authored pages out as a grid of a single row, hands that to the scroll, starts it at
 * the first page and then drives it from each update.
 */
namespace Tessary.UI.Sample;

/// <summary>Pages in a row that go round.</summary>
public class UISamplePagedScroll : Component
{
    [Authored] UIPagedInfiniteScroll scroll;
    [Authored("the pages")] UIRect[] itemRectList = [];

    protected override void OnStart()
    {
        var row = new UIRect[1, itemRectList.Length];
        for (var i = 0; i < itemRectList.Length; i++) row[0, i] = itemRectList[i];
        scroll.IndextInit();
        scroll.SetPageNum(itemRectList.Length, 1, row);
        scroll.ToStartIndex(0, 0);
    }

    protected override void OnUpdate() => scroll.UpdateLogic();
}
