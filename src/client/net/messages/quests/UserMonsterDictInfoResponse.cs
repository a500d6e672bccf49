/*
 * Has the base class put the received monster dictionary rows into DataManager's list.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserMonsterDictInfoResponse : ListResponse<T_USER_MONSTER_DICT_INFO, UserMonsterDictInfo>
{
    protected override List<UserMonsterDictInfo> Target => DataManager.Instance.UserMonsterDictInfoList;
}
