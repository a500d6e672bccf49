/*
 * Sells materials, sending their ids and amounts in a T_OPE_ITEM_SELL body.
 */
using Tessary.Data;
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ItemSellRequest(bool isMedal, List<ItemParam> items)
    : UserRequest(AT_ITEM_SELL, ATK_ITEM_SELL, URL_ITEM_SELL)
{
    /// <summary>
    /// Throws during construction, so a request for medals never exists.
    /// </summary>
    readonly List<ItemParam> items = isMedal ? throw new NotSupportedException("medals have no sale") : items;

    protected override void CreateOperation() =>
        AddBody(T_OPE_ITEM_SELL.ClassName(), T_OPE_ITEM_SELL.GetJsonMaterial(items));
}
