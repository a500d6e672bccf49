/*
 * Diamond packs sold through the platform stores, with the product codes that identify them there.
 */
namespace Tessary.Master;

[Table]
public partial struct DiamondMst
{
    [Key] public int DIAMOND_ID;
    [Text] public uint NAME;
    /// <summary>
    /// Ranges from 0 to 4, so a reader must expect more values than the two named here.
    /// </summary>
    [Number(0, 4)] public int PLATFORM; // 1 the iOS store, 2 the store of this client
    [Code] public uint PRODUCT_ID;
    [Code] public uint PRODUCT_SPECIFIC_ID;
    [Number] public int AMOUNT;
    [Number] public int PAY;
    [Number] public int FREE;
    [Unused] public int INITIAL_DISP;
    [Number(0, 1)] public int EVENT_TYPE;
    [Number] public int SERIAL_NUM;
    [Unused] public int ICON_AB_ID;
    public uint crc32;
}
