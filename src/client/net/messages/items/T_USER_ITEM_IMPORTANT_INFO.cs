/*
 * Maps the wire columns of the player's important items to ItemImportantInfo, and points the
 * response at the dictionary for them, keyed by ItemImportantID. The counting base is given
 * ItemImportantNum as the profile entry.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_USER_ID names no field, so the record gets no user id.
/// </summary>
[Wire("qa63SJoU"), Wire("RasL8lG2", "_UPDATE")]
public sealed class T_USER_ITEM_IMPORTANT_INFO()
    : RecordTable<T_USER_ITEM_IMPORTANT_INFO, ItemImportantInfo>(
    Column(P_USER_ID),
    Column(P_ITEM_IMPORTANT_ID, (ref r) => ref r.ItemImportantID),
    Column(P_POSSESSION, (ref r) => ref r.Possession),
    Column(P_NEW_RECORD, (ref r) => ref r.NewRecord));

public sealed class UserItemImportantInfoResponse()
    : CountedMapResponse<T_USER_ITEM_IMPORTANT_INFO, ItemImportantInfo>(AdSdk.UserProfileList.ItemImportantNum)
{
    protected override Dictionary<int, ItemImportantInfo> Target => DataManager.Instance.UserItem.ItemImportantInfoList;

    protected override int Key(in ItemImportantInfo row) => row.ItemImportantID;
}
