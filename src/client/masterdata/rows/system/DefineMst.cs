/*
 * DEFINE_KEY is a text key, so rows are found by text, not by number.
 */
namespace Tessary.Master;

/// <summary>Tuning values by name.</summary>
[Table]
public partial struct DefineMst
{
    [Key] public uint DEFINE_KEY;
    [Note] public uint NAME;
    [Code] public uint DEFINE_VALUE;
    public uint crc32;
}
