namespace Tessary.UI;

/// <summary>An item that can be won, or has been.</summary>
public sealed class UIRewardRow : Component
{
    [Authored] Image icon;
    [Authored(Optional = true)] Label? nameText;
    [Authored] Label count;
    [Authored(Optional = true)] SceneObject? mark;
    [Authored("on the mark", Optional = true)] Label? markText;
    [Authored("opens the item's window", Optional = true)] UIProxyButton? button;

    /// <param name="title">In place of the item's name.</param>
    public void Show(ItemParam item, string? title = null, bool isMarked = false)
    {
        Owner.Active = true;
        nameText.IfExists?.Text = title ?? ItemUtil.GetTypicalName(item, false) ?? "";
        mark.IfExists?.Active = isMarked;
        count.Text = $"×{item.amount}";
        UIPageManager.Instance.LoadIcon(item, icon.Expect());
        button.IfExists?.SetClickCallback(() => UIItemDetailDialog.Show(item.type, item.itemID));
    }

    /// <param name="reason">A text's number: what it was won for. 0 for a find.</param>
    public void ShowWon(ItemParam item, int reason)
    {
        Show(item, null, reason != 0);
        if (markText != null && reason != 0) markText.Text = Wording.Of(reason);
    }
}
