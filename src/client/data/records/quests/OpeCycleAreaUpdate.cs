namespace Tessary.Connect;

public struct OpeCycleAreaUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleAreaMarginSec;
}
