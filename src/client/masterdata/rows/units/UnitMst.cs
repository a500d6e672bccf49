namespace Tessary.Master;

[Table]
public partial struct UnitMst
{
    public int UNIT_ID;
    public uint NAME;
    public int DISPORDER;
    public int SEX;
    public int ARCHIVE_INDEX;
    public int SWITCH_ID;
    public uint crc32;
}
