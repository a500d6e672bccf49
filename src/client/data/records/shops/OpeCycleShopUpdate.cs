namespace Tessary.Connect;

public struct OpeCycleShopUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleShopMarginSec;
    /// <summary>Above 0 while a stock update waits.</summary>
    public int UpdateShopStockState;

    public void ClearUpdateShopStockState() => UpdateShopStockState = 0;
}
