/*
 * Shows a shop product with its price or a sold-out text, and the statuses it changes. Show picks
 * the statuses worth a place and hands each to a UIQuestShopFeatureStatus, which sets icon, name
 * and signed value.
 */
namespace Tessary.UI;

/// <summary>A product of a dungeon's shop.</summary>
public sealed class UIQuestShopItem : UIItemRenderer
{
    [Authored] Image icon;
    [Authored] Label nameText;
    [Authored] Label explain;
    [Authored] Label price;
    [Authored] SceneObject coin;
    [Authored("what equipment adds most")] UIQuestShopFeatureStatus[] features = [];

    public void Show(UIQuestShopData product)
    {
        nameText.Text = product.name ?? "";
        explain.Text = product.explain ?? "";
        price.Text = Wording.Of(product.isSoldOut ? QuestMsg.SoldOut : QuestMsg.Price, product.price);
        coin.Active = !product.isSoldOut;
        Get<UIProxyButton>()!.SetSelectable(!product.isSoldOut, true);
        UIPageManager.Instance.LoadIcon(product.type, product.itemID, icon.Expect());
        // Zeros are dropped first so the features fill without gaps: 0, 5, 0, -2 puts 5 and -2 in
        // the first two. Values beyond the last feature are not shown.
        var values = Array.FindAll(product.status ?? [], static status => status.value != 0);
        foreach (var (place, feature) in features.Index())
        {
            feature.Owner.Active = place < values.Length;
            if (place < values.Length) feature.SetFeatureStatus((int)values[place].index, values[place].value);
        }
    }
}

/// <summary>A status that equipment changes, and by how much.</summary>
public sealed class UIQuestShopFeatureStatus : Component
{
    [Authored] ChangeSpriteImage icon;
    [Authored] Label nameText;
    [Authored] Label valueText;

    /// <param name="statusIndex">A <see cref="StatusIndex"/>.</param>
    public void SetFeatureStatus(int statusIndex, int value)
    {
        icon.SetImageSprite(UIConst.StatusIndexToIconIndex((StatusIndex)statusIndex));
        nameText.Text = UIConst.GetParamName((StatusIndex)statusIndex);
        // Gains get a plus sign: 5 becomes +5, -3 stays -3 and 0 stays 0.
        valueText.Text = value.ToString("+#;-#;0", CultureInfo.InvariantCulture);
        // The sign -1, 0 or 1 becomes index 0, 1 or 2, so ValueColors must hold the colours for
        // loss, no change and gain in that order.
        valueText.Color = UIConst.ValueColors[Math.Sign(value) + 1];
    }
}
