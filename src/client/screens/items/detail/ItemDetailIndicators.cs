/*
 * Small panels of the item window, each filled by its own Setup. The shared base lets the owner of
 * a panel read or set its size, place it and switch its border line; the panels for rarity, sale,
 * special text and resistances add what they show.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>A panel of the item window, which stacks them by their heights.</summary>
public class UIItemDetailIndicatorBase : Component
{
    [Authored(Optional = true)] UIRect? borderLineTrans;

    public Vector2 BodySize
    {
        get => Owner.Rect.SizeDelta;
        set => Owner.Rect.SizeDelta = value;
    }

    public void SetPosition(float x, float y) => Owner.Rect.AnchoredPosition = new Vector2(x, y);

    /// <summary>
    /// The border line is optional; a panel without one ignores the call.
    /// </summary>
    public void SetActiveBorderLine(bool active) => borderLineTrans.IfExists?.Owner.Active = active;
}

public sealed class UIItemDetailRarityIndicator : UIItemDetailIndicatorBase
{
    const int MaxRarity = 8;
    const float RarityStarWidth = 28;

    [Authored("from left to right")] Image[] rarityStarImages = [];

    public void Setup(int rarity)
    {
        SetRarity(rarity);
        SetActiveBorderLine(false);
    }

    public void SetRarity(int rarity)
    {
        // A rarity above 8 is drawn as 8, and 0 lights no star.
        var count = Math.Min(rarity, MaxRarity);
        for (var i = 0; i < rarityStarImages.Length; i++)
        {
            rarityStarImages[i].Owner.Active = i < count;
            // Centres the lit stars around 0: with rarity 3 they stand at -28, 0 and 28, with
            // rarity 4 at -42, -14, 14 and 42.
            rarityStarImages[i].Owner.Rect.AnchoredPosition = new Vector2(RarityStarWidth * (i - (count - 1) / 2f), 0);
        }
    }
}

public sealed class UIItemDetailSellerIndicator : UIItemDetailIndicatorBase
{
    const int ForZel = 1;
    const int NotForSale = 30500113;

    [Authored] Label sellValueText;
    [Authored] UIProxyButton sellButton;

    public void Setup(int sellType, int sellValue, int quantity, Action clickSellButton)
    {
        // Any sell type but ForZel shows the not-for-sale wording, whatever sellValue holds.
        sellValueText.Text = sellType == ForZel ? Wording.Grouped(sellValue) : Wording.Of(NotForSale);
        sellButton.SetClickCallback(clickSellButton);
        SetSellButtonSelectable(sellType == ForZel && quantity > 0);
    }

    public void SetSellButtonSelectable(bool enable) => sellButton.SetSelectable(enable, true);
}

public sealed class UIItemDetailSpecialityIndicator : UIItemDetailIndicatorBase
{
    [Authored] Label descriptionText;

    public void Setup(string? description, bool isShowBorderLine)
    {
        descriptionText.Text = description ?? "";
        SetActiveBorderLine(isShowBorderLine);
    }
}

public sealed class UIItemDetailResistanceIndicator : UIItemDetailIndicatorBase
{
    [Authored] UIElementResist ElementResists;
    [Authored] UIStatResist BadstatResists;

    /// <summary>Both as an item keeps them.</summary>
    public void Setup(int[] resistElements, int[] resistBadStatus)
    {
        ElementResists.Setup(resistElements);
        // The status panel takes a whole UIItemData, so one is made with only the resistances
        // filled in.
        BadstatResists.Setup(new UIItemData { resistStats = resistBadStatus });
    }
}
