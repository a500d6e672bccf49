namespace Tessary.Master;

[Table]
public partial struct QuestExplainMst
{
    public int QUEST_ID;
    public uint EXPLAIN_SHORT;
    public uint crc32;
}
