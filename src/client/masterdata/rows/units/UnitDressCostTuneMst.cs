/*
 * Gives the number of ability pieces needed for a COST.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressCostTuneMst
{
    [Key] public int COST;
    [Number] public int NEED_ABILITY_PIECE_NUM;
    public uint crc32;
}
