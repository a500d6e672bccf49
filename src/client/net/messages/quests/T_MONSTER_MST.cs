/*
 * Brings the monsters of a battle from the wire into the battle record. The table maps the columns
 * to MonsterMst, and the response passes each row on to BattleDataInfo.SetMonsterMst.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_SP and P_ATTACK_ROLE name no field, so their values don't reach MonsterMst. Some fields are
/// named unlike their column: P_MOVE_SPEED fills Spd, P_CRITICAL_RATE fills Critical, and the two
/// resist columns fill ElementRegist and StatusRegist.
/// </summary>
[Wire("xlANi6bB")]
public sealed class T_MONSTER_MST() : RecordTable<T_MONSTER_MST, MonsterMst>(
    Column(P_MONSTER_ID, (ref r) => ref r.ID),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_HP, (ref r) => ref r.Hp),
    Column(P_MP, (ref r) => ref r.Mp),
    Column(P_SP),
    Column(P_ATK, (ref r) => ref r.Atk),
    Column(P_DEF, (ref r) => ref r.Def),
    Column(P_MATK, (ref r) => ref r.MAtk),
    Column(P_MDEF, (ref r) => ref r.MDef),
    Column(P_VIT, (ref r) => ref r.Vit),
    Column(P_CHARACTER_TYPE, (ref r) => ref r.CharacterType),
    Column(P_MOVE_SPEED, (ref r) => ref r.Spd),
    Column(P_CRITICAL_RATE, (ref r) => ref r.Critical),
    Column(P_RESIST_ELEM_INFO, (ref r) => ref r.ElementRegist),
    Column(P_RESIST_STATUS_INFO, (ref r) => ref r.StatusRegist),
    Column(P_SCALE_TYPE, (ref r) => ref r.ScaleType),
    Column(P_SCALE, (ref r) => ref r.Scale),
    Column(P_ETHER_DROP_RESIST, (ref r) => ref r.EtherDropResist),
    Column(P_BREAK_TIME, (ref r) => ref r.BreakTime),
    Column(P_ATTACK_ROLE),
    Column(P_UNIT_EXP, (ref r) => ref r.UnitExp),
    Column(P_SUB_UNIT_BEHAVIOR, (ref r) => ref r.SubUnitBehavior),
    Column(P_REWARD_ZEL, (ref r) => ref r.RewardZel),
    Column(P_REWARD_AP, (ref r) => ref r.RewardAp),
    Column(P_MONSTER_DICT_ID, (ref r) => ref r.MonsterDictID),
    Column(P_INHERIT_UNIT_DRESS_ID, (ref r) => ref r.InheritUnitDressID),
    Column(P_AI_RESOURCE_ID, (ref r) => ref r.AIResourceID),
    Column(P_SKILL_SLOT_INFO, (ref r) => ref r.SkillSlotInfo),
    Column(P_PASSIVE_SKILL_INFO, (ref r) => ref r.PassiveSkillInfo),
    Column(P_REWARD_BLUE_SOUL, (ref r) => ref r.RewardBlueSoul),
    Column(P_REWARD_RED_SOUL, (ref r) => ref r.RewardRedSoul));

public sealed class MonsterMstResponse : RowsResponse<T_MONSTER_MST, MonsterMst>
{
    /// <summary>
    /// Doesn't call the base: the loop is all that happens to the rows. Nothing is cleared here
    /// either; forgetting the battle before is left to BattleDataInfo.Clear.
    /// </summary>
    public override void Receive()
    {
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetMonsterMst(row);
    }
}
