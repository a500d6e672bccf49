namespace Tessary.Connect;

public struct OpeCycleFriendUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleFriendMarginSec;
}
