namespace Tessary.UI;

/// <summary>A page as it lies on the stack.</summary>
/// <param name="below">The kind that was active when it was added.</param>
public struct PageEntry(IUIPage? page, PageContext context, DispStatus dispStat, UIPageManager.Page below = default)
{
    public IUIPage? page = page;
    public PageContext context = context;
    /// <summary>The common interface when the page was added.</summary>
    public DispStatus dispStat = dispStat;
    public readonly UIPageManager.Page below = below;
}
