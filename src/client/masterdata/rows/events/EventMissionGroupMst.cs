namespace Tessary.Master;

[Table]
public partial struct EventMissionGroupMst
{
    public int EVENT_MISSION_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
