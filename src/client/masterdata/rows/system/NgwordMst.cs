namespace Tessary.Master;

/// <summary>Words that names must not hold.</summary>
[Table]
public partial struct NgwordMst
{
    [Key] public uint NGWORD;
    public uint crc32;
}
