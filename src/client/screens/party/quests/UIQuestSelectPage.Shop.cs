namespace Tessary.UI;

/// <summary>What the dungeon's merchant sells. Whoever opened the page does the buying.</summary>
public sealed partial class UIQuestSelectPage
{
    [Authored] UIItemGrid shopList;

    Action<int, int>? buy;
    List<UIQuestShopData> products = [];

    /// <summary>Something may be sold out now.</summary>
    public void OnClickFinishDungeonShopBuy()
    {
        DataHolders.SetPossessionsModified();
        ReadShop();
        shopList.CreateItems([.. products]);
        if (CommonUIManager.Instance.HeaderRenderer is { Exists: true } header) header.UpdateAll();
    }

    /// <returns>Whether there is anything on offer.</returns>
    bool ReadShop()
    {
        QuestShopDataHolder.Clear();
        var rows = MasterUtil.GetDungeonShopMstAccessor().Where(row => buy is not null && row.DUNGEON_ID == dungeonID);
        products = [.. QuestShopDataHolder.GetShopItemList([.. rows])
            .Select(static item => QuestShopDataHolder.GetQuest(item.dungeonShopID, item.itemID, item.cmnItemType))
            .OrderBy(static product => product.order)];
        return products.Count > 0;
    }

    void AskToBuy(UIQuestShopData product)
    {
        if (product.isSoldOut) return;
        MessageBox.Ask(QuestMsg.Shop, Wording.Of(QuestMsg.BuyQuestion, product.name, product.price), isYes =>
        {
            if (isYes && this != null) buy?.Invoke(product.dungeonShopID, product.price);
        });
    }
}
