/*
 * Names the four battle group columns without mapping them to a record, as the response ignores
 * the rows.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("JB5BgjyD")]
public sealed class T_BATTLE_GROUP_MST()
    : WireTable<T_BATTLE_GROUP_MST>(P_BATTLE_GROUP_ID, P_DISP_POS, P_MONSTER_ID, P_DEAD_PATTERN);

[PassedOver]
public sealed class BattleGroupMstResponse : IgnoredResponse<T_BATTLE_GROUP_MST>;
