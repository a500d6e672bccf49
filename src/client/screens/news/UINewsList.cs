/*
 * Fills the scrolling list with the news of one tab, or with the links when the tab is Official.
 * Setup picks and orders the data and creates the rows, and SetupRenderer passes each row its
 * data, the link sprites and the click callback. Those two are kept in fields, so they must be set
 * before CreateItems.
 */
using Vantrel.Assets;

namespace Tessary.UI;

/// <summary>The news of one tab. Rows differ in height, so a layout group on the content places them.</summary>
public sealed class UINewsList : UIItemGrid
{
    const string SnsSpritePath = "Common/UI/Cmn/ot_banner_snsAtlas";

    [Authored("from the built-in texts, for the title has no others")] Label emptyText;

    UINewsListItem.ClickedCallback itemClickCallback;
    SpriteTableAsset? snsSprites;

    IEnumerable<UINewsListItem> Rows => GetItemRenderersEnumerator().Cast<UINewsListItem>();

    public void Setup(int type, NewsLocation location, UINewsListItem.ClickedCallback itemClickCallback)
    {
        Init();
        this.itemClickCallback = itemClickCallback;
        var isOfficial = type == (int)NewsType.Official;
        if (isOfficial && snsSprites == null) snsSprites = BuiltIn.Get<SpriteTableAsset>(SnsSpritePath);
        var shown = isOfficial
            ? NewsDataHolder.GetDataToSNS()
            : NewsDataHolder.GetSortData().Where(news => news.Type == type && news.IsShownAt(location));
        // Turns the order round: entries held as A, B, C are listed as C, B, A.
        CreateItems([.. shown.Reverse().Select(news => new UINewsListItem.Parameter(news, location))]);
        LayoutItems();
        emptyText.Text = UINewsListManager.Text(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000005);
    }

    public void Release()
    {
        foreach (var row in Rows) row.Release();
        Clear();
    }

    public void SetButtonEnabled(bool isEnabled)
    {
        foreach (var row in Rows) row.SetButtonEnabled(isEnabled);
    }

    public void UpdateNormalizedPosition() => ScrollRect.VerticalPosition = 1;

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        // The layout group goes by sibling order, so a reused row has to move to the end to stand
        // where its turn in the set-up puts it.
        renderer.Transform.SetAsLastSibling();
        ((UINewsListItem)renderer).Setup((UINewsListItem.Parameter)data!, snsSprites, itemClickCallback);
    }
}

/// <summary>The tabs of the news.</summary>
public enum NewsType
{
    Event = 0,
    Announce = 1,
    Important = 2,
    /// <summary>Links to our pages elsewhere.</summary>
    Official = 3,
    /// <summary>
    /// Serves as the number of tabs. The values before it must run from 0 without gaps, since they
    /// also pick a tab's text, sprite and position.
    /// </summary>
    Max = 4,
}
