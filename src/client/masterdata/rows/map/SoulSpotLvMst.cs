namespace Tessary.Master;

[Table]
public partial struct SoulSpotLvMst
{
    public ulong COMPOSITE_KEY;
    public int SOUL_SPOT_ID;
    public int LV;
    public int ACCUMULATE;
    public int ACCUMU_SEC;
    public int CAPACITY;
    public uint CATALYST; // item
    public int NEXT_LV;
    public uint crc32;
}
