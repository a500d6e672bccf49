namespace Tessary.Master;

/// <summary>Tuning values of battles by name.</summary>
[Table]
public partial struct BattleDefineMst
{
    [Key] public uint DEFINE_KEY;
    [Note] public uint NAME;
    [Code] public uint DEFINE_VALUE;
    public uint crc32;
}
