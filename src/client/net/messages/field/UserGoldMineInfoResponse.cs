/*
 * Files gold mine rows in the player's GoldMineInfoList, keyed by GoldMineID.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserGoldMineInfoResponse : MapResponse<T_USER_GOLD_MINE_INFO, GoldMineInfo>
{
    protected override Dictionary<int, GoldMineInfo> Target => DataManager.Instance.UserItem.GoldMineInfoList;

    protected override int Key(in GoldMineInfo row) => row.GoldMineID;
}
