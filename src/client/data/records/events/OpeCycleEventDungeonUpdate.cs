/*
 * Brings the event dungeons their server time, next cycle and margin.
 */
namespace Tessary.Connect;

public struct OpeCycleEventDungeonUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleEventDungeonMarginSec;
}
