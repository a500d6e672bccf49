namespace Tessary.Master;

[Table]
public partial struct BeastMst
{
    public int BEAST_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int SKILL_ID;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int RESOURCE_ID;
    public int ARCHIVE_INDEX;
    public int SWITCH_ID;
    public uint crc32;
}
