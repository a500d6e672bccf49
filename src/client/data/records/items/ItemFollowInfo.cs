/*
 * Counts how many of one follow item the player has.
 */
namespace Tessary.Data;

public struct ItemFollowInfo
{
    public int ItemFollowID;
    public int Possession;
}
