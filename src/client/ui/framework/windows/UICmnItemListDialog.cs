/*
 * Shows a title, a description and a grid of items taken from an InitializePackage. EnterModal
 * keeps the caller's package itself, and OnHide empties it on closing, so a package must get its
 * items and callback again before it is reused.
 */
namespace Tessary.UI.Common;

/// <summary>Shows a list of items, such as what a reward holds.</summary>
public class UICmnItemListDialog : UICommonWindow
{
    public class InitializePackage
    {
        public string titleMessage = "";
        public string descMessage = "";
        public ItemParam[] itemParams = [];
        /// <summary>When the dialog has closed.</summary>
        public Action? closeCallback;

        public void Clear()
        {
            itemParams = [];
            closeCallback = null;
        }
    }

    [Authored] Label descText;
    [Authored("its rows show the items")] UIItemGrid itemList;

    InitializePackage? package;

    public static UICmnItemListDialog? CreateInstance(SceneObject template) =>
        template.Copy().Get<UICmnItemListDialog>();

    public void EnterModal(InitializePackage package)
    {
        this.package = package;
        descText.Text = package.descMessage;
        StartModal(package.titleMessage, LayerTypes.High, true);
        itemList.CreateItems(Array.ConvertAll(package.itemParams, static item => (object?)item));
    }

    protected override void OnStart()
    {
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    protected override void OnHide()
    {
        // Read before Clear, which sets it to null. Clearing before the call also lets the
        // callback refill the same package without losing what it puts in.
        var callback = package?.closeCallback;
        package?.Clear();
        callback?.Invoke();
        base.OnHide();
    }
}
