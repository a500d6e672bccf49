/*
 * Files soul spot rows in the player's SoulSpotInfoList, keyed by SoulSpotID.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserSoulSpotInfoResponse : MapResponse<T_USER_SOUL_SPOT_INFO, SoulSpotInfo>
{
    protected override Dictionary<int, SoulSpotInfo> Target => DataManager.Instance.UserItem.SoulSpotInfoList;

    protected override int Key(in SoulSpotInfo row) => row.SoulSpotID;
}
