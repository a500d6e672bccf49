/*
 * Lists process groups by id; rate, conditions and processes carry the Unused mark.
 */
namespace Tessary.Master;

[Table]
public partial struct ProcessGroupMst
{
    [Key] public int PROCESS_GROUP_ID;
    [Note] public uint NAME;
    [Unused] public int RATE;
    [Unused] public uint COND_INFO;
    [Unused] public uint PROCESS_INFO;
    public uint crc32;
}
