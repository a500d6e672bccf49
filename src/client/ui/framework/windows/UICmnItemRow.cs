namespace Tessary.UI.Common;

/// <summary>An item in a list: its icon, its name and how many.</summary>
public class UICmnItemRow : UIItemRenderer
{
    [Authored] Image icon;
    [Authored] Label nameText, amountText;

    /// <param name="data">An <see cref="ItemParam"/>.</param>
    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is not ItemParam item) return;
        nameText.Text = ItemUtil.GetTypicalName(item, isShort: false) ?? "";
        amountText.Text = string.Format(CultureInfo.InvariantCulture, "×{0:N0}", item.amount);
        icon.Owner.Active = true;
        UIPageManager.Instance.LoadIcon(item, icon.Expect());
    }
}
