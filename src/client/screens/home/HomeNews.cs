using Tessary.Connect;
using Tessary.Data;
using Tessary.UI.Data;

namespace Tessary.UI.Home;

/// <summary>What the makers of the game have to tell.</summary>
static class HomeNews
{
    /// <summary>The one to be read first; null for none.</summary>
    public static NoticeMst? Latest =>
        DataManager.Instance.NoticeMstList is { Count: > 0 } list ? list.MinBy(static notice => notice.Priority) : null;

    public static void Open() => Open(null);

    public static void Open(Action? closed)
    {
        if (Latest is not { } notice) return;
        var page = CommonUIManager.Instance.GetWebViewDialog();
        page.SetCloseHideCallback(closed);
        page.EnterModal(notice.Title, NewsDataHolder.ConvertToUiData(notice).Url, false, notice.NoticeType,
            notice.PathFull != 0);
    }
}
