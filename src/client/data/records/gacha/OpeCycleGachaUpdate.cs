/*
 * Brings the gacha screen its server time, next cycle and margin.
 */
namespace Tessary.Connect;

public struct OpeCycleGachaUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleGachaMarginSec;
}
