namespace Tessary.Master;

[Table]
public partial struct GoldMineLvMst
{
    public ulong COMPOSITE_KEY;
    public int GOLD_MINE_ID;
    public int LV;
    public int ACCUMULATE;
    public int ACCUMU_SEC;
    public int CAPACITY;
    public uint SWITCH_TUNE; // switch list
    public uint crc32;
}
