namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ConquerQuestMst
{
    public int CONQUER_QUEST_ID;
    public uint NAME;
    public uint DESCRIPTION;
    public int DUNGEON_ID;
    public int INITIAL_OPEN;
    public uint COST_INFO; // "cost type:payment type:count"; empty: free
    public int SORT_INDEX;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? DESCRIPTIONValue(IAccessHelper helper) => helper.GetString(DESCRIPTION);
    public readonly string? COST_INFOValue(IAccessHelper helper) => helper.GetString(COST_INFO);
}
