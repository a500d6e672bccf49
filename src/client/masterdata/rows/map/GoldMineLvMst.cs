namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GoldMineLvMst
{
    public ulong COMPOSITE_KEY;
    public int GOLD_MINE_ID;
    public int LV;
    public int ACCUMULATE;
    public int ACCUMU_SEC;
    public int CAPACITY;
    public uint SWITCH_TUNE; // switch list
    public uint crc32;

    public readonly string? SWITCH_TUNEValue(IAccessHelper helper) => helper.GetString(SWITCH_TUNE);
}
