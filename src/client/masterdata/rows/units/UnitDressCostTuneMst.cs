namespace Tessary.Master;

[Table]
public partial struct UnitDressCostTuneMst
{
    public int COST;
    public int NEED_ABILITY_PIECE_NUM;
    public uint crc32;
}
