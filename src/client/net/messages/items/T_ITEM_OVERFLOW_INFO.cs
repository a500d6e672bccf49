/*
 * Maps items that overflowed, by type, id, count and destination, to ItemOverflowInfo and puts
 * them into DataManager's ItemOverflowInfoList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("XVLyMJ7q")]
public sealed class T_ITEM_OVERFLOW_INFO()
    : RecordTable<T_ITEM_OVERFLOW_INFO, ItemOverflowInfo>(
    Column(P_ITEM_TYPE, (ref r) => ref r.ItemType),
    Column(P_ID, (ref r) => ref r.Id),
    Column(P_CNT, (ref r) => ref r.Cnt),
    Column(P_DESTINATION, (ref r) => ref r.Destination));

public sealed class ItemOverflowInfoResponse : ListResponse<T_ITEM_OVERFLOW_INFO, ItemOverflowInfo>
{
    protected override List<ItemOverflowInfo> Target => DataManager.Instance.ItemOverflowInfoList;
}
