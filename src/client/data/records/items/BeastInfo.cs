/*
 * Pairs a beast's id with the level it has reached.
 */
namespace Tessary.Data;

public struct BeastInfo
{
    public int BeastID;
    public int Lv;
}
