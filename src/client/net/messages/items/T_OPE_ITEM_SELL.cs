using Tessary.Data;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ITEM_SELL() : RecordTable<T_OPE_ITEM_SELL, OpeItemSell>(ConnectkeyConst.T_OPE_ITEM_SELL,
    Column(P_ITEM_MATERIAL_INFO, (ref r) => ref r.ItemMaterialInfo))
{
    public static JsonKeyValue GetJsonMaterial(List<ItemParam> items) => Row(ItemTexts.Amounts(items));
}
