/*
 * Lists the player's music items in a window that a page opens after a short delay, and shows a
 * chosen piece in a second window. The page passes Leave to the dialog as its close callback, and
 * its Finish takes the dialog down. The dialog fills its list once it is open. The list turns
 * items into Parameter records, and each list item hands its own record back on a click, from
 * which the detail dialog gets its texts.
 */
namespace Tessary.UI;

/// <summary>Holds the window of the music case.</summary>
public sealed class UIItemMusicCasePage : ItemPage<UIItemMusicCasePage>
{
    const float DialogDelay = 0.3f;

    [Authored] SceneObject musicDialogTemplate;

    UIItemMusicCaseDialog? musicDialog;

    public void Setup(Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: true);
        // Owned by the page, so that Finish can kill the wait. Leaving within the 0.3 seconds then
        // opens no window.
        Tweens.After(DialogDelay, () =>
        {
            musicDialog = UIItemMusicCaseDialog.CreateInstance(musicDialogTemplate);
            musicDialog.EnterModal(LayerTypes.Top, Leave);
        }).OwnedBy(this);
    }

    protected override void Finish()
    {
        Tweens.Kill(this);
        // The dialog doesn't exist yet if the page is left during the delay.
        musicDialog.IfExists?.ExitModal();
        musicDialog = null;
    }
}

public sealed class UIItemMusicCaseDialog : UICommonWindow
{
    [Authored] UIItemMusicCaseList scrollList;

    Action? closeCallback;

    public static UIItemMusicCaseDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIItemMusicCaseDialog>()!;

    /// <param name="closeCallback">Closes the window.</param>
    public void EnterModal(LayerTypes dispLayer, Action closeCallback)
    {
        this.closeCallback = closeCallback;
        this.BindTexts();
        StartModal(null, dispLayer, true);
        scrollList.SetUp();
    }

    /// <summary>
    /// The window doesn't close itself on the back key; it asks the page to leave.
    /// </summary>
    public override void OnBackKey() => closeCallback?.Invoke();

    protected override void OnCloseCallback() => closeCallback?.Invoke();
}

/// <summary>The pieces of music that the player has. Being listed takes their new marks away.</summary>
public sealed class UIItemMusicCaseList : UIItemGrid
{
    [Authored] SceneObject detailDialogTemplate;

    public void SetUp()
    {
        Init();
        List<UIItemData> items = [];
        ItemDataHolder.GetDataArrayByCategory(items, ItemCategory.Important);
        // The category holds other important items too, and only those of the type ImportantScore
        // stay.
        items.RemoveAll(static item => MasterUtil.GetItemImportantMst(item.id)
            .IMPORTANT_TYPE != (int)ImportantItemType.ImportantScore);
        CreateItems(
            [.. items.Select(static item =>
                new UIItemMusicCaseListItem.Parameter(item.id, item.name, item.longExplain, item.isNew))]);
        // Has to follow CreateItems: the records have copied isNew by then, so the marks still
        // show this time and are gone the next.
        foreach (var item in items) item.ClearNewData();
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        ((UIItemMusicCaseListItem)renderer).Setup((UIItemMusicCaseListItem.Parameter)data!, piece =>
            UIItemMusicCaseDetailDialog.CreateInstance(detailDialogTemplate)
                .EnterModal(LayerTypes.Top, piece.Title, piece.DescLong));
        renderer.Activate(true);
    }
}

public sealed class UIItemMusicCaseListItem : UIItemRenderer
{
    /// <summary>
    /// A copy of what the list shows, unaffected by later changes to the item's new mark.
    /// </summary>
    public sealed record Parameter(int ID, string Title, string DescLong, bool IsNew);

    [Authored] Label titleText, descText;
    [Authored] UIProxyButton button;
    [Authored] SceneObject newAnimRoot;

    public void Setup(Parameter inData, Action<Parameter> clickCallback)
    {
        // The record serves both as the renderer's data and as what a click returns.
        UserData = inData;
        titleText.Text = inData.Title;
        descText.Text = inData.DescLong;
        newAnimRoot.Active = inData.IsNew;
        button.SetClickCallback(() => clickCallback(inData));
    }
}

public sealed class UIItemMusicCaseDetailDialog : UICommonWindow
{
    [Authored] Label musicTitleText, descText;

    public static UIItemMusicCaseDetailDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIItemMusicCaseDetailDialog>()!;

    public void EnterModal(LayerTypes dispLayer, string musicTitle, string musicDesc)
    {
        musicTitleText.Text = musicTitle;
        descText.Text = musicDesc;
        StartModal(null, dispLayer, true);
    }
}
