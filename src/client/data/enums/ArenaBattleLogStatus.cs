/*
 * Gives the state of a battle log entry; zero names none.
 */
namespace Tessary.Data;

public enum ArenaBattleLogStatus
{
    Empty = 1,
    Available = 2,
    Expired = 3,
    VersionError = 4,
}
