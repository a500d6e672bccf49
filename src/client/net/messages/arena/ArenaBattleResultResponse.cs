/*
 * Names the list in DataManager that the received battle results belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaBattleResultResponse : ListResponse<T_ARENA_BATTLE_RESULT, ArenaBattleResult>
{
    protected override List<ArenaBattleResult> Target => DataManager.Instance.ArenaBattleResultList;
}
