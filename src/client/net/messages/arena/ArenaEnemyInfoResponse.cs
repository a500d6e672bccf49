/*
 * Names the list in DataManager that the received enemy units belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaEnemyInfoResponse : ListResponse<T_ARENA_ENEMY_INFO, ArenaEnemyInfo>
{
    protected override List<ArenaEnemyInfo> Target => DataManager.Instance.ArenaEnemyInfoList;
}
