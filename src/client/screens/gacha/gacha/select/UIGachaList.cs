/*
 * Lists the draws in sorted order and passes a press on one of their buttons to a callback. Setup
 * stores that callback and must come before StartSelect, because SetupRenderer hands the stored
 * value to each icon.
 */
namespace Tessary.UI.Gacha;

/// <summary>All draws as a plain list, each with its first two ways to draw.</summary>
public sealed class UIGachaList : UIItemGrid
{
    public delegate void DoGacha(Connect.GachaDetailMst detail);

    DoGacha? callback;

    public void Setup(DoGacha? callback)
    {
        Recycle = false;
        this.callback = callback;
    }

    public void StartSelect()
    {
        Init();
        CreateItems([.. GachaDataHolder.GetSortedDataArray()]);
        LayoutItems();
    }

    public void ResetAllItems()
    {
        foreach (var icon in GetItemRenderersEnumerator()) ((UIGachaIcon)icon).Reset(true);
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        base.SetupRenderer(renderer, itemIndex, data);
        ((UIGachaIcon)renderer).Create(data as UIGachaData, callback);
    }
}

public sealed class UIGachaIcon : UIIconicButton
{
    [Authored] Label idLabel, nameLabel;
    [Authored] UIProxyButton button1, button2;

    public UIGachaData? GachaData => UserData as UIGachaData;

    /// <summary>
    /// Null data clears the item's UserData but leaves labels and buttons as they were.
    /// </summary>
    public void Create(UIGachaData? data, UIGachaList.DoGacha? callback)
    {
        UserData = data;
        if (data is null) return;
        Owner.Name = data.name;
        nameLabel.Text = data.name;
        idLabel.Text = Wording.Plain(data.id);
        // The details come from the master list by draw id, not from the detailList of the data
        // passed in.
        var details = DataManager.Instance.GachaDetailMstList.FindAll(detail => detail.GachaID == data.id);
        Offer(button1, 0);
        Offer(button2, 1);

        void Offer(UIProxyButton button, int index)
        {
            // A draw with one detail shows only the first button; a third detail or later ones get
            // none.
            button.Owner.Active = index < details.Count;
            if (!button.Owner.Active) return;
            button.SetText(details[index].Name);
            button.SetClickCallback(() => callback?.Invoke(details[index]));
        }
    }
}
