/*
 * The units behind the playable forms: several UnitDressMst rows can refer to one row here.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitMst
{
    [Key] public int UNIT_ID;
    [Text] public uint NAME;
    [Number] public int DISPORDER;
    [Number(0, 3)] public int SEX;
    [Unused] public int ARCHIVE_INDEX;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
