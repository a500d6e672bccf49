namespace Tessary.Master;

[Table]
public partial struct ChallengeDetailMst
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
}
