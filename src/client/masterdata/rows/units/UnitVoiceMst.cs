/*
 * Voice rows of units; the key may repeat, and the tag, parameter and resource are marked unused.
 */
namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct UnitVoiceMst
{
    [Row<UnitMst>] public int UNIT_ID;
    [Unused] public uint VOICE_TAG;
    [Note] public uint NAME;
    [Unused] public uint PARAM;
    [Unused] public int RESOURCE_ID;
    public uint crc32;
}
