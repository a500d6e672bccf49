using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>What the dungeon's merchant sells. Whoever opened the page does the buying.</summary>
public sealed partial class UIQuestSelectPage
{
    [Authored] UIItemGrid shopList;

    Rows<UIQuestShopItem, UIQuestShopData> shopRows;
    Action<int, int>? buy;

    List<UIQuestShopData> Products => buy is null ? [] : QuestShopDataHolder.GetProducts(dungeonID);

    void AskToBuy(UIQuestShopData product)
    {
        if (IsTransitionBusy() || product.isSoldOut) return;
        var question = Wording.Of(QuestMsg.BuyQuestion, product.name, product.price);
        if (product.type == CmnItemType.CmnItemTypeItemEquip) question += $"\n\n{TellWearers(product.itemID)}";
        MessageBox.Ask(QuestMsg.Shop, question, isYes =>
        {
            if (isYes && this != null) buy?.Invoke(product.dungeonShopID, product.price);
        });
    }

    static string TellWearers(int itemId) => SpareEquipment.WearersOf(itemId) is { Length: > 0 } wearers
        ? Wording.Of(QuestMsg.WornBy, string.Join(" / ", wearers.Select(static unit => unit.nameShort)))
        : Wording.Of(QuestMsg.WornByNobody);
}
