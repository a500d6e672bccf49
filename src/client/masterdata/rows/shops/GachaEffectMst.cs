/*
 * Gacha effects, each with a rate, a rarity and two resource numbers.
 */
namespace Tessary.Master;

[Table]
public partial struct GachaEffectMst
{
    [Key] public int GACHA_EFFECT_ID;
    [Unused] public int GACHA_EFFECT_TYPE;
    [Number] public int RATE;
    [Choice<Rare>] public int RARE;
    [Number] public int AID_CNT;
    [Number] public int ADV_CNT;
    /// <summary>
    /// Declared as a plain number, so nothing here ties it to ResourceMst.
    /// </summary>
    [Number] public int RESOURCE_ID_RANK;
    [Number] public int RESOURCE_ID_CONF;
    public uint crc32;
}
