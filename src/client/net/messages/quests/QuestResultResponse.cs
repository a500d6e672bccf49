/*
 * Directs received quest result rows to DataManager's QuestResultList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class QuestResultResponse : ListResponse<T_QUEST_RESULT, QuestResult>
{
    protected override List<QuestResult> Target => DataManager.Instance.QuestResultList;
}
