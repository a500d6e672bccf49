namespace Tessary.Master;

[Table]
public partial struct GachaEffectMst
{
    public int GACHA_EFFECT_ID;
    public int GACHA_EFFECT_TYPE;
    public int RATE;
    public int RARE;
    public int AID_CNT;
    public int ADV_CNT;
    public int RESOURCE_ID_RANK;
    public int RESOURCE_ID_CONF;
    public uint crc32;
}
