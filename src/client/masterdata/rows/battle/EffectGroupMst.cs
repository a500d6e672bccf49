/*
 * Lists effect groups by id; their effects and sounds carry the Unused mark.
 */
namespace Tessary.Master;

[Table]
public partial struct EffectGroupMst
{
    [Key] public int EFFECT_GROUP_ID;
    [Note] public uint NAME;
    [Unused] public uint EFFECT_INFO;
    [Unused] public uint SOUND_INFO;
    public uint crc32;
}
