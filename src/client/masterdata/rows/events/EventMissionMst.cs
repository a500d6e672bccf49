namespace Tessary.Master;

[Table]
public partial struct EventMissionMst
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
}
