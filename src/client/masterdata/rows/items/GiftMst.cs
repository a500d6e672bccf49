/*
 * Named gift that holds one item and a yes-no display setting.
 */
namespace Tessary.Master;

[Table]
public partial struct GiftMst
{
    [Key] public int GIFT_ID;
    [Text] public uint NAME;
    [Item] public uint GIFT_INFO;
    [YesNo] public int INITIAL_DISP;
    public uint crc32;
}
