/*
 * Puts the received item sale rows into DataManager's OpeItemSellList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeItemSellResponse : ListResponse<T_OPE_ITEM_SELL, OpeItemSell>
{
    protected override List<OpeItemSell> Target => DataManager.Instance.OpeItemSellList;
}
