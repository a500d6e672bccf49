/*
 * Builds sample data on start and passes it to the grid through CreateItems.
 */
namespace Tessary.UI.Base;

/// <summary>For developers: fills a grid with texts.</summary>
public class UIItemGridTest : Component
{
    [Authored("the own object's without one", Optional = true)] public UIItemGrid? grid;
    [Authored] public string[] texts = ["Orange", "Banana", "Apple"];
    [Authored("more than there are texts begin anew")] public int count = 3;

    protected override void OnStart()
    {
        if (grid == null) grid = Get<UIItemGrid>();
        // With three texts and a count of 5, the first two appear again at the end.
        grid.IfExists?.CreateItems([.. Enumerable.Range(0, count).Select(i => texts[i % texts.Length])]);
    }
}
