namespace Tessary.Master;

[Table]
public partial struct EffectMst
{
    public int EFFECT_ID;
    public uint NAME;
    public int EFFECT_TYPE;
    public int RESOURCE_ID;
    public uint PARAM;
    public int SCALE; // percent
    public uint crc32;
}
