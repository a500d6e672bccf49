/*
 * Shows one row for each gift in the master data and lets the player pick one. The owner creates a
 * copy with CreateInstance, opens it with EnterModal and fills it with Setup. A tapped row goes to
 * the OnSelect callback, and SetSelectFarme records it and moves the frame. On closing, the end
 * callback receives the dialog and can read SelectItem.
 */
using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.UI.Friend;

/// <summary>Lets the player choose the gift for friends. The last choice holds, however the dialog is closed.</summary>
public sealed class UIFriendSetGiftDialog : UICommonWindow
{
    public delegate void EndCallback(UIFriendSetGiftDialog dialog);

    [Authored("holds the rows")] UIRect root;
    [Authored("copied for each gift")] UIFriendSetGiftItem itemObj;

    readonly List<UIFriendSetGiftItem> items = [];

    EndCallback? closeCallback;

    /// <summary>None until a row is tapped.</summary>
    public UIFriendSetGiftItem? SelectItem { get; private set; }

    public static UIFriendSetGiftDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIFriendSetGiftDialog>()!;

    public void EnterModal(string titleMsg, LayerTypes dispLayer, EndCallback? closeCallback)
    {
        this.closeCallback = closeCallback;
        this.BindTexts();
        StartModal(titleMsg, dispLayer, true);
    }

    /// <summary>
    /// Rows are added to those already there. The row of selectGiftID is framed but not stored in
    /// SelectItem, so closing without a choice leaves that null.
    /// </summary>
    public void Setup(int selectGiftID, Action<UIFriendSetGiftItem> OnSelect)
    {
        foreach (var gift in MasterUtil.GetGiftMstList())
        {
            var item = SceneObject.Copy(itemObj, root);
            item.Setup(gift, selectGiftID, OnSelect);
            items.Add(item);
        }
    }

    public void SetSelectFarme(UIFriendSetGiftItem item)
    {
        SelectItem = item;
        foreach (var row in items) row.SetActiveSelect(row == item);
    }

    public override void Close()
    {
        // Called before the base closes the window, so the owner can still read the choice from an
        // open dialog.
        closeCallback?.Invoke(this);
        base.Close();
    }

    protected override void OnCloseCallback() => Close();
}

public sealed class UIFriendSetGiftItem : Component
{
    [Authored] Image icon;
    [Authored] Label nameText, numText;
    [Authored] UIRect selectFrame;
    [Authored] UIProxyButton btn;

    public int GiftID { get; private set; }

    public void Setup(GiftMst mst, int selectID, Action<UIFriendSetGiftItem> OnSelect)
    {
        GiftID = mst.GIFT_ID;
        Owner.Active = true;
        Gift.Of(mst).Show(icon, nameText, numText);
        // The row doesn't frame itself; it only reports the tap, and the frame follows
        // SetSelectFarme.
        btn.SetClickCallback(() => OnSelect(this));
        SetActiveSelect(selectID == GiftID);
    }

    public void SetActiveSelect(bool active) => selectFrame.Owner.Active = active;
}
