/*
 * Brings the home screen its server time, next cycle time, unread mail count and flags.
 */
namespace Tessary.Connect;

public struct OpeCycleHomeUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleHomeMarginSec;
    public int NoReadMailCnt;
    public int LoginBonusReceiveFlag;
    public int ArenaAttackedFlag;

    /// <summary>
    /// Changes only the copy it is called on, so call it on the stored variable itself.
    /// </summary>
    public void SetNoReadMailCnt(int count) => NoReadMailCnt = count;
}
