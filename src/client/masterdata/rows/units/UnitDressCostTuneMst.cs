namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressCostTuneMst
{
    public int COST;
    public int NEED_ABILITY_PIECE_NUM;
    public uint crc32;
}
