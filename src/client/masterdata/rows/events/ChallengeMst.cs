namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ChallengeMst
{
    public int CHALLENGE_ID;
    public uint NAME;
    public uint REWARD; // item
    public uint BANNER_TEXT;
    public uint BANNER_PAID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? BANNER_TEXTValue(IAccessHelper helper) => helper.GetString(BANNER_TEXT);
    public readonly string? BANNER_PAIDValue(IAccessHelper helper) => helper.GetString(BANNER_PAID);
}
