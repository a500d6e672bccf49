/*
 * Row keyed by SPIRIT_SERIF_ID whose type, PARAM and SERIF columns are marked Unused.
 */
namespace Tessary.Master;

[Table]
public partial struct SpiritSerifMst
{
    [Key] public int SPIRIT_SERIF_ID;
    [Note] public uint NAME;
    [Unused] public int SPIRIT_SERIF_TYPE;
    [Unused] public uint PARAM;
    [Unused] public uint SERIF;
    public uint crc32;
}
