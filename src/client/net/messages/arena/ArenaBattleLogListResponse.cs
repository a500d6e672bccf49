/*
 * Names the list in DataManager that the received battle logs belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaBattleLogListResponse : ListResponse<T_ARENA_BATTLE_LOG_LIST, ArenaBattleLogList>
{
    protected override List<ArenaBattleLogList> Target => DataManager.Instance.ArenaBattleLogListList;
}
