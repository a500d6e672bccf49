namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaShieldShopMst
{
    public int ARENA_SHIELD_SHOP_ID;
    public uint NAME;
    public uint COST_INFO; // item
    public int SHIELD_INCREASE_SEC;
    public int REPURCHASE_SEC;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? COST_INFOValue(IAccessHelper helper) => helper.GetString(COST_INFO);
}
