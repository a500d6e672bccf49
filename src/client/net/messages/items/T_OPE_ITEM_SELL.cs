using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ITEM_SELL() : RecordTable<T_OPE_ITEM_SELL, OpeItemSell>(ConnectkeyConst.T_OPE_ITEM_SELL,
    Column(P_ITEM_MATERIAL_INFO, (ref r) => ref r.ItemMaterialInfo))
{
    public static JsonKeyValue GetJsonMaterial(List<ItemParam> items) => Row(ItemTexts.Amounts(items));
}

public sealed class OpeItemSellResponse : ListResponse<T_OPE_ITEM_SELL, OpeItemSell>
{
    protected override List<OpeItemSell> Target => DataManager.Instance.OpeItemSellList;
}

public sealed class ItemSellRequest(bool isMedal, List<ItemParam> items)
    : UserRequest(AT_ITEM_SELL, ATK_ITEM_SELL, URL_ITEM_SELL,
        isMedal ? throw new NotSupportedException("medals have no sale") : T_OPE_ITEM_SELL.GetJsonMaterial(items));
