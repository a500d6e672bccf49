/*
 * Reads the player's monster dictionary, a user id and the knock-down info per row, into the list
 * in DataManager; the base class does the receiving and is told here where the rows go.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("n9pgH9tr")]
public sealed class T_USER_MONSTER_DICT_INFO()
    : RecordTable<T_USER_MONSTER_DICT_INFO, UserMonsterDictInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_KNOCKDOWN_INFO, (ref r) => ref r.KnockDownInfo));

public sealed class UserMonsterDictInfoResponse : ListResponse<T_USER_MONSTER_DICT_INFO, UserMonsterDictInfo>
{
    protected override List<UserMonsterDictInfo> Target => DataManager.Instance.UserMonsterDictInfoList;
}
