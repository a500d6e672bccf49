/*
 * Hands received quest phases one by one to the battle record, with clear as false.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class QuestPhaseMstResponse : RowsResponse<T_QUEST_PHASE_MST, QuestPhaseMst>
{
    public override void Receive()
    {
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetQuestPhaseMst(row, false);
    }
}
