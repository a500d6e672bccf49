namespace Tessary.UI.Unit;

/// <summary>
/// Base of the dialogs that show what a step costs and pay for it with one request. From the decision on nothing can be
/// pressed, and only an accepted request counts.
/// </summary>
public abstract class UnitGrowthDialog : UICommonWindow
{
    public delegate void CloseCallback(bool isUpdate);

    [Authored] protected UIProxyButton decideButton;

    CloseCallback? closeCallback;
    Action? questJump;
    UIItemDetailDialog? detailDialog;
    bool isSending;

    /// <param name="questJump">In place of the other, when the player leaves for a quest that drops a material.</param>
    public void EnterModal(LayerTypes dispLayer, CloseCallback? closeCallback, Action? questJump = null)
    {
        this.closeCallback = closeCallback;
        this.questJump = questJump;
        decideButton.SetClickCallback(OnClickDecide);
        this.BindTexts();
        StartModal(null, dispLayer, true);
    }

    public override void OnBackKey() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        if (!isSending) Finish(false);
    }

    /// <summary>A material's window closes it on the way to a quest.</summary>
    public override void Close()
    {
        closeCallback = null;
        questJump?.Invoke();
        ExitModal();
    }

    protected abstract void OnClickDecide();

    protected void SetSelectableDecide(bool enable) => decideButton.SetDecidable(enable);

    /// <param name="celebrate">As soon as the server has agreed.</param>
    /// <param name="seconds">For which the dialog stays then.</param>
    /// <param name="closed">After it has told its caller.</param>
    protected void Pay(BaseRequest request, Action? celebrate, float seconds, Action? closed = null)
    {
        if (isSending) return;
        isSending = true;
        decideButton.SetSelectable0(false);
        closeButton.IfExists?.SetSelectable0(false);
        ServerCall.Send(this, request, () =>
        {
            celebrate?.Invoke();
            Tweens.After(seconds, () =>
            {
                Finish(true);
                closed?.Invoke();
            }).OwnedBy(this);
        }, () => Finish(false));
    }

    protected void Finish(bool isUpdated)
    {
        var callback = closeCallback;
        closeCallback = null;
        callback?.Invoke(isUpdated);
        ExitModal();
    }

    /// <summary>A pane past the end of the list is hidden.</summary>
    protected void ShowMaterials(UIRequirementMaterialPane[] panes, List<ItemUtil.ItemInfo> materials)
    {
        foreach (var (i, pane) in panes.Index())
        {
            var (type, id, count) = materials.ElementAtOrDefault(i);
            pane.Owner.Active = id != 0;
            pane.Setup(new(id, count, id != 0 ? GrowthCosts.Owned(type, id) : 0),
                _ => OnClickMaterialInformation(type, id));
        }
    }

    void OnClickMaterialInformation(CmnItemType type, int id)
    {
        if (isSending || detailDialog != null || ItemDataHolder.GetData(id, type) is not { } item) return;
        detailDialog = UIItemDetailDialog.Open(item, default, UIItemDetailDialog.OPTION_READONLY, null, this);
    }
}
