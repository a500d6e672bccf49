/*
 * Keeps a player's knockdowns for one collector entry as text.
 */
namespace Tessary.Connect;

public struct MonsCollectorInfo
{
    public int UserId;
    public int MonsCollectorId;
    public string KnockdownInfo;
}
