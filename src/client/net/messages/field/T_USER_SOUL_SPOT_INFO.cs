/*
 * Maps the soul spot table, which travels under a plain code and an _UPDATE code, to SoulSpotInfo
 * and files its rows in the player's SoulSpotInfoList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_USER_ID is named without a field, so a row doesn't keep it.
/// </summary>
[Wire("6MA5Hhoc"), Wire("RgTLjXY7", "_UPDATE")]
public sealed class T_USER_SOUL_SPOT_INFO()
    : RecordTable<T_USER_SOUL_SPOT_INFO, SoulSpotInfo>(
    Column(P_USER_ID),
    Column(P_SOUL_SPOT_ID, (ref r) => ref r.SoulSpotID),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_HARVEST_TIMER, (ref r) => ref r.LastRetrieveTime),
    Column(P_STEAL_SOUL, (ref r) => ref r.StealSoul));

/// <summary>
/// SoulSpotID is the key, so a spot has one entry.
/// </summary>
public sealed class UserSoulSpotInfoResponse : MapResponse<T_USER_SOUL_SPOT_INFO, SoulSpotInfo>
{
    protected override Dictionary<int, SoulSpotInfo> Target => DataManager.Instance.UserItem.SoulSpotInfoList;

    protected override int Key(in SoulSpotInfo row) => row.SoulSpotID;
}
