/*
 * Fills an item grid with entries whose Ids run from 0 to 29. SetUp creates the items and lays
 * them out; SetupRenderer ties each renderer to its entry, the touch handler and its text.
 */
namespace Tessary.UI.Sample;

/// <summary>A list of thirty numbers.</summary>
public class UISampleList : UIItemGrid
{
    const int Count = 30;

    public void SetUp()
    {
        Init();
        CreateItems([.. Enumerable.Range(0, Count).Select(static id => new UISampleListItem.Parameter { Id = id })]);
        LayoutItems();
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.TouchEvent = TouchEvent;
        renderer.UserData = data;
        if (renderer is UISampleListItem item && data is UISampleListItem.Parameter parameter) item.Setup(parameter);
        renderer.Owner.Active = true;
        renderer.Activate(true);
    }
}
