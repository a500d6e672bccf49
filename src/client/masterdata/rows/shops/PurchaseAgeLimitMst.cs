/*
 * Monthly purchase limits, each for the ages between AGE_LOW and AGE_HIGH.
 */
namespace Tessary.Master;

[Table]
public partial struct PurchaseAgeLimitMst
{
    [Key] public int PURCHASE_AGE_LIMIT_ID;
    [Number] public int AGE_LOW;
    [Number] public int AGE_HIGH;
    [Number] public int MONTH_AMOUNT_LIMIT;
    public uint crc32;
}
