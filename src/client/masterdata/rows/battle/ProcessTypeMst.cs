/*
 * Keeps a note beside the number of each process type.
 */
namespace Tessary.Master;

[Table]
public partial struct ProcessTypeMst
{
    [Key] public int PROCESS_TYPE;
    [Note] public uint NAME;
    [Unused] public int PROCESS_PRIORITY;
    public uint crc32;
}
