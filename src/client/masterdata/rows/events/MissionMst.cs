namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MissionMst
{
    public int MISSION_ID;
    public uint NAME;
    public int DISPORDER;
    public uint CAPTION;
    public uint CAPTION_ML;
    public uint DESCRIPTION;
    public int MISSION_TYPE;
    public int DISP_PROGRESS;
    public uint PARAM; // numbers joined by ",", read by MISSION_TYPE
    public uint REWARD; // item
    public uint SWITCH_NEED_INDEX; // flag indexes joined by ","
    public int SWITCH_INDEX;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CAPTIONValue(IAccessHelper helper) => helper.GetString(CAPTION);
    public readonly string? CAPTION_MLValue(IAccessHelper helper) => helper.GetString(CAPTION_ML);
    public readonly string? DESCRIPTIONValue(IAccessHelper helper) => helper.GetString(DESCRIPTION);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_NEED_INDEXValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED_INDEX);
}
