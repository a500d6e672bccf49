/*
 * Ways to draw from a gacha: each row belongs to a GachaMst row and sets the cost, the count
 * limits and the groups drawn from.
 */
namespace Tessary.Master;

[Table]
public partial struct GachaDetailMst
{
    [Key] public int GACHA_DETAIL_ID;
    [Note] public uint NAME;
    [Row<GachaMst>] public int GACHA_ID;
    [Number] public int DISPORDER;
    [Text] public uint CAPTION;
    [Item, OrNone] public uint COST_BASE_INFO; // empty: free
    [Number(1)] public int MAX_RAPID_CNT;
    [Number(1)] public int MAX_EXEC_CNT;
    /// <summary>
    /// Group ids joined by ",": "12,15" names two groups, and each id may match several
    /// GachaGroupMst rows.
    /// </summary>
    [Rows<GachaGroupMst>(',')] public uint GACHA_GROUP_INFO;
    [Items] public uint REWARD_INFO;
    [Unused] public uint ARK100_R_INFO;
    [Unused] public uint ARK100_SR_INFO;
    [Unused] public uint ARK100_SSR_INFO;
    [Numbers(ApartBy = ','), OrNone] public uint CYCLE_INFO;
    public uint crc32;
}
