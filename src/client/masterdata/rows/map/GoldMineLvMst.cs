/*
 * Output of a gold mine at one level: ACCUMULATE for each ACCUMU_SEC, up to CAPACITY.
 */
namespace Tessary.Master;

[Table]
public partial struct GoldMineLvMst
{
    public ulong COMPOSITE_KEY;
    [Row<GoldMineMst>] public int GOLD_MINE_ID;
    [Key] public int LV;
    [Number] public int ACCUMULATE;
    /// <summary>
    /// At least 1, so dividing by it is possible.
    /// </summary>
    [Number(1)] public int ACCUMU_SEC;
    [Number] public int CAPACITY;
    [Switches] public uint SWITCH_TUNE;
    public uint crc32;
}
