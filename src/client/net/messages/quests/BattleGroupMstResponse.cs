/*
 * Answers battle group rows with IgnoredResponse, adding no handling.
 */
namespace Tessary.Connect;

public sealed class BattleGroupMstResponse : IgnoredResponse<T_BATTLE_GROUP_MST>;
