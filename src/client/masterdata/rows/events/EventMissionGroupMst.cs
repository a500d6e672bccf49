/*
 * Gives the missions of EventMissionMst a group to belong to.
 */
namespace Tessary.Master;

[Table]
public partial struct EventMissionGroupMst
{
    [Key] public int EVENT_MISSION_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
