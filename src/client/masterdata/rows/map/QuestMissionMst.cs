namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct QuestMissionMst
{
    public ulong COMPOSITE_KEY;
    public int QUEST_ID;
    public int MISSION_NO;
    public uint NAME;
    public int MISSION_TYPE;
    public uint PARAM; // up to two numbers joined by ":"
    public uint REWARD; // item
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
