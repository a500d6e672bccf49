/*
 * Supplies the shop tab's products and asks before buying; a yes passes the product's id and price
 * to the buy callback.
 */
namespace Tessary.UI;

/// <summary>What the dungeon's merchant sells. Whoever opened the page does the buying.</summary>
public sealed partial class UIQuestSelectPage
{
    [Authored] UIItemGrid shopList;

    Rows<UIQuestShopItem, UIQuestShopData> shopRows;
    Action<int, int>? buy;

    /// <summary>
    /// Without a buyer the list is empty, which also hides the shop's tab.
    /// </summary>
    List<UIQuestShopData> Products => buy is null ? [] : QuestShopDataHolder.GetProducts(dungeonID);

    void AskToBuy(UIQuestShopData product)
    {
        if (IsTransitionBusy() || product.isSoldOut) return;
        MessageBox.Ask(QuestMsg.Shop, Wording.Of(QuestMsg.BuyQuestion, product.name, product.price), isYes =>
        {
            // The answer comes later, when the page may already be gone.
            if (isYes && this != null) buy?.Invoke(product.dungeonShopID, product.price);
        });
    }
}
