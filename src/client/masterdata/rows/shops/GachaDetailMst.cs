namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GachaDetailMst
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

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CAPTIONValue(IAccessHelper helper) => helper.GetString(CAPTION);
    public readonly string? COST_BASE_INFOValue(IAccessHelper helper) => helper.GetString(COST_BASE_INFO);
    public readonly string? GACHA_GROUP_INFOValue(IAccessHelper helper) => helper.GetString(GACHA_GROUP_INFO);
    public readonly string? REWARD_INFOValue(IAccessHelper helper) => helper.GetString(REWARD_INFO);
    public readonly string? ARK100_R_INFOValue(IAccessHelper helper) => helper.GetString(ARK100_R_INFO);
    public readonly string? ARK100_SR_INFOValue(IAccessHelper helper) => helper.GetString(ARK100_SR_INFO);
    public readonly string? ARK100_SSR_INFOValue(IAccessHelper helper) => helper.GetString(ARK100_SSR_INFO);
    public readonly string? CYCLE_INFOValue(IAccessHelper helper) => helper.GetString(CYCLE_INFO);
}
