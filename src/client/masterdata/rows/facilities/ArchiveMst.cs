/*
 * Archive row identified by ARCHIVE_ID; the columns between NAME and crc32 are marked Unused.
 */
namespace Tessary.Master;

[Table]
public partial struct ArchiveMst
{
    [Key] public int ARCHIVE_ID;
    [Note] public uint NAME;
    [Unused] public uint CONSTANT_NAME;
    [Unused] public int DISPORDER;
    [Unused] public int ARCHIVE_KIND;
    [Unused] public int RESULT_TYPE;
    [Unused] public int SUSPECT_LIMIT;
    public uint crc32;
}
