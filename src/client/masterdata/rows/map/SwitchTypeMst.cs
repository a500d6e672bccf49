/*
 * Groups the flags of SwitchMst, whose indexes count within one type.
 */
namespace Tessary.Master;

[Table]
public partial struct SwitchTypeMst
{
    [Key] public int SWITCH_TYPE;
    [Note] public uint NAME;
    public uint crc32;
}
