namespace Tessary.Master;

[Table]
public partial struct EffectGroupMst
{
    public int EFFECT_GROUP_ID;
    public uint NAME;
    public uint EFFECT_INFO;
    public uint SOUND_INFO;
    public uint crc32;
}
