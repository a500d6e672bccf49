namespace Tessary.Master;

/// <summary>Data versions, for the server.</summary>
[Table]
public partial struct VersionMst
{
    [Key] public uint TARGET_ID;
    [Note] public uint NAME;
    [Unused] public int VERSION;
    public uint crc32;
}
