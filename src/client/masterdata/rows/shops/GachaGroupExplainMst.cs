namespace Tessary.Master;

[RepeatedKey]
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GachaGroupExplainMst
{
    public int GACHA_GROUP_ID;
    public uint NAME;
    public uint MESSAGE;
    public int DISPORDER;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? MESSAGEValue(IAccessHelper helper) => helper.GetString(MESSAGE);
}
