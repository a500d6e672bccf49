/*
 * Output of a soul spot at one level: ACCUMULATE for each ACCUMU_SEC, up to CAPACITY.
 */
namespace Tessary.Master;

[Table]
public partial struct SoulSpotLvMst
{
    public ulong COMPOSITE_KEY;
    [Row<SoulSpotMst>] public int SOUL_SPOT_ID;
    [Key] public int LV;
    [Number] public int ACCUMULATE;
    [Number(1)] public int ACCUMU_SEC;
    [Number] public int CAPACITY;
    [Item, OrNone] public uint CATALYST;
    [Number] public int NEXT_LV;
    public uint crc32;
}
