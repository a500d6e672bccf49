/*
 * Hands received monster rows one by one to the battle record's SetMonsterMst.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class MonsterMstResponse : RowsResponse<T_MONSTER_MST, MonsterMst>
{
    public override void Receive()
    {
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetMonsterMst(row);
    }
}
