namespace Tessary.Master;

[Table]
public partial struct MissionMst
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
}
