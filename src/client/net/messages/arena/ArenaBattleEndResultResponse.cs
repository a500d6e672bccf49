/*
 * Keeps the last received battle result and marks it available; with no rows the stored one stays.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaBattleEndResultResponse : RowsResponse<T_ARENA_BATTLE_END_RESULT, ArenaBattleEndResult>
{
    public override void Receive()
    {
        if (Rows is [.., var last]) DataManager.Instance.ArenaBattleEndResult = last with { Available = true };
    }
}
