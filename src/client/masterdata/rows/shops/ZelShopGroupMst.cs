/*
 * Groups of zel shops, holding an id and a note.
 */
namespace Tessary.Master;

[Table]
public partial struct ZelShopGroupMst
{
    [Key] public int ZEL_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
