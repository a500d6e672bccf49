/*
 * Puts the received item overflow rows into DataManager's ItemOverflowInfoList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ItemOverflowInfoResponse : ListResponse<T_ITEM_OVERFLOW_INFO, ItemOverflowInfo>
{
    protected override List<ItemOverflowInfo> Target => DataManager.Instance.ItemOverflowInfoList;
}
