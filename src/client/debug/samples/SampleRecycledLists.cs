/*
 * Shows many entries, 5000 by default, in a list and a grid that reuse their items. OnStart sets
 * both up and fills them, and OnUpdate then drives them.
 */
namespace Tessary.UI.Sample;

/// <summary>A list and a grid that have to do with a few items.</summary>
public class SampleRecycledLists : Component
{
    [Authored] LimitedScrollList list;
    [Authored] LimitedScrollItem listItem;
    [Authored] LimitedScrollListGrid grid;
    [Authored] LimitedScrollItem gridItem;
    [Authored] int count = 5000;

    protected override void OnStart()
    {
        list.Setup(listItem.Owner, count, 0);
        grid.Setup(gridItem, count);
        Fill(list);
        Fill(grid);
    }

    /// <summary>
    /// Comes after Setup, and gives the items that exist by then the first indices, from 0 on.
    /// </summary>
    static void Fill(RecycledList list)
    {
        for (var i = 0; i < list.ScrollItems.Count; i++) list.ScrollItems[i].UpdateItem(i);
    }

    protected override void OnUpdate()
    {
        list.UpdateLogic();
        list.ScrollRect.UpdateLogic();
        grid.UpdateLogic();
    }
}
