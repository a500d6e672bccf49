/*
 * Maps the user's gold mine rows to records, held in a dictionary under UserItem by mine id. Two
 * wire names share the layout, and the harvest timer column fills LastRetrieveTime.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Df6DcJq8"), Wire("FNl9MVf9", "_UPDATE")]
public sealed class T_USER_GOLD_MINE_INFO()
    : RecordTable<T_USER_GOLD_MINE_INFO, GoldMineInfo>(
    Column(P_USER_ID),
    Column(P_GOLD_MINE_ID, (ref r) => ref r.GoldMineID),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_HARVEST_TIMER, (ref r) => ref r.LastRetrieveTime));

public sealed class UserGoldMineInfoResponse : MapResponse<T_USER_GOLD_MINE_INFO, GoldMineInfo>
{
    protected override Dictionary<int, GoldMineInfo> Target => DataManager.Instance.UserItem.GoldMineInfoList;

    protected override int Key(in GoldMineInfo row) => row.GoldMineID;
}
