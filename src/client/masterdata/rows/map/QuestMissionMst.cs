namespace Tessary.Master;

[Table]
public partial struct QuestMissionMst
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
}
