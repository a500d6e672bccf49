namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct EventMissionMst
{
    public int EVENT_MISSION_ID;
    public int EVENT_MISSION_GROUP_ID;
    public int DISPORDER;
    public uint CAPTION;
    public uint CAPTION_ML;
    public uint DESCRIPTION;
    public int MISSION_TYPE;
    public int DISP_PROGRESS;
    public uint PARAM; // numbers joined by ",", read by MISSION_TYPE
    public uint REWARD; // item
    public int SWITCH_INDEX;
    public uint crc32;

    public readonly string? CAPTIONValue(IAccessHelper helper) => helper.GetString(CAPTION);
    public readonly string? CAPTION_MLValue(IAccessHelper helper) => helper.GetString(CAPTION_ML);
    public readonly string? DESCRIPTIONValue(IAccessHelper helper) => helper.GetString(DESCRIPTION);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
}
