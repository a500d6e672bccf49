namespace Tessary.Master;

[Table]
public partial struct PurchaseAgeLimitMst
{
    public int PURCHASE_AGE_LIMIT_ID;
    public int AGE_LOW;
    public int AGE_HIGH;
    public int MONTH_AMOUNT_LIMIT;
    public uint crc32;
}
