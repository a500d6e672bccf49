namespace Tessary.UI;

/// <summary>A page as it lies on the stack.</summary>
public struct PageEntry(IUIPage? page, PageContext context, DispStatus dispStat)
{
    public IUIPage? page = page;
    public PageContext context = context;
    /// <summary>The common interface when the page was added.</summary>
    public DispStatus dispStat = dispStat;
}
