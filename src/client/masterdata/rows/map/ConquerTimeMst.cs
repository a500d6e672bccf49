namespace Tessary.Master;

[Table]
public partial struct ConquerTimeMst
{
    public int CONQUER_TIME_ID;
    public int NEED_TIME;
    public int REWARD_UNIT_SOUL_NUM;
    public uint crc32;
}
