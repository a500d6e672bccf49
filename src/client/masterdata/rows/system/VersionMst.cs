namespace Tessary.Master;

/// <summary>Data versions, for the server.</summary>
[Table]
public partial struct VersionMst
{
    public uint TARGET_ID;
    public uint NAME;
    public int VERSION;
    public uint crc32;
}
