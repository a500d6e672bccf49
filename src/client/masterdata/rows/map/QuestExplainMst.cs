/*
 * Short description of a QuestMst row, found by its QUEST_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct QuestExplainMst
{
    [Row<QuestMst>] public int QUEST_ID;
    [Text] public uint EXPLAIN_SHORT;
    public uint crc32;
}
