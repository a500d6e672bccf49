/*
 * Keeps a note beside the number of each process operation.
 */
namespace Tessary.Master;

[Table]
public partial struct ProcessOpeTypeMst
{
    [Key] public int PROCESS_OPE_TYPE;
    [Note] public uint NAME;
    public uint crc32;
}
