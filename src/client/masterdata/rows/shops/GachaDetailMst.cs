namespace Tessary.Master;

[Table]
public partial struct GachaDetailMst
{
    public int GACHA_DETAIL_ID;
    public uint NAME;
    public int GACHA_ID;
    public int DISPORDER;
    public uint CAPTION;
    public uint COST_BASE_INFO; // item; empty: free
    public int MAX_RAPID_CNT;
    public int MAX_EXEC_CNT;
    public uint GACHA_GROUP_INFO;
    public uint REWARD_INFO;
    public uint ARK100_R_INFO;
    public uint ARK100_SR_INFO;
    public uint ARK100_SSR_INFO;
    public uint CYCLE_INFO; // numbers joined by ","
    public uint crc32;
}
