using Tessary.Connect;
using Tessary.Data;

namespace Tessary.UI.Home;

/// <summary>What the makers of the game have to tell.</summary>
static class HomeNews
{
    /// <summary>The one to be read first; null for none.</summary>
    public static NoticeMst? Latest => DataManager.Instance.NoticeMstList is { Count: > 0 } list ? list.MinBy(static notice => notice.Priority) : null;

    public static void Open()
    {
        if (Latest is { } notice) CommonUIManager.Instance.GetWebViewDialog().EnterModal(notice.Title, notice.Url, false, notice.NoticeType, notice.PathFull != 0);
    }
}
