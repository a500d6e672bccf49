namespace Tessary.Master;

[Table]
public partial struct TeamLvMst
{
    public int LV;
    public int EXP;
    public int FRIEND_CNT;
    public int FRIEND_REQ_CNT;
    public int FRIEND_RES_CNT;
    public int FRIEND_EXT_CNT;
    public int SWITCH_ID;
    public uint crc32;
}
