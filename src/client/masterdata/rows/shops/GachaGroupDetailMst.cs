namespace Tessary.Master;

[RepeatedKey]
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GachaGroupDetailMst
{
    public int GACHA_GROUP_DETAIL_ID;
    public int RATE;
    public uint REWARD_INFO;
    public int PICK_UP;
    public uint crc32;

    public readonly string? REWARD_INFOValue(IAccessHelper helper) => helper.GetString(REWARD_INFO);
}
