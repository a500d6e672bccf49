/*
 * Puts the received row into DataManager's OpeQuest, without requiring one.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeQuestResponse : RecordResponse<T_OPE_QUEST, OpeQuest>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.OpeQuest = Row;
}
