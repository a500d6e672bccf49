namespace Tessary.Master;

[Table]
public partial struct ArchiveMst
{
    public int ARCHIVE_ID;
    public uint NAME;
    public uint CONSTANT_NAME;
    public int DISPORDER;
    public int ARCHIVE_KIND;
    public int RESULT_TYPE;
    public int SUSPECT_LIMIT;
    public uint crc32;
}
