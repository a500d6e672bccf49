namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArchiveMst
{
    public int ARCHIVE_ID;
    public uint NAME;
    public uint CONSTANT_NAME;
    public int DISPORDER;
    public int ARCHIVE_KIND;
    public int RESULT_TYPE;
    public int SUSPECT_LIMIT;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CONSTANT_NAMEValue(IAccessHelper helper) => helper.GetString(CONSTANT_NAME);
}
