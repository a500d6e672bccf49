namespace Tessary.Master;

/// <summary>Tuning values of battles by name.</summary>
[Table]
public partial struct BattleDefineMst
{
    public uint DEFINE_KEY;
    public uint NAME; // for the reader of the table only
    public uint DEFINE_VALUE;
    public uint crc32;
}
