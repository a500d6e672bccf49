/*
 * Help pages as a tree: PARENT_HELP_ID points back into this table, and top pages have none.
 */
namespace Tessary.Master;

[Table]
public partial struct HelpMst
{
    [Key] public int HELP_ID;
    [Row<HelpMst>, OrNone] public int PARENT_HELP_ID;
    [Text] public uint NAME;
    [Code] public uint URL;
    public uint crc32;
}
