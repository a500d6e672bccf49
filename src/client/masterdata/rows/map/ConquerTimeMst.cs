/*
 * Pairs a duration of at least 1 with a unit soul count.
 */
namespace Tessary.Master;

[Table]
public partial struct ConquerTimeMst
{
    [Key] public int CONQUER_TIME_ID;
    [Number(1)] public int NEED_TIME;
    [Number] public int REWARD_UNIT_SOUL_NUM;
    public uint crc32;
}
