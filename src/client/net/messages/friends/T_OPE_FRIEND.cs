/*
 * Builds the bodies of the friend requests. The methods name the codes they fill, and the values
 * must follow in the same order.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("d1MkN189")]
public sealed class T_OPE_FRIEND() : WireTable<T_OPE_FRIEND>(P_FRIEND_ID, P_REIN_REQ)
{
    /// <summary>
    /// Asking, accepting, refusing, deleting and searching share this body; the action alone tells
    /// them apart.
    /// </summary>
    public static JsonKeyValue GetJsonFriendSend(int friendID) => Row([P_FRIEND_ID], friendID);

    public static JsonKeyValue GetJsonFriendList(int reinReq) => Row([P_REIN_REQ], reinReq);

    public static JsonKeyValue GetJsonFriendFavorite(int friendID, int isFavorite) =>
        Row([P_FRIEND_ID, P_FAVORITE], friendID, isFavorite);

    /// <summary>
    /// Ids 5 and 8 become one text with the separator between them; an empty list gives an empty
    /// text.
    /// </summary>
    public static JsonKeyValue GetJsonFriendGiftSend(List<long> friendIDs) =>
        Row([P_TARGET_FRIEND_INFO], string.Join(UtilityConst.Connma, friendIDs));

    public static JsonKeyValue GetJsonFriendGiftReceive(List<long> giftIDs) =>
        Row([P_GIFT_RECEIVE_INFO], string.Join(UtilityConst.Connma, giftIDs));

    public static JsonKeyValue GetJsonFriendCntAdd(int cntExtUnit) => Row([P_CNT_EXT_UNIT], cntExtUnit);
}
