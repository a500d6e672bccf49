namespace Tessary.Master;

[Table]
public partial struct HelpMst
{
    public int HELP_ID;
    public int PARENT_HELP_ID;
    public uint NAME;
    public uint URL;
    public uint crc32;
}
