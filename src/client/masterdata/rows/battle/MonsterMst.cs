/*
 * Holds what a monster brings to battle: level, parameters, resistances, skills and AI, and the
 * rewards for beating it. BattleGroupMst places it by MONSTER_ID and adds drops of its own, so
 * rewards come from both tables.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterMst
{
    [Key] public int MONSTER_ID;
    [Text] public uint NAME;
    [Number(1)] public int LV;
    [Number(1)] public int HP;
    [Number] public int MP;
    [Unused] public int SP;
    [Number] public int ATK;
    [Number] public int DEF;
    [Number] public int MATK;
    [Number] public int MDEF;
    [Number] public int VIT;
    [Row<CharacterTypeMst>] public int CHARACTER_TYPE;
    [Number] public int MOVE_SPEED;
    [Number] public int MOVE_CURVE_TYPE;
    [Number] public int CRITICAL_RATE;
    /// <summary>
    /// From one to six numbers, or nothing; a reader cannot count on six being there.
    /// </summary>
    [Numbers(1, 6), OrNone] public uint RESIST_ELEM_INFO;
    [Numbers(1, 20), OrNone] public uint RESIST_STATUS_INFO;
    [Number] public int SCALE_TYPE;
    [Number(1)] public int SCALE;
    [Number] public int ATTACK_ROLE;
    /// <summary>
    /// The lower bound is int.MinValue, so negative values are allowed.
    /// </summary>
    [Number(int.MinValue)] public int ETHER_DROP_RESIST;
    [Number(0, 3)] public int FORCED_MOVE;
    [Number] public int BREAK_TIME;
    [Number] public int UNIT_EXP;
    // three numbers joined by ":"; the third: 1 for an AI of its own
    [Numbers(3), OrNone] public uint SUB_UNIT_BEHAVIOR;
    [Number] public int REWARD_ZEL;
    [Number] public int REWARD_AP;
    [Number] public int REWARD_BLUE_SOUL;
    [Number] public int REWARD_RED_SOUL;
    [Row<MonsterDictMst>] public int MONSTER_DICT_ID;
    /// <summary>
    /// May name no dress, whereas NpcMst always needs one.
    /// </summary>
    [Row<UnitDressMst>, OrNone] public int INHERIT_UNIT_DRESS_ID;
    [Row<ResourceMst>, OrNone] public int AI_RESOURCE_ID;
    [Row<AiMst>, OrNone] public int AI_ID;
    /// <summary>
    /// Place counts from 0, so the skill id is the second number of each entry: "1:205-2:310" names
    /// skills 205 and 310. PASSIVE_SKILL_INFO below has its id first instead.
    /// </summary>
    [Rows<SkillMst>('-', Place = 1)] public uint SKILL_SLOT_INFO;
    // number lists joined by "-", each led by a passive skill id
    [Rows<MonsterPassiveSkillMst>('-')] public uint PASSIVE_SKILL_INFO;
    public uint crc32;
}
