/*
 * Music player row whose sound and switch columns are marked Unused.
 */
namespace Tessary.Master;

[Table]
public partial struct BgmPlayerMst
{
    [Key] public int BGM_PLAYER_ID;
    [Note] public uint NAME;
    [Unused] public int SOUND_ID;
    [Unused] public uint SWITCH_NEED;
    [Unused] public uint SWITCH_COMP;
    public uint crc32;
}
