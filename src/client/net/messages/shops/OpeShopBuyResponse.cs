/*
 * Has the base class put the received purchase rows into DataManager's list.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeShopBuyResponse : ListResponse<T_OPE_SHOP_BUY, OpeShopBuy>
{
    protected override List<OpeShopBuy> Target => DataManager.Instance.OpeShopBuyList;
}
