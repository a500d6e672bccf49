/*
 * Sells shield time for an item; both the gain and the repurchase time are in seconds.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaShieldShopMst
{
    [Key] public int ARENA_SHIELD_SHOP_ID;
    [Text] public uint NAME;
    [Item] public uint COST_INFO;
    [Number] public int SHIELD_INCREASE_SEC;
    [Number] public int REPURCHASE_SEC;
    public uint crc32;
}
