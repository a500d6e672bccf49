namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct EventMissionGroupMst
{
    public int EVENT_MISSION_GROUP_ID;
    public uint NAME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
