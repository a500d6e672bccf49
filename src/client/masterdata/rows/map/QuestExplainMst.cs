namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct QuestExplainMst
{
    public int QUEST_ID;
    public uint EXPLAIN_SHORT;
    public uint crc32;

    public readonly string? EXPLAIN_SHORTValue(IAccessHelper helper) => helper.GetString(EXPLAIN_SHORT);
}
