/*
 * Maps how many enemies a unit has beaten; ArenaBattleEndRequest writes a list of these beside the
 * battle result, unless it is given null.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("XKGveSm6")]
public sealed class T_ARENA_BATTLE_UNIT_INFO()
    : RecordTable<T_ARENA_BATTLE_UNIT_INFO, T_ARENA_BATTLE_UNIT_INFO.UnitInfo>(
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.unitDressID),
    Column(P_DEFEAT_CNT, (ref r) => ref r.numKilled),
    Column(P_USER_ID, (ref r) => ref r.userID))
{
    /// <summary>How many enemies a unit of either side has beaten.</summary>
    public struct UnitInfo
    {
        /// <summary>
        /// Tells whose unit it is, since both sides share the table.
        /// </summary>
        public int userID;
        public int unitDressID;
        public int numKilled;
    }
}
