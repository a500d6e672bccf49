namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ChallengeDetailMst
{
    public int CHALLENGE_DETAIL_ID;
    public uint NAME;
    public int CHALLENGE_ID;
    public int DISPORDER;
    public uint CAPTION_ML;
    public uint DESCRIPTION;
    public int MISSION_TYPE;
    public int DISP_PROGRESS;
    public uint PARAM; // numbers joined by ",", read by MISSION_TYPE
    public uint REWARD; // item
    public int SWITCH_INDEX;
    public uint TEXT_RESOURCE;
    public uint ICON_RESOURCE;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CAPTION_MLValue(IAccessHelper helper) => helper.GetString(CAPTION_ML);
    public readonly string? DESCRIPTIONValue(IAccessHelper helper) => helper.GetString(DESCRIPTION);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? TEXT_RESOURCEValue(IAccessHelper helper) => helper.GetString(TEXT_RESOURCE);
    public readonly string? ICON_RESOURCEValue(IAccessHelper helper) => helper.GetString(ICON_RESOURCE);
}
