/*
 * Builds the body of an item sale, sends it, and puts received sale rows into DataManager's
 * OpeItemSellList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("zv9OAJL4")]
public sealed class T_OPE_ITEM_SELL() : RecordTable<T_OPE_ITEM_SELL, OpeItemSell>(
    Column(P_ITEM_MATERIAL_INFO, (ref r) => ref r.ItemMaterialInfo))
{
    /// <summary>
    /// Three of item 7 and one of item 9 become "7:3" and "9:1", joined into one text.
    /// </summary>
    public static JsonKeyValue GetJsonMaterial(List<ItemParam> items) => Row(ItemTexts.Amounts(items));
}

public sealed class OpeItemSellResponse : ListResponse<T_OPE_ITEM_SELL, OpeItemSell>
{
    protected override List<OpeItemSell> Target => DataManager.Instance.OpeItemSellList;
}

/// <summary>
/// The check runs before the body is built.
/// </summary>
[ServerAction("ITEM_SELL", "w5nQ3uCA", "vrwyto6kPENmBmUh", "msjzLpoaz7ntXRAu", Error = "0501")]
public sealed class ItemSellRequest(bool isMedal, List<ItemParam> items)
    : UserRequest(
        isMedal ? throw new NotSupportedException("medals have no sale") : T_OPE_ITEM_SELL.GetJsonMaterial(items));
