/*
 * Gives the menu's list pages their common course. A door calls EnterModal, which fills the list
 * from the subclass's GetEntries and enters under its Title; EndModal leaves, and Finish empties
 * the list.
 */
namespace Tessary.UI.Home;

/// <summary>A page of the menu: a title over a list of entries.</summary>
public abstract class HomeMenuPage<T> : FadingListPage<T> where T : HomeMenuPage<T>
{
    [Authored] UIItemGrid list;

    protected override UIItemGrid List => list;

    protected abstract int Title { get; }

    public void EnterModal(Action? endCallback = null)
    {
        Init();
        Show(true);
        // The spread runs a lazy GetEntries to its end here, so the entries are made anew each
        // time the page is entered.
        list.CreateItems([.. GetEntries()]);
        Enter(new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(Title),
            showBackButton = PageContext.ShowMode.Show,
        }, endCallback, 1);
    }

    public void EndModal() => Leave();

    protected abstract IEnumerable<HomeMenuEntry> GetEntries();

    protected override void Finish() => list.Clear();

    /// <param name="url">Behind the address of the notice pages, unless it is a whole one.</param>
    protected static HomeMenuEntry Article(string? name, string? url, HomeMenuSymbol symbol)
    {
        var title = name ?? "";
        // "https" begins with "http" too, so both count as whole. A null url gives null == true,
        // which is false.
        var isWhole = url?.StartsWith(Uri.UriSchemeHttp, StringComparison.Ordinal) == true;
        return new(title, () => CommonUIManager.Instance.GetWebViewDialog().EnterModal(title, url, false, 0, isWhole))
        {
            Symbol = symbol,
        };
    }
}

abstract class HomeMenuPageDoor<T>(UIPageManager.Page page) : PageDoor<T>(page) where T : HomeMenuPage<T>
{
    protected override void Enter(T page, PageCall call) => page.EnterModal(call.Closed);

    protected override void Leave(T page) => page.EndModal();
}
