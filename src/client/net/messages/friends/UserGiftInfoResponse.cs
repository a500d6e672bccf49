/*
 * Puts the received gift rows into DataManager's UserGiftInfoList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserGiftInfoResponse : ListResponse<T_USER_GIFT_INFO, UserGiftInfo>
{
    protected override List<UserGiftInfo> Target => DataManager.Instance.UserGiftInfoList;
}
