namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SoulTankLvMst
{
    public ulong COMPOSITE_KEY;
    public int SOUL_TYPE; // 1 blue, 2 red
    public int LV;
    public uint CATALYST; // item
    public int TANK_MAX;
    public int NEXT_LV;
    public uint crc32;

    public readonly string? CATALYSTValue(IAccessHelper helper) => helper.GetString(CATALYST);
}
