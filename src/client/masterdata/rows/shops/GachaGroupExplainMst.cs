/*
 * Notes on gacha groups; the key may repeat, and the message and order columns are marked unused.
 */
namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupExplainMst
{
    [Key] public int GACHA_GROUP_ID;
    [Note] public uint NAME;
    [Unused] public uint MESSAGE;
    [Unused] public int DISPORDER;
    public uint crc32;
}
