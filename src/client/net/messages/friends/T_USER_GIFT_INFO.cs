/*
 * Maps gifts between friends to UserGiftInfo and puts them into DataManager's UserGiftInfoList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The sender comes with name, level and unit, so a gift can be shown without looking the sender
/// up; of the receiver there are just the user id and friend id.
/// </summary>
[Wire("NWaUP60a")]
public sealed class T_USER_GIFT_INFO() : RecordTable<T_USER_GIFT_INFO, UserGiftInfo>(
    Column(P_GIFT_SEND_ID, (ref r) => ref r.GiftSendID),
    Column(P_SENDYMD, (ref r) => ref r.SendYMD),
    Column(P_USER_ID_FROM, (ref r) => ref r.UserIDFrom),
    Column(P_FRIEND_ID_FROM, (ref r) => ref r.FriendIDFrom),
    Column(P_UNIT_DRESS_ID_FROM, (ref r) => ref r.UnitDressIDFrom),
    Shown(P_HANDLE_NAME_FROM, (ref r) => ref r.HandleNameFrom),
    Column(P_TEAM_LV_FROM, (ref r) => ref r.TeamLvFrom),
    Column(P_UNIT_DRESS_LV_FROM, (ref r) => ref r.UnitDressLvFrom),
    Column(P_USER_ID_TO, (ref r) => ref r.UserIDTo),
    Column(P_FRIEND_ID_TO, (ref r) => ref r.FriendIDTo),
    Column(P_GIFT_ID, (ref r) => ref r.GiftID),
    Column(P_RECEIVE_STATE, (ref r) => ref r.ReceiveState));

public sealed class UserGiftInfoResponse : ListResponse<T_USER_GIFT_INFO, UserGiftInfo>
{
    protected override List<UserGiftInfo> Target => DataManager.Instance.UserGiftInfoList;
}
