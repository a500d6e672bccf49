namespace Tessary.Master;

[Table]
public partial struct BgmPlayerMst
{
    public int BGM_PLAYER_ID;
    public uint NAME;
    public int SOUND_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
