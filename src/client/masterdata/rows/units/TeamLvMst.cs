/*
 * Values of each team level: an experience number, four friend counts and optionally a switch.
 */
namespace Tessary.Master;

[Table]
public partial struct TeamLvMst
{
    [Key] public int LV;
    [Number] public int EXP;
    [Number] public int FRIEND_CNT;
    [Number] public int FRIEND_REQ_CNT;
    [Number] public int FRIEND_RES_CNT;
    [Number] public int FRIEND_EXT_CNT;
    [Row<SwitchMst>, OrNone] public int SWITCH_ID;
    public uint crc32;
}
