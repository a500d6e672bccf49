/*
 * Splits a gacha group by rarity: rows sharing GACHA_GROUP_ID each lead to a GachaGroupDetailMst
 * list.
 */
namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupMst
{
    [Key] public int GACHA_GROUP_ID;
    [Row<GachaGroupDetailMst>] public int GACHA_GROUP_DETAIL_ID;
    [Number] public int RATE;
    [Choice<Rare>] public int GACHA_RARE_TYPE;
    public uint crc32;
}
