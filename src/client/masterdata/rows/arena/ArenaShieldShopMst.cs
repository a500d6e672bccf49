namespace Tessary.Master;

[Table]
public partial struct ArenaShieldShopMst
{
    public int ARENA_SHIELD_SHOP_ID;
    public uint NAME;
    public uint COST_INFO; // item
    public int SHIELD_INCREASE_SEC;
    public int REPURCHASE_SEC;
    public uint crc32;
}
